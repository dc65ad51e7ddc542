import { expect, test } from 'vitest'
import type { FoundRisk } from '@/api/risk-scan'
import { cardOf, formatHighlight, riskKinds } from './risk-kinds'

const row = (fields: object) => ({ risk_type: 'judgement', data_id: '1', ...fields }) as FoundRisk

test.each([
  ['the marked text', { title: '珩渡', highlight: { title: '<em>珩</em>渡' } }, '<em>珩</em>渡'],
  ['the plain one without marks', { title: '珩渡', highlight: { title: '' } }, '珩渡'],
  ['nothing', { title: null, highlight: { title: '<em>珩</em>渡' } }, ''],
  [
    'a narrow year inside marks',
    { title: '（2024）浙', highlight: { title: '<em>（2024）浙</em>' } },
    '<em>(2024)浙</em>',
  ],
  ['a case number with a narrow year', { title: '（2024）浙01民终（2）号' }, '(2024)浙01民终（2）号'],
  [
    'a list with marks in their places',
    { title: ['甲', '乙', '丙'], highlight: { title: ['<em>甲</em>', '<em>丙</em>'], title_index: [0, 2] } },
    ['<em>甲</em>', '乙', '<em>丙</em>'],
  ],
  [
    'a list whose marks came without places',
    { title: ['甲'], highlight: { title: ['<em>甲</em>'] } },
    ['甲'],
  ],
])('a field shows %s', (_, fields, shown) => expect(formatHighlight('title', row(fields))).toEqual(shown))

test('the parties of a judgement, and of nothing else, stand under their roles', () => {
  const parties = {
    related_entity: ['甲', '乙', '丙'],
    related_entity_role: ['原告', '被告', '原告', '第三人'],
  }
  expect(cardOf(row(parties))!.lines.slice(0, 4)).toMatchObject([
    { label: '原告', content: ['甲', '丙'] },
    { label: '被告', content: ['乙'] },
    { label: '第三人', content: ['-'] },
    { label: '案号' },
  ])
  const hearing = cardOf(row({ risk_type: 'court_notice', applicant: ['丁'], ...parties }))!
  expect(hearing.lines[0]).toMatchObject({ label: '原告', content: ['丁'] })
})

test('a penalty that is only numbered says so', () => {
  const titleOf = (risk_doc_code: unknown, risk_type = 'admin_punishment') =>
    cardOf(row({ risk_type, risk_doc_code }))!.title
  expect(titleOf(123)).toBe('第123号')
  expect(titleOf('余市监处罚〔2025〕316号')).toBe('余市监处罚〔2025〕316号')
  expect(titleOf(123, 'court')).toBe('123')
})

test('a kind that the app does not know has no card', () => {
  expect(Object.keys(riskKinds)).toHaveLength(17)
  expect(cardOf(row({ risk_type: 'unheard_of' }))).toBeUndefined()
})
