import { expect, test } from 'vitest'
import type { DictTreeNode } from '@/api/customers'
import { ChoiceTree } from './choice-tree'

/** "A(A1(A11 A12) A2(A21 A22)) B(B1 B2)" */
function plant(text: string): DictTreeNode[] {
  const roots: DictTreeNode[] = []
  const open = [roots]
  for (const [sign] of text.matchAll(/\w+|[()]/g))
    if (sign === '(') open.push((open.at(-1)!.at(-1)!.children = []))
    else if (sign === ')') open.pop()
    else open.at(-1)!.push({ code: sign, name: `名${sign}` })
  return roots
}

const tree = new ChoiceTree(plant('A(A1(A11 A12) A2(A21 A22)) B(B1 B2) C(C1(C11(C111)))'))
const node = (code: string) => tree.pathOf(code).at(-1)!

test.each([
  ['a leaf', [], 'A11', 'A11'],
  ['the last leaf of a branch stands for the branch', ['A11'], 'A12', 'A1'],
  ['and so on to the top', ['A1', 'A21'], 'A22', 'A'],
  ['a branch takes in what was chosen of it', ['A11', 'A21', 'B1'], 'A', 'A B1'],
  ['choices keep the order of the tree', ['B'], 'A1', 'A1 B'],
])('ticks %s', (_, choice, code, next) => {
  expect(tree.tick(choice, node(code))).toEqual(next.split(' '))
})

test.each([
  ['a leaf below a chosen root leaves everything beside it', ['A', 'B'], 'A11', 'A12 A2 B'],
  ['a branch', ['A1', 'A21'], 'A1', 'A21'],
  ['a root', ['A'], 'A', ''],
])('unticks %s', (_, choice, code, next) => {
  expect(tree.untick(choice, node(code)).join(' ')).toBe(next)
})

test('a choice is told by its leaves and found again from them', () => {
  const choice = ['A1', 'A21', 'B']
  const paths = tree.collectPaths(choice)
  expect(paths.map((path) => path.join('/'))).toEqual(['A/A1/A11', 'A/A1/A12', 'A/A2/A21', 'B/B1', 'B/B2'])
  expect(tree.joined(paths.map((path) => path.at(-1)!))).toEqual(choice)
  expect(tree.namesOf(choice)).toBe('名A:名A1,名A2:名A21,名B')
  const { partly, isWhole } = tree.marksOf(choice)
  expect([...partly]).toEqual(['A', 'A2'])
  expect(['A', 'A11', 'A22', 'B2'].map((code) => isWhole(node(code)))).toEqual([false, true, false, true])
})

test('levels below the third stay whole, and unknown codes are kept', () => {
  expect(tree.collectPaths(['C'])).toEqual([['C', 'C1', 'C11']])
  expect(tree.joined(['X9', 'A11'])).toEqual(['A11', 'X9'])
  expect(tree.collectPaths(['X9'])).toEqual([['X9']])
})
