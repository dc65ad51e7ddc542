import { createApp, h, shallowRef } from 'vue'
import { watchScreenWidth } from '@/platform/phone'
import '@/styles/base.css'
import RecordList from './record-list.vue'
import { nextPage, pageSize, type Punishment } from './records'

const rows = shallowRef<Punishment[]>([])
createApp(() => h(RecordList, { rows: rows.value })).mount('#app')
watchScreenWidth()

const frame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))

async function goToEnd() {
  const area = document.querySelector('.area')!
  area.scrollTop = area.scrollHeight
  await frame()
}

async function addPage() {
  rows.value = [...rows.value, ...nextPage(rows.value.length)]
  await frame()
}

async function dropPage() {
  rows.value = rows.value.slice(0, -pageSize)
  await goToEnd()
}

/** Changes the number of pages as a user does, who reaches the end of the list again and again. */
async function growTo(pages: number) {
  rows.value = rows.value.slice(0, pages * pageSize)
  await goToEnd()
  while (rows.value.length < pages * pageSize) {
    await addPage()
    await goToEnd()
  }
}

Object.assign(window, { growTo, addPage, dropPage })
