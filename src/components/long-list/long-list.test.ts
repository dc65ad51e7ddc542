import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import LongList from './long-list.vue'

test('rows that follow, or change, leave the pages of the others as they are', async () => {
  const rows = Array.from({ length: 35 }, (_, id) => ({ id }))
  let drawn: number[] = []
  const list = mount(
    {
      components: { LongList },
      props: ['rows'],
      methods: { draw: (index: number) => void drawn.push(index) },
      template:
        '<long-list v-slot="{ row, index }" :rows="rows"><p>{{ draw(index) }}{{ row.id }}</p></long-list>',
    },
    { props: { rows: rows.slice(0, 20) } },
  )
  const placesFrom = (from: number, to?: number) => rows.slice(from, to).map(({ id }) => id)
  expect(drawn).toEqual(placesFrom(0, 20))

  drawn = []
  await list.setProps({ rows })
  expect(drawn).toEqual(placesFrom(20))

  drawn = []
  await list.setProps({ rows: rows.with(12, { id: 99 }) })
  expect(drawn).toEqual(placesFrom(10, 20))
  expect(list.findAll('p')[12]!.text()).toBe('99')
})
