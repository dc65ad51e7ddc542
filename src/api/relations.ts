import type { OrderReadiness } from './company'
import { cacheable, get, postForm, type Fields } from './call'

/** A company or person in a tree of holdings, with what lies below it as far as it was asked for. */
export interface GraphNode {
  entid: string
  /** Missing when nothing can lie below. */
  relationEntid?: string
  entname: string
  /** "1" a person, "2" a company. */
  invType: string
  /** Per cent with "%"; "-" or empty when unknown. */
  fundedRatio?: string
  subConAm?: string
  entStatus?: string
  /** Colour of the status: green, orange, red or gray, in any case. */
  riskLevel?: string
  isLeaf?: boolean
  children?: GraphNode[] | null
}

export interface GraphRequest {
  entid: string
  /** Upwards to the holders or downwards to what is held. */
  dataType: 'shareHolder' | 'entInvest'
  /** 1 asks for the levels below too. */
  isExpand: 0 | 1
}

interface RelationReply extends OrderReadiness {
  /** Lets the graph's web page read the order. */
  relationUserSign?: string
}

export const relations = {
  queryGraphics: postForm<GraphRequest, GraphNode | null>('graphics/query'),
  relationData: cacheable(
    get<{ relationOrderNo: string; relationType: string; asynch: 1 }, RelationReply>(
      '/query/relation/relationData',
    ),
  ),
  createMutiNodes: get<{ entNames: string }, { state: number | string; orderNo?: string }>(
    '/query/relation/createMutiNodes',
  ),
  relationDataState: get<Fields>('/query/relation/relationDataState'),
  relationExist: get<Fields>('/query/relation/exist'),
  relationCreate: get<Fields>('/query/relation/create'),
}
