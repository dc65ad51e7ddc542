import { expect, test } from 'vitest'
import { centreRow } from './centre-row'

const sized = (element: HTMLElement, sizes: object) => {
  for (const [name, value] of Object.entries(sizes)) Object.defineProperty(element, name, { value })
  return element
}

test.each([
  ['has more rows than fit', 800, 250],
  ['only scrolls to its side', 300, 0],
])('a box that %s', (_, scrollHeight, top) => {
  const list = document.createElement('ul')
  const row = sized(list.appendChild(document.createElement('li')), { offsetTop: 380, offsetHeight: 40 })
  const box = sized(document.createElement('div'), { scrollHeight, clientHeight: 300 })
  box.append(list)
  centreRow(list, [...list.children].indexOf(row))
  expect(box.scrollTop).toBe(top)
})
