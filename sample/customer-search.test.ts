// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { conditions as formConditions } from '../src/pages/multiCndSearch/conditions'
import { findCustomers, type Description } from './customer-search'
import { countsOf } from './dimensions'
import { registrationRecord } from './dimensions/registration'
import { companies } from './world'
import { today } from './world/random'

// The sample ends on this day. By the real clock its companies would all be old one day.
vi.setSystemTime(today)
const yearsAgo = (years: number) => `${parseInt(today) - years}${today.slice(4)}`

type Shown = ReturnType<typeof registrationRecord> & ReturnType<typeof countsOf>
const pages = new Map(
  companies.map((company) => [company, { ...registrationRecord(company), ...countsOf(company) } as Shown]),
)
const capital = ({ regConcat }: Shown) => parseFloat(String(regConcat).replace(',', ''))

/** A condition, and how the page of a company shows that it is met. */
const conditions: [wanted: Description, isMet: (shown: Shown) => boolean][] = [
  [{ contact: 'has_lianxi_phone' }, ({ telList }) => telList!.some((phone) => phone.startsWith('1'))],
  [{ contact: 'has_lianxi_email' }, ({ emailList }) => emailList!.length > 0],
  [{ entname: '装备，机器人' }, ({ entName }) => /装备|机器人/.test(entName!)],
  [{ dom: '余杭' }, ({ dom }) => dom!.includes('余杭')],
  [{ opscope: '货物进出口' }, ({ opScope }) => opScope!.includes('货物进出口')],
  [{ nicid: 'C,51' }, ({ nicName }) => /^制造业|批发业/.test(nicName!)],
  [{ regionid: '330100,330206' }, ({ regionName }) => /杭州市|北仑区/.test(regionName!)],
  [{ regcap: '1000￥5000' }, (shown) => capital(shown) >= 1000 && capital(shown) <= 5000],
  [{ regcap: '￥300' }, (shown) => capital(shown) <= 300],
  [{ esdate: '3￥1' }, ({ esDate }) => esDate! >= yearsAgo(4) && esDate! <= yearsAgo(0)],
  [{ esdate: '2021-1-5￥2022-02-28' }, ({ esDate }) => esDate! >= '2021-01-05' && esDate! <= '2022-02-28'],
  [{ status: '22,3,7,2,21' }, ({ entStatus }) => /^(注销|吊销)$/.test(entStatus!)],
  [{ enttype: '9500,9999' }, ({ entType }) => entType === '个体工商户'],
  [{ orgtype: 'B31,B53' }, ({ entType }) => /律师|基金会/.test(entType!)],
  [{ ygrs: '100￥500' }, ({ so110 }) => Number(so110) >= 100 && Number(so110) <= 500],
  [{ has_tuiguang_website: '1' }, ({ website }) => Boolean(website)],
  [{ has_ip_patent: '1' }, ({ propertyPatentCount }) => Number(propertyPatentCount) > 0],
  [{ has_jobinfo: '0' }, ({ jobCount }) => !Number(jobCount)],
  [{ has_tuiguang_ios: '1' }, ({ propertyAppCount }) => Number(propertyAppCount) > 0],
]

test.each(conditions)('%o finds companies whose pages say so', (wanted, isMet) => {
  const found = findCustomers(wanted)
  expect(found.length).toBeGreaterThan(0)
  expect(found.length).toBeLessThan(companies.length)
  const wrong = found.filter((company) => !isMet(pages.get(company)!))
  expect(wrong.map(({ name }) => name)).toEqual([])
})

test('conditions add up, an answer and its opposite are everybody, and orders sort', () => {
  const inZhejiang = findCustomers({ regionid: '330000' })
  const both = findCustomers({ regionid: '330000', nicid: 'C' })
  expect(both.length).toBeLessThan(inZhejiang.length)
  expect(inZhejiang).toEqual(expect.arrayContaining(both))
  const answers = ['1', '0'].map((answer) => findCustomers({ has_icp: answer }).length)
  expect(answers[0]! + answers[1]!).toBe(companies.length)
  const dates = findCustomers({ sort_field: 'ESDATE:desc' }).map(({ founded }) => founded)
  expect(dates).toEqual([...dates].sort().reverse())
})

test('every choice of the form is known', () => {
  const ask = () =>
    formConditions.forEach((condition) => {
      if (condition.control === 'facets') return
      const values = 'options' in condition ? condition.options.map(({ value }) => value) : ['1']
      for (const value of values) findCustomers({ [condition.key]: value })
    })
  expect(ask).not.toThrow()
})
