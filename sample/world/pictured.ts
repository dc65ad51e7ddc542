import { noCompanyId, noEntityId, type Company, type Party } from './entities'
import type { Details, Registry } from './registry'

/** Companies that 岑砚舟's company invested in: name, district, industry, capital, founded, who represents it, share. */
const investments: [string, string, string, number, string, string, number][] = [
  ['杭州珩渡机器人有限公司', '330110', '3491', 3000, '2016-03-11', '岑砚舟', 100],
  ['杭州珩渡软件技术有限公司', '330108', '6513', 1000, '2017-06-02', '岑砚舟', 100],
  ['苏州珩渡精密传动有限公司', '320505', '3491', 2000, '2018-01-25', '岑砚舟', 70],
  ['合肥珩渡智能制造有限公司', '340104', '3491', 5000, '2019-04-18', '岑砚舟', 100],
  ['重庆珩渡装备有限公司', '500112', '3491', 3000, '2019-11-07', '岑砚舟', 80],
  ['东阳市珩渡伺服电机有限公司', '330783', '3491', 1500, '2015-09-21', '岑砚舟', 60],
  ['宁波珩渡海工装备有限公司', '330206', '3491', 2000, '2020-05-12', '岑砚舟', 51],
  ['杭州岑砚工业设计有限公司', '330106', '6513', 200, '2016-12-30', '岑砚舟', 40],
  ['武汉珩渡自动化工程有限公司', '420111', '3491', 1000, '2021-03-03', '岑砚舟', 100],
  ['成都珩渡智能科技有限公司', '510107', '6513', 1000, '2022-08-19', '岑砚舟', 100],
  ['杭州珩测检测技术有限公司', '330110', '7512', 500, '2018-10-10', '陆望津', 65],
  ['湖州珩渡精密铸造有限公司', '330502', '3562', 2600, '2017-02-28', '陆望津', 55],
  ['苏州栎汀诊断技术有限公司', '320506', '2761', 800, '2020-12-01', '闻叙宁', 12],
  ['浙江潆砚工业互联网有限公司', '330108', '6513', 6000, '2021-07-15', '顾听澜', 20],
  ['杭州余晚传感器有限公司', '330110', '3973', 1200, '2019-06-06', '余晚晴', 15],
  ['青岛珩渡船舶自动化有限公司', '370212', '3491', 1000, '2023-05-09', '盛北辰', 45],
]

/** What the risk scan of the pictured company finds around it. */
const troubles: Record<string, Record<string, number>> = {
  '宁波珩渡同舟股权投资基金管理合伙企业（有限合伙）': { stockImpawnNow: 2 },
  杭州珩渡智能装备股份有限公司宁波分公司: { hbcf: 1 },
  苏州珩渡精密传动有限公司: { taxOwn: 2, ssxxcf: 1 },
  重庆珩渡装备有限公司: { hbcf: 1, xyzgcf: 3 },
  湖州珩渡精密铸造有限公司: { hbcf: 2, landMortgagor: 1 },
}

const branches: [string, string, string, string][] = [
  ['宁波', '330206', '2016-08-01', '詹景行'],
  ['苏州', '320505', '2017-10-17', '向晚亭'],
  ['深圳', '440305', '2019-02-20', '古越舟'],
  ['西安', '610113', '2021-09-08', '毕秦川'],
  ['昆明', '530102', '2024-04-22', '代云起'],
]

const withoutPage = (name: string, id: string, isPerson = false): Party => ({
  id,
  name,
  isPerson,
  logo: name.slice(0, 2),
})

function addMainCompany({ company, person }: Registry) {
  const founder = person('岑砚舟')
  const main = company('杭州珩渡智能装备股份有限公司', {
    logo: '/static/logo/ent-1.svg',
    formerNames: ['杭州珩渡机械有限公司'],
    nameEn: 'Hangzhou Hengdu Intelligent Equipment Co., Ltd.',
    type: 'unlisted',
    representative: founder,
    capital: 12_600,
    founded: '2014-05-20',
    creditCode: '91330100MA0X7R2K4L',
    region: '330110',
    industry: '3491',
    address: '浙江省杭州市余杭区良禾街道望川路88号3幢',
    phones: ['0571-06123400', '0571-06123455', '0571-06123488'],
    emails: ['service@hengdu.example.com', 'ir@hengdu.example.com'],
    website: 'www.hengdu.example.com;mall.hengdu.example.com',
    insuredStaff: 486,
    honours: ['高新技术企业', '专精特新'],
    traits: ['股权融资'],
    size: 0.7,
    risk: 0.4,
  })
  const fund = company('宁波珩渡同舟股权投资基金管理合伙企业（有限合伙）', {
    logo: '同舟',
    type: 'partnership',
    representative: main,
    capital: 5000,
    founded: '2019-08-14',
    region: '330206',
    industry: '6731',
    phones: ['0574-08860021'],
    emails: [],
    website: '',
    traits: ['私募基金'],
    size: 0.1,
    risk: 0,
    counts: troubles['宁波珩渡同舟股权投资基金管理合伙企业（有限合伙）'],
  })
  fund.holdings = [
    { holder: main, share: 1 },
    { holder: founder, share: 39 },
    ...['宋既明', '程雪樵', '邵云岫', '丁南乔'].map((name) => ({ holder: person(name), share: 15 })),
  ]
  return { main, fund, founder }
}

/** The companies that the look of the app is judged by, and everybody around them. */
export function addPictured(registry: Registry) {
  const { company, person } = registry
  const { main, fund, founder } = addMainCompany(registry)

  company('浙江珩渡供应链管理有限公司', {
    logo: '珩渡供应',
    status: '吊销',
    ended: '2025-12-18',
    representative: person('祁牧野'),
    capital: 1000,
    founded: '2011-03-09',
    region: '330105',
    industry: '7224',
    ...unreachable,
    holdings: [
      { holder: person('祁牧野'), share: 90 },
      { holder: withoutPage('钱二宝', noEntityId, true), share: 10 },
    ],
    formerHoldings: [{ holder: founder, share: 35, until: '2016-09-14' }],
    risk: 0.9,
    counts: {
      zxz: 4,
      zb: 0,
      dishonesty: 3,
      xzgxfxz: 4,
      caseSfxz: 0,
      bankruptcyOpenCase: 0,
      dataCaseAbnormity: 2,
      dataCaseSeriousBreakLaw: 0,
    },
  })
  company('金华珩渡远洋国际货运代理有限公司', {
    logo: '渡远',
    status: '注销',
    representative: person('陆望津'),
    capital: 500,
    founded: '2008-01-17',
    region: '330702',
    industry: '5821',
    traits: ['小微企业'],
    ...unreachable,
    holdings: [{ holder: person('陆望津'), share: 100 }],
    formerHoldings: [{ holder: founder, share: 20, until: '2013-05-27' }],
    risk: 0,
  })
  company('绍兴市柯桥区珩渡纺织品经营部', {
    logo: '珩渡',
    type: 'individual',
    representative: person('江予安'),
    founded: '2021-06-30',
    region: '330603',
    industry: '5131',
    ...unreachable,
    size: 0.02,
    risk: 0,
  })
  const neighbour = company('栎汀生物科技（苏州）有限公司', {
    representative: person('闻叙宁'),
    capital: 3000,
    founded: '2018-11-02',
    region: '320505',
    industry: '2761',
    phones: ['0512-06720018'],
    emails: ['hello@liting.example.com', 'hr@liting.example.com'],
    website: '',
    traits: ['科技型中小企业'],
    size: 0.4,
    risk: 0.3,
    counts: {
      sfaj: 6,
      zxz: 2,
      zb: 0,
      dishonesty: 0,
      xzgxfxz: 0,
      caseSfxz: 0,
      bankruptcyOpenCase: 0,
      dataCaseAbnormity: 0,
    },
  })
  neighbour.holdings = [
    { holder: person('闻叙宁'), share: 68 },
    { holder: person('申屠照'), share: 32 },
  ]

  addInvestments(registry, main)
  main.branches = branches.map(([place, region, founded, head]) =>
    company(`${main.name}${place}分公司`, {
      logo: main.logo,
      type: 'branch',
      representative: person(head),
      founded,
      region,
      industry: main.industry,
      ...unreachable,
      size: 0.05,
      risk: 0,
      counts: troubles[`${main.name}${place}分公司`],
    }),
  )
  addHolders(registry, main, fund, founder)
  main.staff = [
    ['岑砚舟', '董事长、总经理'],
    ['陆望津', '董事'],
    ['祁牧野', '监事会主席'],
    ['闻叙宁', '董事'],
    ['沈见溪', '董事、财务负责人'],
    ['崔问渠', '董事'],
    ['龚霁月', '独立董事'],
    ['常思远', '独立董事'],
    ['毛知微', '监事'],
    ['尹照野', '职工代表监事'],
    ['万青禾', '董事会秘书'],
  ].map(([name, title]) => ({ person: person(name!), title: title! }))
  main.counts = mainCounts
}

const unreachable: Details = { phones: [], emails: [], website: '' }

function addInvestments({ company, person }: Registry, main: Company) {
  for (const [name, region, industry, capital, founded, representative, share] of investments) {
    const others = share < 100 ? [{ holder: person('孟怀瑾'), share: 100 - share }] : []
    company(name, {
      region,
      industry,
      capital,
      founded,
      representative: person(representative),
      logo: name.slice(2, 4),
      holdings: [{ holder: main, share }, ...others],
      size: 0.2,
      risk: 0,
      counts: troubles[name],
    })
  }
}

function addHolders({ company, person }: Registry, main: Company, fund: Company, founder: Party) {
  const venture = company('杭州霁篱创业投资合伙企业（有限合伙）', {
    logo: '霁篱',
    type: 'partnership',
    representative: person('席川柏'),
    industry: '6731',
    region: '330102',
    holdings: [
      { holder: person('席川柏'), share: 20 },
      { holder: person('穆兰舟'), share: 80 },
    ],
    risk: 0,
  })
  const investor = company('嘉兴溯舸智造投资有限公司', {
    logo: '溯舸',
    representative: person('裘拓岸'),
    industry: '6731',
    region: '330402',
    risk: 0,
  })
  const colleagues = company('杭州珩渡众行企业管理合伙企业（有限合伙）', {
    logo: '众行',
    type: 'partnership',
    representative: person('沈见溪'),
    industry: '7224',
    region: '330110',
    holdings: [
      { holder: person('沈见溪'), share: 60 },
      { holder: person('万青禾'), share: 40 },
    ],
    risk: 0,
  })
  main.holdings = [
    { holder: founder, share: 46.5 },
    { holder: fund, share: 18, since: '2019-12-18' },
    { holder: person('闻叙宁'), share: 9.2, since: '2016-04-07' },
    { holder: person('沈见溪'), share: 8 },
    { holder: venture, share: 6.5, since: '2020-06-30' },
    { holder: investor, share: 5.3, since: '2020-06-30' },
    { holder: withoutPage('潆州国有资本投资集团有限公司', noCompanyId), share: 4, since: '2022-01-12' },
    { holder: colleagues, share: 2.5, since: '2021-03-26' },
  ]
  main.formerHoldings = [
    { holder: person('傅临川'), share: 12, until: '2019-12-18' },
    { holder: withoutPage('海曙区赓垣机电经营部', noEntityId), share: 3, until: '2016-04-07' },
  ]
}

/** As the pictures show it. */
const mainCounts = {
  companyIndustryCommerceChange: 42,
  job: 26,
  managementBidNotice: 138,
  sfaj: 23,
  zxz: 2,
  ls: 5,
  dishonesty: 0,
  dishonestyHistory: 1,
  xzgxfxz: 0,
  xzgxfls: 0,
  bankruptcyOpenCase: 0,
  zb: 0,
  zbls: 1,
  judgement: 31,
  courtNotice: 14,
  court: 6,
  inquiryEvaluation: 0,
  appointedInquiryEvaluation: 0,
  justiceAuction: 0,
  courtLian: 9,
  caseSfxz: 1,
  caseSfxzHistory: 3,
  gsxzcf: 5,
  hgcf: 0,
  hbcf: 2,
  ssxxcf: 1,
  xyzgcf: 4,
  dataCaseAbnormity: 3,
  jyycls: 5,
  dataCaseSeriousBreakLaw: 0,
  yzwfls: 0,
  riskMort: 3,
  riskMortHistory: 0,
  landMortgagor: 2,
  landMortgagorHistory: 0,
  landTransfer: 1,
  landTransferPublicity: 1,
  landTransferResultPublicity: 1,
  stockImpawnNow: 0,
  stockImpawnHistory: 4,
  propertyPatent: 86,
  propertyTm: 37,
  propertyCopyright: 1,
  propertyCopyrightSoftware: 14,
  companyCertificate: 6,
  companyLicence: 1,
  spxzxk: 1,
}

/** Persons whose numbers are given: one who has records of most kinds. */
export const personCounts: Record<string, Record<string, number>> = {
  祁牧野: {
    sfaj: 14,
    zxz: 4,
    ls: 1,
    dishonesty: 2,
    dishonestyHistory: 1,
    xzgxfxz: 3,
    xzgxfls: 0,
    zb: 0,
    judgement: 17,
    taxOwn: 1,
    gsxzcf: 2,
    ssxxcf: 1,
    xyzgcf: 2,
  },
}
