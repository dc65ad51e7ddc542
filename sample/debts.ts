import { recordsOf } from './dimensions'
import type { Row } from './dimensions/record-list'
import { pageOf } from './paging'
import { traceOf } from './world/cases'
import type { Party } from './world/entities'

/** Where enforced judgements are recorded, and what each place says of the case. */
const places: Record<string, { caseState?: string; status?: string }> = {
  zxz: { caseState: '执行中' },
  zb: { caseState: '终结本次执行程序（终本）' },
  ls: { caseState: '终结执行' },
  dishonesty: { status: '未下架' },
  dishonestyHistory: { status: '已下架' },
}

interface Debt extends Row {
  caseState: string
  status: string
  execMoney?: unknown
}

/** What the courts enforce or have enforced against somebody: a row for each case. */
function debtsOf(subject: Party) {
  const debts = new Map<string, Debt>()
  for (const [code, place] of Object.entries(places)) {
    const records = recordsOf(subject, code)
    for (const [index, row] of records.page().entries()) {
      const { id, amount } = traceOf(subject, code, index)!.judicialCase
      const known = debts.get(id)
      debts.set(id, {
        entityName: subject.name,
        caseCode: row.caseCode,
        courtName: row.courtName,
        regDate: row.regDate,
        isRelateCourtDoc: 1,
        bzxrGistId: row.id,
        sxrGistId: '',
        ...known,
        execMoney: known?.execMoney ?? row.execMoney ?? amount,
        unexecMoney: known?.unexecMoney ?? row.unexecMoney,
        finalDate: code === 'zb' ? row.publishDate : known?.finalDate,
        caseState: known?.caseState ?? place.caseState ?? '执行中',
        status: place.status ?? known?.status ?? '无失信',
      })
    }
  }
  return [...debts.values()].sort((one, other) => String(other.regDate).localeCompare(String(one.regDate)))
}

const sum = (debts: Debt[]) => debts.reduce((total, { execMoney }) => total + Number(execMoney ?? 0), 0)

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
