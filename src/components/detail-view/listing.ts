import type { Card, Mark, Row } from './fields'

type IsOut = (row: Row) => boolean

const isOut: IsOut = ({ isOutState }) => isOutState === true

const markBy =
  (isOut: IsOut) =>
  (row: Row): Mark =>
    isOut(row) ? { text: '移出', tone: 'green' } : { text: '列入', tone: 'red' }

/** A company on one of the regulator's lists: when and why it was put there, and taken off. */
export const listing = (list: string): Card => ({
  layout: 'cells',
  mark: markBy(isOut),
  lines: [
    { label: '移出日期', value: 'outDate', when: isOut },
    { label: '作出决定机关(移出)', value: 'outRegOrg', when: isOut },
    { label: `移出${list}原因`, value: 'outReason', when: isOut },
    { label: '列入日期', value: 'inDate' },
    { label: '作出决定机关(列入)', value: 'inRegOrg' },
    { label: `列入${list}原因`, value: 'inReason' },
  ],
})

/** The same as the dimension lists show it. The authorities stand in fields of different names. */
export const listingFirst = (authority: { in: string; out: string }, isOut: IsOut): Card => ({
  layout: 'cells',
  mark: markBy(isOut),
  lines: [
    { label: '列入日期', value: 'inDate' },
    { label: '列入作出决定机关', value: authority.in },
    { label: '列入原因', value: 'inReason' },
    { label: '移出日期', value: 'outDate', when: isOut },
    { label: '移出作出决定机关', value: authority.out, when: isOut },
    { label: '移出原因', value: 'outReason', when: isOut },
  ],
})
