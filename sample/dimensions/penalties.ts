import { makers, type RecordSource } from '../world/makers'
import type { Dimension, Dimensions, Fields } from './record-list'

const facts = [
  '未如实记录安全生产教育和培训情况',
  '喷漆车间废气处理设施未正常运行，部分废气未经处理直接排放',
  '疏散通道堆放物料，占用安全出口',
  '发布的广告含有无法证实的数据',
  '未按规定期限办理纳税申报',
  '销售的产品经抽样检验不合格',
]
const results = [
  '罚款 5,000 元',
  '罚款 20,000 元',
  '警告',
  '责令改正；罚款 15,000 元',
  '没收违法所得；罚款 50,000 元',
]

/** The penalties that the company's own page is known by. */
const written = [
  {
    number: '余市监处罚〔2025〕316号',
    fact: '当事人销售的伺服电机外包装标注的能效等级与检验结果不符，涉案货值金额 18,640 元',
    result: '责令改正；没收违法所得 3,120 元；罚款 20,000 元',
    authority: '杭州市余杭区市场监督管理局',
    date: '2025-06-18',
    more: {
      criminalType: '产品质量违法行为',
      punishContent:
        '一、责令停止销售能效等级标注不符的伺服电机；\n二、没收违法所得 3,120 元；\n三、罚款 20,000 元，自收到本决定书之日起十五日内缴纳。',
      decideBasis: '《中华人民共和国产品质量法》第三十九条、第五十条，《浙江省市场监督管理行政处罚裁量基准》',
    },
  },
  {
    number: '余应急罚〔2024〕88号',
    fact: '未如实记录安全生产教育和培训情况',
    result: '罚款 15,000 元',
    authority: '杭州市余杭区应急管理局',
    date: '2024-09-03',
  },
  {
    number: '杭环余罚〔2023〕41号',
    fact: '喷漆车间废气处理设施未正常运行，部分废气未经处理直接排放',
    result: '',
    authority: '杭州市生态环境局余杭分局',
    date: '2023-04-27',
  },
  {
    number: '余消行罚决字〔2021〕第0127号',
    fact: '三号厂房疏散通道堆放物料，占用安全出口',
    result: '罚款 5,000 元',
    authority: '杭州市余杭区消防救援大队',
    date: '2021-12-06',
  },
]
const penalised = '杭州珩渡智能装备股份有限公司'

/** A decision as the lists of one kind of authority have it. */
const decision: Fields = {
  decideNo: 'decision',
  criminalType: facts,
  punishContent: results,
  decideOrg: 'authority',
  decideDate: 'date',
  partiesName: 'subject',
  legalPerson: 'representative',
  punishType: ['罚款', '警告', '没收违法所得'],
  idNumber: 'number',
  decideBasis: [
    '《中华人民共和国安全生产法》第九十七条第四项',
    '《中华人民共和国大气污染防治法》第四十五条、第一百零八条',
    '《中华人民共和国行政处罚法》第二十八条、第三十二条第一项',
  ],
}

/** An office signs its decisions with a sign of its own. */
const decidedBy = (office: string, sign: string): Dimension => ({
  place: 'group',
  fields: {
    ...decision,
    decideNo: (source: RecordSource) => makers.decision(source).replace('市监', sign),
    decideOrg: (source: RecordSource) => makers.authority(source).replace('市场监督管理局', office),
    decideDate: ({ date }) => `${date} 00:00:00`,
  },
})

export const penalties: Dimensions = {
  punishmentXzcf: {
    fields: {
      docNo: 'decision',
      illegalFact: facts,
      penaltyResult: results,
      penaltyOrg: 'authority',
      penaltyDate: 'date',
    },
    written: {
      [penalised]: written.map(({ number, fact, result, authority, date }) => ({
        docNo: number,
        illegalFact: fact,
        penaltyResult: result,
        penaltyOrg: authority,
        penaltyDate: date,
      })),
    },
  },
  /** The same penalties as the other pages ask for them. */
  punishmentXzcfList: {
    countedAs: 'punishmentXzcf',
    place: 'group',
    fields: decision,
    written: {
      [penalised]: written.map(({ number, fact, result, authority, date, more }) => ({
        decideNo: number,
        criminalType: fact,
        punishContent: result,
        decideOrg: authority,
        decideDate: date,
        ...more,
      })),
    },
  },

  gsxzcfList: {
    countedAs: 'gsxzcf',
    place: 'registration',
    counts: (xzcfCount) => ({ xzcfCount }),
    fields: {
      penDecNo: 'decision',
      penAuthCn: 'authority',
      penContent: results,
      illegActType: facts,
      penDecissDate: 'date',
      publicDate: 'dateAfter',
    },
  },
  hgcfList: {
    countedAs: 'hgcf',
    place: 'group',
    fields: {
      decideNo: ({ date, random }) => `杭关缉违字〔${date.slice(0, 4)}〕${random.int(3, 400)}号`,
      criminalType: ['违反海关监管规定', '走私'],
      partiesName: 'subject',
      decideDate: 'date',
    },
  },
  hbcfList: { ...decidedBy('生态环境局', '环'), countedAs: 'hbcf' },
  syjcfList: { ...decidedBy('市场监督管理局', '市监'), countedAs: 'syjcf' },
  ssxxcfList: { ...decidedBy('税务局', '税'), countedAs: 'ssxxcf' },
  ybjcfList: { ...decidedBy('金融监督管理局', '金监'), countedAs: 'ybjcf' },
  xyzgcfList: { ...decidedBy('应急管理局', '应急'), countedAs: 'xyzgcf' },
}
