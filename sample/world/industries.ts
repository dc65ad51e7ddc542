export interface Trade {
  /** Code of the industry's lowest level. */
  code: string
  /** How companies of the trade call it in their names. */
  names: string[]
  /** What they do, for the business scope. */
  scope: string
  /** Whether they invent things: patents, software, honours. */
  isTechnical?: boolean
}

/** Each line is one path of the national classification, from the section down, and what companies make of it. */
const lines = `
A农、林、牧、渔业 01农业 015水果种植 0151仁果类和核果类水果种植 | 果业 生态农业 | 水果种植；农产品初加工；农业技术推广
C制造业 14食品制造业 141焙烤食品制造 1411糕点、面包制造 | 食品 糕点 | 食品生产；食品销售；食用农产品批发
C制造业 17纺织业 171棉纺织及印染精加工 1711棉纺纱加工 | 纺织 纺织科技 | 面料纺织加工；针纺织品及原料销售；货物进出口
C制造业 27医药制造业 276生物药品制品制造 2761生物药品制造 | 生物科技 生物医药 | 药品生产；生物技术研发；技术转让 | 技术
C制造业 34通用设备制造业 349其他通用设备制造业 3491工业机器人制造 | 智能装备 机器人 自动化设备 | 工业机器人制造；智能控制系统集成；机械设备销售 | 技术
C制造业 35专用设备制造业 356电子和电工机械专用设备制造 3562半导体器件专用设备制造 | 精密机械 半导体设备 | 半导体器件专用设备制造；机械零件加工 | 技术
C制造业 38电气机械和器材制造业 384电池制造 3841锂离子电池制造 | 新能源 电池材料 | 电池制造；储能技术服务；电子专用材料销售 | 技术
C制造业 39计算机、通信和其他电子设备制造业 397电子器件制造 3973集成电路制造 | 微电子 芯片技术 | 集成电路设计；集成电路制造；电子元器件批发 | 技术
E建筑业 48土木工程建筑业 481铁路、道路、隧道和桥梁工程建筑 4812公路工程建筑 | 建设工程 路桥工程 | 建设工程施工；工程管理服务；建筑材料销售
E建筑业 50建筑装饰、装修和其他建筑业 501建筑装饰和装修业 5011公共建筑装饰和装修 | 装饰工程 幕墙 | 住宅室内装饰装修；建筑幕墙工程；家具销售
F批发和零售业 51批发业 513纺织、服装及家庭用品批发 5131纺织品、针织品及原料批发 | 贸易 进出口 商贸 | 日用百货销售；针纺织品销售；货物进出口
F批发和零售业 52零售业 521综合零售 5212超级市场零售 | 商业 超市 | 食品销售；日用品销售；柜台、摊位出租
G交通运输、仓储和邮政业 58多式联运和运输代理业 582运输代理业 5821货物运输代理 | 国际货运代理 物流 | 国际货物运输代理；普通货物仓储服务；装卸搬运
H住宿和餐饮业 62餐饮业 621正餐服务 6210正餐服务 | 餐饮管理 酒店管理 | 餐饮服务；餐饮管理；会议及展览服务
I信息传输、软件和信息技术服务业 65软件和信息技术服务业 651软件开发 6513应用软件开发 | 信息技术 软件 数据科技 网络科技 | 软件开发；信息系统集成服务；数据处理服务 | 技术
J金融业 67资本市场服务 673非公开募集证券投资基金 6731创业投资基金 | 创业投资 股权投资 | 以自有资金从事投资活动；创业投资；股权投资
K房地产业 70房地产业 701房地产开发经营 7010房地产开发经营 | 置业 房地产开发 | 房地产开发经营；物业管理；非居住房地产租赁
L租赁和商务服务业 72商务服务业 722综合管理服务 7224供应链管理服务 | 供应链管理 企业管理 | 供应链管理服务；企业管理咨询；信息咨询服务
L租赁和商务服务业 72商务服务业 723法律服务 7231律师及相关法律服务 | 法律咨询 | 律师执业活动；法律咨询
M科学研究和技术服务业 75科技推广和应用服务业 751技术推广服务 7512生物技术推广服务 | 环境科技 检测技术 | 技术推广；检验检测服务；环境保护监测 | 技术
N水利、环境和公共设施管理业 77生态保护和环境治理业 772环境治理业 7721水污染治理 | 环保工程 水务 | 水污染治理；环保咨询服务；环境保护专用设备销售
P教育 83教育 833中等教育 8331普通初中教育 | 教育咨询 | 实施初中义务教育，促进基础教育发展
Q卫生和社会工作 84卫生 841医院 8411综合医院 | 医疗管理 | 为人民身体健康提供医疗与护理保健服务
R文化、体育和娱乐业 88文化艺术业 885博物馆 8850博物馆 | 文化传播 | 征集、收藏、研究和展示文物
S公共管理、社会保障和社会组织 95群众团体、社会团体和其他成员组织 952社会团体 9521专业性团体 | 会展服务 | 行业交流；业务培训；咨询服务
S公共管理、社会保障和社会组织 95群众团体、社会团体和其他成员组织 953基金会 9530基金会 | 公益服务 | 资助教育、救灾和扶贫项目`

export interface Industry {
  code: string
  name: string
  children: Industry[]
}

/** The industries in which sample companies work, by level. */
export const industries: Industry[] = []
export const trades: Trade[] = []
const paths = new Map<string, Industry[]>()

for (const line of lines.trim().split('\n')) {
  const [levels, names, scope, mark] = line.split(' | ')
  const path: Industry[] = []
  for (const level of levels!.split(' ')) {
    const [, code, name] = level.match(/^([A-Z]|\d+)(.+)$/)!
    const siblings = path.at(-1)?.children ?? industries
    let industry = siblings.find((one) => one.code === code)
    if (!industry) siblings.push((industry = { code: code!, name: name!, children: [] }))
    path.push(industry)
  }
  const { code } = path.at(-1)!
  paths.set(code, path)
  trades.push({ code, names: names!.split(' '), scope: scope!, isTechnical: !!mark })
}

export const tradeOf = (code: string) => trades.find((trade) => trade.code === code)!

/** The levels above an industry and itself. */
export const industryPath = (code: string) => paths.get(code)!
