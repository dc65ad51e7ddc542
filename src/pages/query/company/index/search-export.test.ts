import { afterEach, expect, test, vi } from 'vitest'
import { $api, knownToUser } from '@/common/request'
import { getExportConditionData, searchExport } from './search-export'

const sources = {
  region: [{ code: '33', name: '浙江省', children: [{ code: '3301', name: '杭州市' }] }],
  industry: [{ code: 'C', name: '制造业' }],
  entStatus: [{ code: '2', name: '注销' }],
}

test.each([
  ['', { entname: 'abc' }, ['地区:全部', '行业:全部', '企业状态:全部', '排序:默认排序']],
  ['{broken', { entname: 'abc' }, ['地区:全部', '行业:全部', '企业状态:全部', '排序:默认排序']],
  [
    '{"level1_area_code":"33","level2_area_code":"3301","level1_industry":"C","status":"2","sort_field":"esdate:asc"}',
    { level2_area_code: '3301', status: '2', entname: 'abc' },
    ['地区:杭州市', '行业:制造业', '企业状态:注销', '排序:成立日期从早到晚'],
  ],
])('the condition %s in words', (selectConditionData, condition, words) => {
  const data = getExportConditionData({ selectConditionData, lastInputName: 'abc' }, sources)
  expect(JSON.parse(data.selectConditionData)).toMatchObject(condition)
  const names = JSON.parse(data.selectConditionDataName) as object
  expect(Object.keys(names)).toEqual(['regionid', 'nicid', 'status', 'sort_field'])
  expect(Object.values(names)).toEqual(words)
})

const request = { selectConditionData: '', selectConditionDataName: '', sendEmail: 'a@example.com' }
afterEach(() => vi.restoreAllMocks())

test.each([
  ['accepted', request, { code: 20000, data: { state: 1 } }, undefined],
  ['used up', request, { code: 20000, data: { state: 0 } }, '今日导出次数已用完'],
  ['refused', request, { code: 500, msg: '维护中' }, '维护中'],
  ['without a text', request, { code: 500 }, '导出失败，请重试'],
  ['by a guest, who is at the login now', request, undefined, knownToUser],
  ['to no address', { ...request, sendEmail: 'a@example' }, undefined, '请输入正确的邮箱'],
])('an export %s', async (_, data, reply, problem) => {
  const send = vi.spyOn($api, 'searchExport').mockResolvedValue(reply as never)
  const result = await searchExport(data).catch((error: Error | string) =>
    error instanceof Error ? error.message : error,
  )
  expect(result).toBe(problem)
  expect(send).toHaveBeenCalledTimes(data === request ? 1 : 0)
})
