import { beforeEach, expect, test } from 'vitest'
import { localStore } from '@/platform/local-store'
import { readPageCounts, storePageCounts } from './page-counts'
import { readGivenNumbers, scanCounts } from './stored-counts'

beforeEach(() => localStore.clear())

test("a company's own numbers are never shown for another one", () => {
  storePageCounts('N1', { zxzCount: 3, dishonestyCount: 2, gqczCount: 1 })
  expect(scanCounts(readPageCounts('N1')!)).toMatchObject({
    bzxrzxzCount: 3,
    sxrsxzCount: 2,
    bzxrzbCount: 0,
    gqczCount: 1,
  })
  expect(readPageCounts('N2')).toBeUndefined()
  expect(readGivenNumbers()).toBeUndefined()
})

test('whoever opens the scan by its address gives it all its numbers', () => {
  const company = { name: '乙公司', entIdentityId: 7, type: 3 }
  localStore.set('sfMap', '{"bzxrzxzCount":{"badge":"3"},"sxrsxzCount":null}')
  localStore.set('jyxxMap', '不是记录')
  localStore.set('dataListMap', '{"judgement_execute":{"count":4}}')
  localStore.set('glfxList', [company])
  localStore.set('glfxCount', 12)
  expect(readGivenNumbers()).toMatchObject({
    counts: { bzxrzxzCount: 3, sxrsxzCount: 0, tdzrCount: 0, judgement_execute: 4 },
    related: [company],
    relatedCount: 12,
  })
})
