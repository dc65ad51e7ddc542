import { createApp, h, nextTick, shallowRef } from 'vue'
import { watchScreenWidth } from '@/platform/phone'
import '@/styles/base.css'
import RecordList from './record-list.vue'
import { records, type Punishment } from './records'

const rows = shallowRef<Punishment[]>([])
createApp(() => h(RecordList, { rows: rows.value })).mount('#app')
watchScreenWidth()

const nextFrame = () => new Promise<number>((done) => requestAnimationFrame(() => done(performance.now())))
const afterFrame = () => new Promise<number>((done) => setTimeout(() => done(performance.now())))

/** Shows a number of rows, with the user at the end of them. */
async function show(count: number) {
  rows.value = records(count)
  const area = document.querySelector('.area')!
  // Heights are guesses until the rows were near the screen.
  for (let top = -1; top !== area.scrollTop; ) {
    top = area.scrollTop
    await nextFrame()
    await afterFrame()
    area.scrollTop = area.scrollHeight
  }
}

/** Adds a page of ten rows, and answers for how many milliseconds that kept the page busy. */
async function addPage() {
  const added = records(rows.value.length + 10)
  const start = performance.now()
  rows.value = [...rows.value, ...added.slice(-10)]
  await nextTick()
  const drawn = performance.now()
  const frame = await nextFrame()
  return drawn - start + (await afterFrame()) - frame
}

Object.assign(window, { show, addPage, rows, records, nextTick })
