import { appendQueryStr } from '@/hooks/util'
import { pageStack, type PageUrl } from '@/platform/page-stack'
import type { Context, Row, Target } from './fields'

/** The records of some dimensions have a page of their own, which takes the record from its address. */
export const ownPage =
  (path: PageUrl, title: string) =>
  (row: Row, { entName = '' }: Context): Target => ({
    to: 'action',
    run: () => pageStack.push(appendQueryStr(path, { entName, title, item: row })),
  })
