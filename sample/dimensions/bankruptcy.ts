import { caseNumber } from '../world/cases'
import { lastDayOf, type Party } from '../world/entities'
import type { RecordSource } from '../world/makers'
import { dayAfter, Random, today } from '../world/random'
import { courtsOf } from './disputes'
import { RecordList, type Dimensions, type Row } from './record-list'

const administrators = [
  '浙江澄砚律师事务所',
  '杭州栎汀会计师事务所（普通合伙）',
  '江苏汀岸清算事务所有限公司',
]

/** Who asks the court for it: a creditor, or for every fourth company nobody says who. */
const creditors = ['杭州汀岚物资有限公司', '苏州栎川机电有限公司', '上海栎序建材有限公司', '']
const applicantOf = ({ index, subject }: RecordSource) => creditors[(index + subject.name.length) % 4]!

const courtOf = ({ home }: RecordSource) => courtsOf({ region: home }).second

/** The document's address says what it is about. */
function noticeOf(source: RecordSource) {
  const { subject, date, random } = source
  const about = new URLSearchParams({
    kind: 'bankruptcy',
    company: subject.name,
    court: courtOf(source),
    date,
  })
  return `https://court.example.com/notice/${random.digits(8)}.pdf?${about}`
}

export const bankruptcies: Dimensions = {
  bankruptcyOpenCase: {
    fields: {
      caseCode: ({ date, home, random }) => caseNumber(date, home, '破', random),
      applicantList: (source) => (applicantOf(source) ? [{ entityName: applicantOf(source) }] : '-'),
      respondentList: ({ subject }) => [{ entityName: subject.name }],
      court: courtOf,
      publicationDate: 'date',
      managerOrg: administrators,
      managerInCharge: 'person',
      caseType: ({ subject }) => (lastDayOf(subject) < today ? '破产清算' : '破产重整'),
      pdfUrl: (source) => (source.index % 3 === 1 ? '' : noticeOf(source)),
    },
    // The whole record names the sides as plain texts.
    details: {
      applicant: applicantOf,
      respondent: 'subject',
    },
  },
}

const openCasesOf = (subject: Party) =>
  new RecordList(bankruptcies.bankruptcyOpenCase!, subject, 'bankruptcyOpenCase')

/** The documents of a case by kind, each with the days after the case was published. */
const documentKinds = {
  裁定文书: { titles: ['受理破产申请裁定书', '指定管理人决定书'], days: 3 },
  公开公告: { titles: ['债权申报公告', '第一次债权人会议公告', '资产拍卖公告'], days: 20 },
  其他文书: { titles: [] as string[], days: 0 },
}
const isKind = (kind: string): kind is keyof typeof documentKinds => kind in documentKinds

/** The kinds of documents of a company's case. Each is named after the case. */
export function documentGroups(subject: Party, id: string, name = id) {
  const record = openCasesOf(subject).record(id)
  if (!record) return undefined
  return Object.entries(documentKinds).map(([docType, { titles, days }]) => ({
    docType,
    pcczRcdItemList: titles.map((title, index) => ({
      id: `${name}-${index}`,
      docType,
      title: `${subject.name}${title}`,
      publishOrg: index ? record.managerOrg : record.court,
      publishDate: dayAfter(String(record.publicationDate), days * (index + 1)),
    })),
  }))
}

/** What a court tells everybody to whom the company owes anything. */
export const toCreditors = [
  '债权人应当自公告之日起三十日内，向管理人书面申报债权，说明债权数额、有无财产担保以及是否属于连带债权，并提供相关证据材料。',
  '未在上述期限内申报债权的，可以在破产财产最后分配前补充申报，但对此前已进行的分配无权要求补充分配。',
  '债务人或者财产持有人应当向管理人清偿债务或者交付财产。',
  '第一次债权人会议以网络方式召开，依法申报债权的债权人有权参加。',
]

/** The text of one of them. */
export function documentText(subject: Party, id: string, docType: string): Row | undefined {
  const kind = isKind(docType) ? documentKinds[docType] : undefined
  const [, caseId, place] = /^(.+)-(\d+)$/.exec(id) ?? []
  const title = kind?.titles[Number(place)]
  const record = openCasesOf(subject).record(caseId ?? '')
  if (!title || !record) return undefined
  const random = new Random(`${subject.name} ${id}`)
  const body = [
    `${String(record.court)}\n${title}<>\n`,
    `${String(record.caseCode)}\n`,
    `本院于${String(record.publicationDate)}受理${subject.name}${String(record.caseType)}一案，并指定${String(record.managerOrg)}担任管理人。`,
    ...random.take(toCreditors, 3),
    '特此公告。',
  ]
  return { docType, content: body.join('\n    ') }
}
