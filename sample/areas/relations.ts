import { calls } from '../../src/api'
import type { GraphRequest } from '../../src/api/relations'
import { forUsers, handlers, refuse } from '../handlers'
import { holdingTree } from '../holding-tree'
import { unknownOrder } from '../orders'
import { createRelationOrder, relationReadiness } from '../relation-graph/relation-orders'
import { findCompany } from '../world/links'

export const relations = handlers(calls.relations, {
  queryGraphics({ entid, dataType, isExpand }) {
    const company = findCompany(entid)
    if (!company) return refuse('没有找到这家企业')
    return holdingTree(company, dataType as GraphRequest['dataType'], isExpand === '1')
  },
  createMutiNodes: forUsers(({ entNames }, { account }) => createRelationOrder(entNames, account)),
  relationData: forUsers(({ relationOrderNo }) => relationReadiness(relationOrderNo) ?? unknownOrder()),
})
