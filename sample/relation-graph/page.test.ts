// @vitest-environment node
import { expect, test } from 'vitest'
import { example } from './example'
import { relationApp } from './page'
import { relationGraph, relationReadiness } from './relation-orders'

const textOf = async (sign = '') => {
  const query = new URLSearchParams({ relationOrderNo: example.orderNo, appSign: sign })
  return (await relationApp.request(`/web/relation/relationApp?${query}`)).text()
}

test('the page draws an order only for those who have its signature', async () => {
  relationReadiness(example.orderNo)
  const { relationUserSign } = relationReadiness(example.orderNo)!
  const page = await textOf(relationUserSign)
  expect(page).toContain('浙江潆砚工业互联网有限公司')
  expect(page).toContain('data-code="2"')
  for (const sign of ['', 'other']) expect(await textOf(sign)).toContain('data-code="3"')
  expect((await relationApp.request('/web/relation/modules/..%2Fpackage.js')).status).toBe(404)
})

test('of three companies every two have their own paths, none of them through the third', () => {
  const names = `${example.names},栎汀生物科技（苏州）有限公司`
  const { pairs, companies } = relationGraph(names)!
  expect(pairs.map(({ paths }) => paths.length > 0)).toEqual([true, true, true])
  for (const { to, paths } of pairs)
    for (const path of paths) {
      expect(path.at(-1)!.next).toBe(to)
      expect(path.slice(0, -1).filter(({ next }) => companies.includes(next as never))).toEqual([])
    }
})
