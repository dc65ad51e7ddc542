import { calls } from '../../src/api'
import { recordsOf } from '../dimensions'
import { documentGroups, documentText } from '../dimensions/bankruptcy'
import { caseReply } from '../dimensions/judicial-cases'
import { findDocument, relatedDocuments } from '../dimensions/related-documents'
import { ownerOf, searchDocuments } from '../found-records'
import { handlers, refuse } from '../handlers'
import { findOrder, readinessOf, unknownOrder } from '../orders'
import { pageOf } from '../paging'
import { findCase } from '../world/cases'

export const judicial = handlers(calls.judicial, {
  getSfajDetail({ vid, orderNo }) {
    const judicialCase = findCase(vid)
    const subject = findOrder(orderNo)?.subject ?? judicialCase?.defendant
    return judicialCase && subject ? caseReply(judicialCase, subject) : refuse('没有找到这个案件')
  },
  getSfajDataDim({ id, orderNo }) {
    const { subject, id: ownId } = ownerOf(id, orderNo)
    if (!subject) return unknownOrder()
    // A record's id begins with the code of its dimension.
    const record = recordsOf(subject, ownId.split('-')[0]!).record(ownId)
    return record ? { ...record, id } : refuse('没有找到这条记录')
  },
  searchCpwsPage({ orderNo, page, size }, { account }) {
    const order = findOrder(orderNo)
    if (!order) return unknownOrder()
    const readiness = readinessOf(order, account)
    const found = searchDocuments(order.name)
    // A case number is nobody's name and yet has documents.
    const isReady = readiness.state === 2 || (readiness.state === 3 && found.length > 0)
    if (!isReady) return readiness
    const apiData = { count: { cpwsCount: found.length }, list: [{ cpwsList: pageOf(found, page, size) }] }
    return { state: 2, apiState: 2, apiData }
  },
  searchCpwsDetail({ docId, orderNo }) {
    const { subject, id } = ownerOf(docId, orderNo)
    if (!subject) return unknownOrder()
    const apiData = findDocument(subject, id)
    return apiData ? { apiData } : refuse('没有找到这份文书')
  },
  searchRelateCourtDoc({ caseCode, orderNo }) {
    const subject = findOrder(orderNo)?.subject
    return subject ? { apiData: relatedDocuments(subject, caseCode) } : unknownOrder()
  },
  searchRelateCourtDocPccz({ id = '', docType, queryType, orderNo }) {
    const { subject, id: ownId } = ownerOf(id, orderNo!)
    if (!subject) return unknownOrder()
    const apiData =
      queryType === '2' ? documentText(subject, ownId, docType!) : documentGroups(subject, ownId, id)
    return apiData ? { apiData } : refuse('没有找到这个案件的文书')
  },
})
