/** What is counted, by the word that counts it. */
const namesByClassifier = {
  位: '企业高管 股东',
  次: '土地抵押 严重违法 经营异常 税收违法 海关失信 破产重整 海关异常 债权人公告 税务登记 税务信用评级 海关登记 司法协助 海关信用评级 询价评估 股权冻结 股权出质 抽查检查 股权质押 土地转让 动产抵押 简易注销',
  条: '企业公告 欠税公告 裁判文书 开庭公告 法院公告 土地出让（成交公示） 土地出让（结果公示）',
  个: '分支机构 行政处罚 司法案件 终本案件 行政许可 司法拍卖 食品许可 环保许可 作品著作权 软件著作权',
}

/** The phrase after a number of records, by the dimension's name. */
export const formatEnum: Record<string, string> = Object.fromEntries([
  ...Object.entries(namesByClassifier).flatMap(([classifier, names]) =>
    names.split(' ').map((name) => [name, classifier + name]),
  ),
  ['股本结构', '次股本结构变动'],
  ['对外投资', '个对外投资企业'],
])

export const getFormatText = (name: string) => formatEnum[name] ?? `条${name}`
