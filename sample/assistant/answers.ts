import { recordsOf } from '../dimensions'
import type { Row } from '../dimensions/record-list'
import { casesOf, titleOf } from '../world/cases'
import { countedRisksOf } from '../world/counts'
import { staffOf, type Company } from '../world/entities'
import { industryPath } from '../world/industries'
import { beneficiariesOf, investmentsOf, linksOf } from '../world/links'

interface Topic {
  /** Words of a question about it. */
  words: RegExp
  /** Kinds of data that it needs. */
  kinds: string[]
  answer: (company: Company, question: string) => string
}

const mostRows = 5

const list = (lines: string[]) =>
  lines
    .slice(0, mostRows)
    .map((line) => `- ${line}`)
    .join('\n')
const more = (count: number) =>
  count > mostRows ? `\n\n其余 ${count - mostRows} 条可以在企业主页查看。` : ''
const yuan = (value: unknown) =>
  `${(Number(value) / 10_000).toLocaleString('en-US', { maximumFractionDigits: 2 })} 万元`

/** Says how many records there are, and what the newest ones tell. */
function records(company: Company, code: string, name: string, line: (row: Row) => string) {
  const found = recordsOf(company, code)
  if (!found.count) return `没有查到${company.name}的${name}记录。`
  return `有 **${found.count} 条${name}记录**，最近的是：\n\n${list(found.page(1, mostRows).map(line))}${more(found.count)}`
}

const holders = ({ holdings, name }: Company) => {
  if (!holdings.length) return `没有查到${name}的股东信息。`
  const [first] = holdings
  const rest = list(holdings.map(({ holder, share }) => `${holder.name}，持股 ${share}%`))
  return `共有 **${holdings.length} 位股东**，第一大股东是 **${first!.holder.name}**，持股 ${first!.share}%：\n\n${rest}${more(holdings.length)}`
}

const owners = (company: Company) => {
  const found = beneficiariesOf(company)
  if (!found.length) return `没有查到${company.name}的最终受益人。`
  return `按股权逐层计算，最终受益最多的是 **${found[0]!.party.name}**，受益股份 ${found[0]!.share}%：\n\n${list(found.map(({ party, share }) => `${party.name}，${share}%`))}`
}

const lawsuits = (company: Company) => {
  const cases = casesOf(company)
  if (!cases.length) return `没有查到${company.name}的司法案件。`
  const sued = cases.filter(({ defendant }) => defendant === company).length
  const lines = cases.map((one) => `${titleOf(one)}（${one.filed}，${one.number}）`)
  return `共有 **${cases.length} 个司法案件**，其中 ${sued} 个是被告。最近的是：\n\n${list(lines)}${more(cases.length)}`
}

const change = (_: Company, question: string) => {
  const [before = '', after = ''] = ['变更前：', '变更后：'].map(
    (label) => question.split(label)[1]?.split('\n')[0]?.trim() ?? '',
  )
  const items = (text: string) =>
    new Set(
      text
        .replace(/（.*?）|一般项目：|许可项目：|。/g, '；')
        .split(/[；、;]/)
        .filter(Boolean),
    )
  const [old, now] = [items(before), items(after)]
  const added = [...now].filter((item) => !old.has(item))
  const removed = [...old].filter((item) => !now.has(item))
  if (!added.length && !removed.length)
    return '变更前后的内容基本一致，只是表述有所调整，对经营没有明显影响。'
  return [
    added.length && `**新增** ${added.length} 项：\n\n${list(added)}`,
    removed.length && `**减少** ${removed.length} 项：\n\n${list(removed)}`,
    added.length
      ? '这说明公司正在扩大可以从事的业务。新增业务是否已经开展，还需要结合许可和招投标信息判断。'
      : '这说明公司收缩了业务范围。如果您与它的合作涉及减少的项目，签约前请先确认。',
  ]
    .filter(Boolean)
    .join('\n\n')
}

const topics: Topic[] = [
  { words: /解读这条工商变更/, kinds: ['变更信息'], answer: change },
  {
    words: /失信|老赖/,
    kinds: ['失信被执行人'],
    answer: (company) =>
      records(
        company,
        'dishonesty',
        '失信被执行人',
        ({ caseCode, publishDate }) => `${caseCode}，${publishDate} 发布`,
      ),
  },
  {
    words: /被执行|执行标的|欠钱|还钱/,
    kinds: ['被执行人', '终本案件'],
    answer: (company) =>
      records(
        company,
        'zxz',
        '被执行人',
        ({ caseCode, execMoney, courtName }) =>
          `${caseCode}，执行标的 ${yuan(execMoney)}，${courtName || '法院未公示'}`,
      ),
  },
  {
    words: /冻结/,
    kinds: ['股权冻结'],
    answer: (company) =>
      records(company, 'caseSfxz', '股权冻结', ({ bzxr, moneyNum, frost }) =>
        [bzxr, moneyNum, frost].filter(Boolean).join('，'),
      ),
  },
  {
    words: /处罚|罚款|违规/,
    kinds: ['行政处罚'],
    answer: (company) =>
      records(
        company,
        'punishmentXzcf',
        '行政处罚',
        ({ penaltyDate, illegalFact, penaltyResult }) =>
          `${penaltyDate || '日期未公示'}：${illegalFact || '事实未公示'}；${penaltyResult || '结果未公示'}`,
      ),
  },
  {
    words: /异常|严重违法|吊销|注销/,
    kinds: ['经营异常', '严重违法'],
    answer: (company) =>
      `登记状态是 **${company.status}**。${records(company, 'dataCaseAbnormity', '经营异常', ({ inDate, inReason }) => `${inDate}，${inReason}`)}`,
  },
  {
    words: /案件|诉讼|官司|裁判|起诉|被告/,
    kinds: ['司法案件', '裁判文书', '开庭公告'],
    answer: lawsuits,
  },
  { words: /控制|受益|老板|实控/, kinds: ['实际控制人', '受益所有人'], answer: owners },
  { words: /股东|持股|股权/, kinds: ['股东信息'], answer: holders },
  {
    words: /投资|子公司/,
    kinds: ['对外投资'],
    answer(company) {
      const held = investmentsOf(company)
      if (!held.length) return `没有查到${company.name}的对外投资。`
      return `对外投资了 **${held.length} 家企业**：\n\n${list(held.map((link) => `${link.company.name}，持股 ${link.holding!.share}%`))}${more(held.length)}`
    },
  },
  {
    words: /专利|技术|研发/,
    kinds: ['专利信息', '软件著作权'],
    answer: (company) =>
      records(
        company,
        'propertyPatent',
        '专利',
        ({ patname, flzt }) => `${patname}（${flzt || '状态未公示'}）`,
      ),
  },
  {
    words: /法定代表人|法人/,
    kinds: ['工商信息'],
    answer(subject) {
      const { representative, name } = subject
      if (!representative) return `没有查到${name}的法定代表人。`
      const others = linksOf(representative).filter(
        ({ represents, company }) => represents && company !== subject,
      )
      const who = `法定代表人是 **${representative.name}**`
      if (!others.length) return `${who}，没有担任其他企业的法定代表人。`
      return `${who}，还担任 **${others.length} 家企业**的法定代表人：\n\n${list(others.map(({ company }) => company.name))}${more(others.length)}`
    },
  },
]

const summary: Topic = {
  words: /./,
  kinds: ['工商信息', '风险信息', '司法案件', '行政处罚'],
  answer(company) {
    const risks = countedRisksOf(company).map(({ name, count }) => `${name} ${count} 条`)
    const facts = [
      `成立于 ${company.founded}，属于${industryPath(company.industry).at(-1)!.name}`,
      company.capital && `注册资本 ${company.capital.toLocaleString('en-US')} 万${company.currency}`,
      `最近一年参保 ${staffOf(company)} 人`,
      `司法案件 ${casesOf(company).length} 个`,
      `行政处罚 ${recordsOf(company, 'punishmentXzcf').count} 条`,
    ].filter((fact): fact is string => Boolean(fact))
    const warning = risks.length
      ? `签约前请先核实：**${risks.join('、')}**。`
      : '没有查到失信、被执行、经营异常等风险。'
    return `${company.name}目前${company.status}。${warning}\n\n${list(facts)}\n\n您可以继续问我它的股东、诉讼、处罚或者专利。`
  },
}

export const topicOf = (question: string) => topics.find(({ words }) => words.test(question)) ?? summary

/** Questions that the records of a company can answer. */
export function questionsFor(company: Company): string[] {
  const { representative: head, holdings } = company
  return [
    '这家公司现在有被执行信息吗？',
    '公司受过哪些行政处罚？',
    '最近有哪些诉讼？',
    ...(holdings.length ? ['第一大股东是谁？', '谁是最终受益人？'] : []),
    '公司对外投资了哪些企业？',
    '公司有多少专利？',
    '公司有没有经营异常？',
    ...(head?.isPerson ? [`${head.name}还担任哪些企业的法定代表人？`] : []),
  ]
}
