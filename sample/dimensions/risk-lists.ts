import { placesInCase } from '../world/cases'
import { enforcement } from './enforcement'
import { executedPersons } from './executed-persons'
import type { Dimension, Dimensions, Fields } from './record-list'

const executed: Fields = {
  entityName: 'subject',
  caseCode: 'executionCase',
  execMoney: 'caseAmount',
  regDate: 'date',
  caseState: () => '执行中',
  status: ({ judicialCase, subject }) =>
    placesInCase(judicialCase!, subject, 'dishonesty').length ? '未下架' : '无失信',
  unexecMoney: 'unpaidAmount',
  finalDate: 'dateAfter',
  courtName: 'court',
  bzxrGistId: ({ index }) => `zxz-${index}`,
  sxrGistId: () => '',
  isRelateCourtDoc: ({ judicialCase }) => (judicialCase ? 1 : 0),
}

/** The records of a dimension in a group, with their number under a key of its own. */
const grouped = (code: string, dimension: Dimension | undefined, countKey: string): Dimension => ({
  ...dimension,
  countedAs: code,
  place: 'group',
  counts: (count) => ({ [countKey]: count }),
})

/** What the courts enforce against somebody, as the judicial pages ask for it. */
export const riskLists: Dimensions = {
  bzxrList: { countedAs: 'zxz', place: 'group', fields: executed },
  zxzList: grouped('zxz', executedPersons.zxz, 'bzxrzxzCount'),
  lsList: grouped('ls', executedPersons.ls, 'bzxrlsCount'),
  zbList: grouped('zb', enforcement.zb, 'bzxrzbCount'),
  zblsList: grouped('zbls', enforcement.zbls, 'bzxrzblsCount'),
  sxrsxzList: grouped('dishonesty', enforcement.dishonesty, 'sxrsxzCount'),
  sxrlsList: grouped('dishonestyHistory', enforcement.dishonestyHistory, 'sxrlsCount'),
  xzgxfxzList: grouped('xzgxfxz', enforcement.xzgxfxz, 'xzgxfxzCount'),
  xzgxflsList: grouped('xzgxfls', enforcement.xzgxfls, 'xzgxflsCount'),
}
