import type { JudgementDocument } from '../../src/api/judicial'
import { casesOf, findCase, placesInCase, titleOf, type JudicialCase } from '../world/cases'
import type { Party } from '../world/entities'
import { dayAfter } from '../world/random'
import { recordsOf } from '.'
import { courtsOf, inYuan, taggedText } from './disputes'
import type { Row } from './record-list'

/** The records of a kind that belong to one case. */
function recordsIn(judicialCase: JudicialCase, subject: Party, code: string) {
  const records = recordsOf(subject, code)
  return placesInCase(judicialCase, subject, code).map((index) => records.record(`${code}-${index}`)!)
}

const ruled = ({ filed }: JudicialCase) => dayAfter(filed, 318)

/** How the court began to enforce its judgement. */
const rulingRow = (judicialCase: JudicialCase): Row => ({
  id: `ruling-${judicialCase.id}`,
  title: `${titleOf(judicialCase)}首次执行执行裁定书`,
  caseCode: judicialCase.enforcementNumber,
  court: courtsOf(judicialCase).first,
  caseType: '执行案件',
  reason: judicialCase.cause,
  program: '首次执行',
  judgeDate: ruled(judicialCase),
  publishDate: dayAfter(ruled(judicialCase), 12),
})

/** The documents and hearings of the case that a court enforces under a number. */
export function relatedDocuments(subject: Party, enforcementNumber?: string): Row {
  const judicialCase = casesOf(subject).find((one) => one.enforcementNumber === enforcementNumber)
  if (!judicialCase) return {}
  const { plaintiff, defendant, cause } = judicialCase
  return {
    zxcdList: [rulingRow(judicialCase)],
    cpwsList: recordsIn(judicialCase, subject, 'judgement'),
    ktggList: recordsIn(judicialCase, subject, 'courtNotice').map((row) => ({
      title: `${titleOf(judicialCase)}开庭公告`,
      caseCode: row.caseCode,
      openDate: row.openTime,
      reason: cause,
      accuser: plaintiff.name,
      defendant: defendant.name,
      content: (row.contentList as { content: string }[]).map(({ content }) => content).join(''),
    })),
  }
}

function rulingDocument(judicialCase: JudicialCase): JudgementDocument {
  const { id, plaintiff, defendant, number, amount = 0 } = judicialCase
  const row = rulingRow(judicialCase) as Record<string, string>
  const parties = [plaintiff, defendant]
  const result = `查封、冻结、扣划被执行人${defendant.name}价值${inYuan(amount)}的财产。`
  return {
    caseUniqueId: id,
    baseInfo: {
      title: row.title,
      caseCode: row.caseCode,
      caseCause: row.reason,
      winLosse: '无胜败诉',
      judgeDate: row.judgeDate,
      publishDate: row.publishDate,
      caseType: row.caseType,
      docType: '裁定书',
      program: row.program,
      resultContentList: taggedText(result, parties),
      clauseContent: '《中华人民共和国民事诉讼法》第二百五十三条、第二百五十五条',
      contentList: taggedText(
        [
          `申请执行人${plaintiff.name}依据已经发生法律效力的${number}民事判决书，向本院申请强制执行。`,
          `本院向被执行人${defendant.name}发出执行通知书，责令其履行判决确定的义务，但被执行人至今未履行。`,
          `裁定如下：${result}`,
          '本裁定立即执行。',
        ].join('\n'),
        parties,
      ),
    },
    roleList: [
      { roleName: '申请执行人', entityName: plaintiff.name },
      { roleName: '被执行人', entityName: defendant.name },
    ],
  }
}

/** A judgement of the company, or the ruling that enforces one. */
export function findDocument(subject: Party, id: string) {
  const judgement = recordsOf(subject, 'judgement').record(id)?.document
  if (judgement) return judgement as JudgementDocument
  const judicialCase = findCase(id.replace('ruling-', ''))
  return judicialCase && rulingDocument(judicialCase)
}
