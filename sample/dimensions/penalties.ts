import { recordCount } from '../world/counts'
import type { Maker, RecordSource } from '../world/makers'
import { cityName } from '../world/organisation-forms'
import { Random } from '../world/random'
import { officeName, regionName, regionPath } from '../world/regions'
import { RecordList, type Dimension, type Dimensions, type Fields, type Row } from './record-list'

/** Who punishes what by which law: the list of such penalties, the office, its sign, the fact and the law. */
const offences = `
gsxzcf | 市场监督管理局 | 市监处 | 发布的广告含有无法证实的数据 | 《中华人民共和国广告法》第二十八条、第五十五条
gsxzcf | 市场监督管理局 | 市监处 | 销售的产品经抽样检验不合格 | 《中华人民共和国产品质量法》第三十九条、第五十条
syjcf | 市场监督管理局 | 市监处 | 经营的食品经抽样检验不合格 | 《中华人民共和国食品安全法》第三十四条、第一百二十四条
syjcf | 市场监督管理局 | 市监处 | 预包装食品的标签未标明生产日期 | 《中华人民共和国食品安全法》第六十七条、第一百二十五条
hbcf | 生态环境局 | 环 | 喷漆车间废气处理设施未正常运行，部分废气未经处理直接排放 | 《中华人民共和国大气污染防治法》第四十五条、第一百零八条
hbcf | 生态环境局 | 环 | 未按规定设置危险废物识别标志 | 《中华人民共和国固体废物污染环境防治法》第七十七条、第一百一十二条
ssxxcf | 税务局 | 税 | 未按规定期限办理纳税申报 | 《中华人民共和国税收征收管理法》第六十二条
ssxxcf | 税务局 | 税 | 进行虚假的纳税申报，少缴应纳税款 | 《中华人民共和国税收征收管理法》第六十三条
ybjcf | 金融监督管理局 | 金监 | 未按规定报送财务报表 | 《中华人民共和国银行业监督管理法》第四十七条
xyzgcf | 应急管理局 | 应急 | 未如实记录安全生产教育和培训情况 | 《中华人民共和国安全生产法》第九十七条第四项
xyzgcf | 应急管理局 | 应急 | 未定期组织生产安全事故应急救援演练 | 《中华人民共和国安全生产法》第九十七条第六项
xyzgcf | 消防救援大队 | 消 | 疏散通道堆放物料，占用安全出口 | 《中华人民共和国消防法》第二十八条、第六十条
hgcf | 海关 | 关缉违 | 违反海关监管规定 | 《中华人民共和国海关行政处罚实施条例》第十五条`
  .trim()
  .split('\n')
  .map((line) => line.split(' | '))

const sanctions = ['警告', '罚款 5,000 元', '罚款 20,000 元', '责令改正；罚款 15,000 元']

function decisionOf({ subject, code, index, date, home }: RecordSource) {
  const random = new Random(`${subject.name} ${code} ${index} penalty`)
  const [, office, sign, fact, law] = random.pick(offences.filter(([list]) => list === code))
  const place = office === '海关' ? cityName(regionPath(home)[1]!) : officeName(home)
  return {
    decideNo: `${regionName(home)[0]}${sign}罚〔${date.slice(0, 4)}〕${random.int(3, 990)}号`,
    criminalType: fact,
    punishContent: random.pick(sanctions),
    decideOrg: `${code === 'ssxxcf' ? '国家税务总局' : ''}${place}${office}`,
    decideBasis: law,
  }
}

const decided: Maker = (source, field) => decisionOf(source)[field as keyof ReturnType<typeof decisionOf>]

const penalty: Fields = {
  decideNo: decided,
  criminalType: decided,
  punishContent: decided,
  decideOrg: decided,
  decideBasis: decided,
  decideDate: ({ date }) => date,
  partiesName: 'subject',
  legalPerson: 'representative',
  idNumber: 'representativeCode',
}

/** The penalties that the company's own page is known by, in the list of each office. */
const written: Record<string, Row[]> = {
  gsxzcf: [
    {
      decideNo: '余市监处罚〔2025〕316号',
      idNumber: '',
      criminalType: '产品质量违法行为',
      illegalFact: '当事人销售的伺服电机外包装标注的能效等级与检验结果不符，涉案货值金额 18,640 元',
      punishContent:
        '一、责令停止销售能效等级标注不符的伺服电机；\n二、没收违法所得 3,120 元；\n三、罚款 20,000 元，自收到本决定书之日起十五日内缴纳。',
      penaltyResult: '责令改正；没收违法所得 3,120 元；罚款 20,000 元',
      decideOrg: '杭州市余杭区市场监督管理局',
      decideDate: '2025-06-18',
      decideBasis: '《中华人民共和国产品质量法》第三十九条、第五十条，《浙江省市场监督管理行政处罚裁量基准》',
    },
  ],
  xyzgcf: [
    {
      decideNo: '余应急罚〔2024〕88号',
      criminalType: '未如实记录安全生产教育和培训情况',
      punishContent: '罚款 15,000 元',
      decideOrg: '杭州市余杭区应急管理局',
      decideDate: '2024-09-03',
      decideBasis: '《中华人民共和国安全生产法》第九十七条第四项',
    },
    {
      decideNo: '余消行罚决字〔2021〕第0127号',
      criminalType: '三号厂房疏散通道堆放物料，占用安全出口',
      punishContent: '罚款 5,000 元',
      decideOrg: '杭州市余杭区消防救援大队',
      decideDate: '2021-12-06',
      decideBasis: '《中华人民共和国消防法》第二十八条、第六十条',
    },
  ],
  hbcf: [
    {
      decideNo: '杭环余罚〔2023〕41号',
      criminalType: '喷漆车间废气处理设施未正常运行，部分废气未经处理直接排放',
      punishContent: '',
      decideOrg: '杭州市生态环境局余杭分局',
      decideDate: '2023-04-27',
      decideBasis: '《中华人民共和国大气污染防治法》第四十五条、第一百零八条',
    },
  ],
}

const penalised = '杭州珩渡智能装备股份有限公司'
const newest = { [penalised]: Object.values(written).flat() }

/** The penalties of one list. */
const listOf = (code: string): Dimension => ({
  countedAs: code,
  place: 'group',
  fields: penalty,
  written: { [penalised]: written[code] ?? [] },
  newest,
})

const codes = [...new Set(offences.map(([code]) => code!))]

/** The penalties of all offices together. */
const allAs = (listCode: string, read: (row: Row) => Row = (row) => row): Dimension => ({
  countRows: (company) => codes.reduce((sum, code) => sum + recordCount(company, code), 0),
  rows: (company) =>
    codes
      .flatMap((code) => new RecordList(listOf(code), company, code).page())
      .sort((one, other) => String(other.decideDate).localeCompare(String(one.decideDate)))
      .map((row, index) => ({ ...read(row), id: `${listCode}-${index}` })),
})

export const penalties: Dimensions = {
  punishmentXzcf: allAs('punishmentXzcf', (row) => ({
    docNo: row.decideNo,
    illegalFact: row.illegalFact ?? row.criminalType,
    penaltyResult: row.penaltyResult ?? row.punishContent,
    penaltyOrg: row.decideOrg,
    penaltyDate: row.decideDate,
  })),
  punishmentXzcfList: { ...allAs('punishmentXzcfList'), place: 'group' },

  gsxzcfList: {
    countedAs: 'gsxzcf',
    place: 'registration',
    counts: (xzcfCount) => ({ xzcfCount }),
    fields: {
      penDecNo: (source) => decisionOf(source).decideNo,
      penAuthCn: (source) => decisionOf(source).decideOrg,
      penContent: (source) => decisionOf(source).punishContent,
      illegActType: (source) => decisionOf(source).criminalType,
      penDecissDate: 'date',
      publicDate: 'dateAfter',
    },
    newest,
    written: {
      [penalised]: written.gsxzcf!.map((row) => ({
        penDecNo: row.decideNo,
        penAuthCn: row.decideOrg,
        penContent: row.penaltyResult,
        illegActType: row.illegalFact,
        penDecissDate: row.decideDate,
      })),
    },
  },
  hgcfList: listOf('hgcf'),
  hbcfList: listOf('hbcf'),
  syjcfList: listOf('syjcf'),
  ssxxcfList: listOf('ssxxcf'),
  ybjcfList: listOf('ybjcf'),
  xyzgcfList: listOf('xyzgcf'),
}
