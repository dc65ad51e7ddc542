import type { JudgementDocument, JudgementRole } from '../../src/api/judicial'
import { heardOn, reheardOn, titleOf, type JudicialCase } from '../world/cases'
import { isCompany, noEntityId, type Party } from '../world/entities'
import { partyCode, type RecordSource } from '../world/makers'
import { dayAfter, Random } from '../world/random'
import { inventPersonName } from '../world/words'
import {
  courtOf,
  courtsOf,
  disputeOf,
  inYuan,
  isAppeal,
  numberOf,
  roleOf,
  rolesOf,
  taggedFor,
  writtenDate,
} from './disputes'
import { procedureLaw, termsOf } from './judgement-terms'
import { writtenJudgements } from './judgement-written'
import type { Dimensions, Fields } from './record-list'

/** How a judgement ended for the plaintiff. */
type Outcome = '胜诉' | '部分胜诉' | '败诉' | '无胜败诉' | '另案处理'

export interface Judgement {
  published: string
  kind: '判决书' | '裁定书'
  outcome: Outcome
  /** What the defendant pays to the plaintiff, in 元. */
  awards: { kind: string; amount: number }[]
  results: string[]
  laws: string
  text: string[]
}

/** The other side's words for the same end. */
const mirrored: Partial<Record<Outcome, string>> = { 胜诉: '败诉', 部分胜诉: '部分败诉', 败诉: '胜诉' }

const steps: [from: number, rate: number, plus: number][] = [
  [5_000_000, 0.007, 11_800],
  [2_000_000, 0.008, 6800],
  [1_000_000, 0.009, 4800],
  [500_000, 0.01, 3800],
  [200_000, 0.015, 1300],
  [100_000, 0.02, 300],
  [10_000, 0.025, -200],
]

/** What a court takes for a claim. */
function feeFor(claim: number) {
  const [, rate, plus] = steps.find(([from]) => claim > from) ?? [0, 0, 50]
  return Math.round(claim * rate + plus)
}

/** A case's amount is the claim together with the court's fee. */
function claimWithin(amount: number) {
  let claim = amount
  for (let round = 0; round < 6; round++) claim = amount - feeFor(claim)
  return claim
}

const numerals = '一二三四五'
const numbered = (parts: string[]) =>
  parts.length < 2
    ? parts.map((part) => `${part}。`)
    : parts.map((part, index) => `${numerals[index]}、${part}${index < parts.length - 1 ? '；' : '。'}`)

const nextInstance = (source: RecordSource) =>
  `如不服本判决，可以在判决书送达之日起十五日内向本院递交上诉状，上诉于${courtsOf(disputeOf(source)).second}。`

function opening(source: RecordSource) {
  const { cause, filed, appeal } = disputeOf(source)
  const sides = rolesOf(source).map(([role, { name }]) => role + name)
  const since = writtenDate(isAppeal(source) && appeal ? appeal.date : filed)
  return `${sides.join('与')}${cause}一案，本院于${since}立案后，依法`
}

/** Some judgements list every delivery. */
function deliveries({ id }: JudicialCase, from: string) {
  const random = new Random(`${id} deliveries`)
  if (random.chance(0.9)) return []
  const lines = Array.from(
    { length: 36 },
    (_, place) =>
      `${writtenDate(dayAfter(from, place * 9))}交付第${place + 1}批，货值${inYuan(random.int(2000, 90_000))}，送货单编号${random.digits(8)}，由被告仓库人员签收`,
  )
  return [`经审理查明，原告分批履行合同义务的情况如下：${lines.join('；')}。`]
}

/** The defendant has to pay, all that was asked for or some of it. */
function payment(source: RecordSource, amount: number): Omit<Judgement, 'published'> {
  const { plaintiff, defendant, cause, filed, id, number } = disputeOf(source)
  const written = writtenJudgements[number]
  const { claim, damages, story, defence, opinion, laws } = termsOf(cause)
  const random = new Random(`${id} judgement`)
  const granted = claimWithin(amount)
  const late = Math.round(granted * (0.01 + random.next() * 0.06))
  const awards = written?.awards ?? [
    { kind: claim, amount: granted - late },
    { kind: damages, amount: late },
  ]
  const isPartial = !written && random.chance(0.4)
  const asked = isPartial ? late * 3 : late
  const results = awards.map(
    (award) =>
      `被告${defendant.name}于本判决生效之日起十日内支付原告${plaintiff.name}${award.kind}${inYuan(award.amount)}`,
  )
  return {
    kind: '判决书',
    outcome: isPartial ? '部分胜诉' : '胜诉',
    awards,
    results: numbered(isPartial ? [...results, `驳回原告${plaintiff.name}的其他诉讼请求`] : results),
    laws: `${laws}，${procedureLaw}`,
    text: [
      `${opening(source)}适用普通程序，于${writtenDate(heardOn({ filed }))}公开开庭进行了审理。本案现已审理终结。`,
      `原告向本院提出诉讼请求：一、判令被告支付${claim}${inYuan(granted - late)}；二、判令被告支付${damages}${inYuan(asked)}；三、本案诉讼费用由被告承担。`,
      `事实和理由：${story}`,
      `被告辩称，${defence}`,
      ...deliveries(disputeOf(source), dayAfter(filed, -420)),
      `本院认为，${opinion}${isPartial ? `原告主张的${damages}过高，本院酌情调整。` : '原告的诉讼请求，于法有据，本院予以支持。'}`,
      `案件受理费${inYuan(amount - granted)}，由被告${defendant.name}负担。`,
      nextInstance(source),
    ],
  }
}

/** Nothing is to be paid: the claim was withdrawn or dismissed. */
function withoutPayment(source: RecordSource): Omit<Judgement, 'published'> {
  const { plaintiff, cause, id } = disputeOf(source)
  if (new Random(`${id} judgement`).chance(0.5))
    return {
      kind: '裁定书',
      outcome: '无胜败诉',
      awards: [],
      results: [`准许原告${plaintiff.name}撤诉。`],
      laws: '《中华人民共和国民事诉讼法》第一百四十八条第一款',
      text: [
        `${opening(source)}进行审理。审理过程中，双方达成和解，原告${plaintiff.name}向本院提出撤诉申请。`,
        '本院认为，当事人有权在法律规定的范围内处分自己的民事权利和诉讼权利。原告的撤诉申请不违反法律规定，本院予以准许。',
        `案件受理费减半收取，由原告${plaintiff.name}负担。`,
      ],
    }
  return {
    kind: '判决书',
    outcome: '败诉',
    awards: [],
    results: [`驳回原告${plaintiff.name}的诉讼请求。`],
    laws: procedureLaw,
    text: [
      `${opening(source)}适用普通程序公开开庭进行了审理。本案现已审理终结。`,
      `事实和理由：${termsOf(cause).story}`,
      '被告辩称，原告主张的事实与实际履行情况不符，双方已无未结事项。',
      '本院认为，当事人对自己提出的主张，有责任提供证据。原告提交的证据不足以证明其主张，应当承担举证不能的后果，本院对其诉讼请求不予支持。',
      `案件受理费由原告${plaintiff.name}负担。`,
      nextInstance(source),
    ],
  }
}

/** The court above upholds what the first one decided. */
function upheld(source: RecordSource): Omit<Judgement, 'published'> {
  const { defendant, number, appeal, region } = disputeOf(source)
  const { outcome, text } = firstJudgement(source)
  return {
    kind: '判决书',
    outcome,
    awards: [],
    results: ['驳回上诉，维持原判。'],
    laws: '《中华人民共和国民事诉讼法》第一百七十七条第一款第一项',
    text: [
      `${opening(source)}组成合议庭，于${writtenDate(reheardOn(appeal!.date))}公开开庭进行了审理。本案现已审理终结。`,
      `上诉人${defendant.name}不服${courtsOf({ region }).first}${number}民事判决，请求撤销原判，改判驳回对方的诉讼请求。`,
      ...text.filter((paragraph) => paragraph.startsWith('事实和理由')),
      '二审中，双方当事人均未提交新证据。本院对一审查明的事实予以确认。',
      '本院认为，一审判决认定事实清楚，适用法律正确。上诉人的上诉理由不能成立，应予驳回。',
      `二审案件受理费由上诉人${defendant.name}负担。`,
      '本判决为终审判决。',
    ],
  }
}

/** What the court ruled before it judged. */
const rulings: { outcome: Outcome; result: string; laws: string; reason: string }[] = [
  {
    outcome: '无胜败诉',
    result: '冻结被告的银行存款，或查封、扣押其同等价值的其他财产',
    laws: '《中华人民共和国民事诉讼法》第一百零三条、第一百零五条',
    reason: '原告向本院申请财产保全，并已提供担保。本院经审查认为，原告的申请符合法律规定。',
  },
  {
    outcome: '无胜败诉',
    result: '驳回被告对本案管辖权提出的异议',
    laws: '《中华人民共和国民事诉讼法》第二十四条、第一百三十条第一款',
    reason: '被告在答辩期内对管辖权提出异议。本院经审查认为，合同履行地在本院辖区内，本院对本案有管辖权。',
  },
  {
    outcome: '另案处理',
    result: '将本案中的反诉部分移送有管辖权的人民法院处理',
    laws: '《中华人民共和国民事诉讼法》第三十七条',
    reason: '被告提出的反诉与本诉并非基于同一法律关系，不宜合并审理。',
  },
]

function ruling(source: RecordSource): Omit<Judgement, 'published'> {
  const { outcome, result, laws, reason } = new Random(`${numberOf(source)} ruling`).pick(rulings)
  return {
    kind: '裁定书',
    outcome,
    awards: [],
    results: [`${result}。`],
    laws,
    text: [`${opening(source)}进行审理。`, reason, `裁定如下：${result}。`, '本裁定立即开始执行。'],
  }
}

function firstJudgement(source: RecordSource): Omit<Judgement, 'published'> {
  const { amount, number } = disputeOf(source)
  return {
    ...(amount ? payment(source, amount) : withoutPayment(source)),
    ...writtenJudgements[number],
  }
}

const makers = { first: firstJudgement, appeal: upheld, before: ruling }

const made = new WeakMap<RecordSource, Judgement>()

/** Several fields of a record tell of one judgement. */
function judgementOf(source: RecordSource): Judgement {
  const known = made.get(source)
  if (known) return known
  const published = source.daysLater(24)
  const judgement = { published, ...makers[source.caseStage ?? 'first'](source) }
  made.set(source, judgement)
  return judgement
}

const programOf = (source: RecordSource) => (isAppeal(source) ? '二审' : '一审')
const headingOf = (source: RecordSource) =>
  `${titleOf(disputeOf(source))}${programOf(source)}民事${judgementOf(source).kind}`

/** Seen from the company or person that was searched. For some nobody can tell. */
function outcomeOf(source: RecordSource) {
  if (source.index % 17 === 11) return ''
  const { outcome } = judgementOf(source)
  return disputeOf(source).defendant === source.subject ? (mirrored[outcome] ?? outcome) : outcome
}

const fields: Fields = {
  title: headingOf,
  docId: ({ index }) => `judgement-${index}`,
  caseCode: numberOf,
  caseUniqueId: 'caseId',
  standPoint: roleOf,
  caseCause: (source) => disputeOf(source).cause,
  reason: (source) => disputeOf(source).cause,
  winLosse: outcomeOf,
  judgeDate: 'date',
  publishDate: (source) => judgementOf(source).published,
  court: courtOf,
  caseType: () => '民事案件',
  program: programOf,
  result: (source) => judgementOf(source).results.join(''),
}

function partyIn(role: string, party: Party): JudgementRole {
  const company = isCompany(party) ? party : undefined
  const random = new Random(`${party.name} in court`)
  const code = partyCode(party)
  const person = {
    gender: Number(code.at(-2)) % 2 ? '男' : '女',
    birthday: `${code.slice(6, 10)}年${random.int(1, 12)}月${random.int(1, 28)}日`,
    nation: '汉族',
  }
  return {
    roleName: role,
    entityName: party.name,
    entityNameMap: { type: party.isPerson ? 'content' : 'tag', content: party.name },
    ...(party.isPerson && person),
    socialCreditCode: company?.creditCode,
    address: company?.address,
  }
}

/** Most parties send a lawyer. */
function lawyerFor(party: Party): JudgementRole[] {
  const random = new Random(`${party.name} lawyer`)
  const firm = random.pick(['浙江澄砚律师事务所', '江苏汀岸律师事务所', '上海栎序律师事务所'])
  const lawyer: JudgementRole = {
    roleName: '委托诉讼代理人',
    entityName: inventPersonName(random),
    workUnit: firm,
    workUnitMap: { type: 'content', content: firm },
    jobTitle: '律师',
  }
  return random.chance(0.6) ? [lawyer] : []
}

function documentOf(source: RecordSource): JudgementDocument {
  const { plaintiff, defendant, cause, number } = disputeOf(source)
  const { published, kind, awards, results, laws, text } = judgementOf(source)
  const hasLawyers = !writtenJudgements[number]
  const linked = ({ name, isPerson }: Party) =>
    ({ type: isPerson ? 'content' : 'tag', content: name }) as const
  return {
    caseUniqueId: source.judicialCase?.id ?? noEntityId,
    baseInfo: {
      title: headingOf(source),
      caseCode: numberOf(source),
      caseCause: cause,
      standPoint: roleOf(source),
      winLosse: outcomeOf(source),
      judgeDate: source.date,
      publishDate: published,
      caseType: '民事案件',
      docType: kind,
      program: programOf(source),
      resultContentList: taggedFor(source, results.join('\n')),
      clauseContent: laws,
      contentList: taggedFor(source, text.join('\n')),
    },
    roleList: rolesOf(source).flatMap(([role, party]) => [
      partyIn(role, party),
      ...(hasLawyers ? lawyerFor(party) : []),
    ]),
    judgeResultList: awards.map(({ kind: priceType, amount }) => ({
      fromRole: defendant.name,
      fromRoleMap: linked(defendant),
      toRole: plaintiff.name,
      toRoleMap: linked(plaintiff),
      price: amount.toLocaleString('en-US'),
      priceUnit: '元',
      currency: '人民币',
      priceType,
    })),
    relationCaseList: [],
  }
}

export const judgements: Dimensions = {
  judgement: { fields, details: { document: documentOf } },
}
