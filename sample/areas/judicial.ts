import { calls } from '../../src/api'
import { recordsOf } from '../dimensions'
import { caseReply, dimensionOf } from '../dimensions/judicial-cases'
import { handlers, refuse } from '../handlers'
import { findOrder, unknownOrder } from '../orders'
import { findCase } from '../world/cases'

export const judicial = handlers(calls.judicial, {
  getSfajDetail({ vid, orderNo }) {
    const judicialCase = findCase(vid)
    const subject = findOrder(orderNo)?.subject ?? judicialCase?.defendant
    return judicialCase && subject ? caseReply(judicialCase, subject) : refuse('没有找到这个案件')
  },
  getSfajDataDim({ id, type, orderNo }) {
    const subject = findOrder(orderNo)?.subject
    const code = dimensionOf(type)
    if (!subject) return unknownOrder()
    return (code && recordsOf(subject, code).record(id)) || refuse('没有找到这条记录')
  },
})
