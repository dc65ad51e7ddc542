import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { shallowReactive } from 'vue'
import LongList from './long-list.vue'

test('a page that follows, or changes, leaves the others as they are', async () => {
  const pages = shallowReactive([['a', 'b', 'c'], ['d']])
  let drawn: string[] = []
  const list = mount({
    components: { LongList },
    setup: () => ({ pages, draw: (row: string, index: number) => void drawn.push(row + index) }),
    template: '<long-list v-slot="{ row, index }" :pages="pages"><p>{{ draw(row, index) }}</p></long-list>',
  })
  const drawnBy = async (change: () => void) => {
    drawn = []
    change()
    await list.vm.$nextTick()
    return drawn
  }
  expect(drawn).toEqual(['a0', 'b1', 'c2', 'd3'])
  expect(await drawnBy(() => pages.push(['e', 'f']))).toEqual(['e4', 'f5'])
  expect(await drawnBy(() => (pages[1] = ['g']))).toEqual(['g3'])
})
