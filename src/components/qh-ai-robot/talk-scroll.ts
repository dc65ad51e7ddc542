import { nextTick, type Ref } from 'vue'

const nearEnd = 40

/** Keeps the newest line of a talk in sight, unless the user looks at earlier text while an answer grows. */
export function useTalkScroll(talk: Readonly<Ref<HTMLElement | null>>, isGrowing: () => boolean) {
  let isReading = false
  let isTouched = false

  function onWheel() {
    isReading = isGrowing()
  }
  function onScroll() {
    const { scrollTop, scrollHeight, clientHeight } = talk.value!
    if (!isTouched && scrollHeight - scrollTop - clientHeight < nearEnd) isReading = false
  }
  function onTouch(event: TouchEvent) {
    isTouched = event.touches.length > 0
    if (isTouched) onWheel()
    else onScroll()
  }

  async function showEnd() {
    await nextTick()
    if (!isReading) talk.value?.scrollTo({ top: talk.value.scrollHeight })
  }

  /** What is about to be drawn above the text in sight doesn't move it, nor does a keyboard cover its last line. */
  async function keepPlace() {
    if (!talk.value) return
    const below = ({ scrollHeight, scrollTop, clientHeight }: HTMLElement) =>
      scrollHeight - scrollTop - clientHeight
    const before = below(talk.value)
    await nextTick()
    talk.value?.scrollBy({ top: below(talk.value) - before })
  }

  return { onWheel, onScroll, onTouch, showEnd, keepPlace, stopReading: () => void (isReading = false) }
}
