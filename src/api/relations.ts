import { cacheable, get, postForm, type Fields } from './call'

export const relations = {
  queryGraphics: postForm<Fields>('graphics/query'),
  relationData: cacheable(get<Fields>('/query/relation/relationData')),
  createMutiNodes: get<Fields>('/query/relation/createMutiNodes'),
  relationDataState: get<Fields>('/query/relation/relationDataState'),
  relationExist: get<Fields>('/query/relation/exist'),
  relationCreate: get<Fields>('/query/relation/create'),
}
