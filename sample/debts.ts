import { enforcement, publicity } from './dimensions/enforcement'
import { RecordList, type Row } from './dimensions/record-list'
import { pageOf } from './paging'
import type { Party } from './world/entities'

/** Where enforced judgements are recorded, and what that says of them. */
const states = { zxz: '执行中', zb: '终结本次执行程序（终本）', ls: '终结执行' }

/** What the courts enforce or have enforced against somebody, newest first. */
const debtsOf = (subject: Party) =>
  Object.entries(states)
    .flatMap(([code, caseState]) =>
      new RecordList({ fields: { ...enforcement[code]!.fields, ...publicity } }, subject, code)
        .page()
        .map((row): Row => ({ ...row, caseState, finalDate: row.publishDate })),
    )
    .sort((one, other) => String(other.regDate).localeCompare(String(one.regDate)))

const sum = (debts: Row[]) => debts.reduce((total, { execMoney }) => total + Number(execMoney), 0)

/** A page of the search for debtors, with its numbers. */
export function searchDebts(subject: Party, page = 1, size = 20) {
  const debts = debtsOf(subject)
  const running = debts.filter(({ caseState }) => caseState === '执行中')
  const others = debts.filter((debt) => !running.includes(debt))
  const withStatus = (wanted: string) => debts.filter(({ status }) => status === wanted).length
  return {
    count: {
      bzxrCount: debts.length,
      zxzCount: running.length,
      zxzAmount: sum(running),
      noZxzCount: others.length,
      noZxzAmount: sum(others),
      sxzCount: withStatus('未下架'),
      oldSxCount: withStatus('已下架'),
    },
    list: [{ bzxrList: pageOf(debts, page, size) }],
  }
}
