import { mount } from '@vue/test-utils'
import { Swipe } from 'vant'
import { expect, test } from 'vitest'
import SwipeLoop from './swipe-loop.vue'

test('a swipe onto a page that is passed goes on, but passes one at most', async () => {
  const loop = mount(SwipeLoop, {
    props: {
      pages: ['甲', '乙', '丙', '丁'].map((name, key) => ({ key, name, isPassed: key === 1 || key === 2 })),
    },
    slots: { default: ({ index }: { index: number }) => `第${index}页` },
  })
  const swipeTo = (index: number) => loop.getComponent(Swipe).vm.$emit('change', index)
  swipeTo(1)
  expect(loop.emitted('update:modelValue')).toBeUndefined()
  swipeTo(2)
  await loop.vm.$nextTick()
  expect(loop.emitted('update:modelValue')).toEqual([[2]])
  // Pages are built when they are first shown.
  expect(loop.findAll('.page').map((page) => page.text())).toEqual(['第0页', '', '第2页', ''])
})
