import { createApp, h, shallowReactive } from 'vue'
import { watchScreenWidth } from '@/platform/phone'
import '@/styles/base.css'
import RecordList from './record-list.vue'
import { nextPage, pageSize, type Punishment } from './records'

const pages = shallowReactive<Punishment[][]>([])
createApp(() => h(RecordList, { pages })).mount('#app')
watchScreenWidth()

const frame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))

async function goToEnd() {
  const area = document.querySelector('.area')!
  area.scrollTop = area.scrollHeight
  await frame()
}

async function addPage() {
  pages.push(nextPage(pages.length * pageSize))
  await frame()
}

async function dropPage() {
  pages.pop()
  await goToEnd()
}

/** Changes the number of pages as a user does, who reaches the end of the list again and again. */
async function growTo(count: number) {
  pages.splice(count)
  await goToEnd()
  while (pages.length < count) {
    await addPage()
    await goToEnd()
  }
}

Object.assign(window, { growTo, addPage, dropPage })
