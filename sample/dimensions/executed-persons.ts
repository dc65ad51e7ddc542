import type { Dimension, Dimensions } from './record-list'

const executions = (states: string[]): Dimension => ({
  fields: {
    caseCode: 'executionCase',
    caseUniqueId: 'caseId',
    entityName: 'subject',
    entid: 'subjectId',
    entityId: 'subjectCode',
    execMoney: 'caseAmount',
    courtName: 'court',
    regDate: 'enforcedOn',
    caseState: states,
    relateType: ['案件当事人', '被执行人'],
  },
})

export const executedPersons: Dimensions = {
  zxz: executions(['执行中']),
  ls: executions(['执行完毕', '终结执行']),
}
