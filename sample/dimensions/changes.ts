import { historyOf, type Item, type Registered } from '../world/history'
import type { Dimensions, Row } from './record-list'
import { inWan, scopeOf } from './registration'

/** How the registry writes down what a change is about. */
const texts: Record<Item, (company: Registered) => string> = {
  名称变更: ({ name }) => name,
  投资人变更: ({ holdings }) =>
    holdings.map(({ holder, share }) => `${holder.name}，出资比例${share}%`).join('；'),
  注册资本变更: ({ capital, currency }) => inWan(capital, currency),
  住所变更: ({ address }) => address,
  经营范围变更: ({ industry, sideline }) => scopeOf(industry, sideline),
  联络员备案: ({ contact }) => contact,
  高级职员变更: ({ staff }) => staff.map(({ person, title }) => `${person.name}，${title}`).join('\n'),
}

/** The lines of a text that another one hasn't: of the staff only who has changed is told. */
const without = (other: string, text: string) =>
  text
    .split('\n')
    .filter((line) => !other.split('\n').includes(line))
    .join('\n')

/** In lists what is new is marked. The registry doubles some brackets. */
const marked = (after: string, before: string) =>
  after.replace(/(?<=；|^(?=.*；))[^；，]+?(?=[；，]|（除|$)/g, (entry) =>
    before.includes(entry) ? entry : `<<font class='fc-text'>${entry}</font>`,
  )

/** What a company changed in its registration. */
export const registrationChanges: Dimensions = {
  companyIndustryCommerceChange: {
    forms: { basicInfo: { place: 'registration', rowsKey: 'bgxxList' } },
    countRows: (company) => historyOf(company).length,
    rows: (company) =>
      historyOf(company).map(({ date, item, before, after }, index): Row => {
        const [was, is] = [texts[item](before), texts[item](after)]
        const [altBe, altAf] = [without(is, was), marked(without(was, is), was)]
        const clean = index % 2 ? {} : { altBeClean: altBe, altAfClean: altAf }
        return { altItem: item, altItemCodeCn: item, altDate: date, altBe, altAf, ...clean }
      }),
  },
}
