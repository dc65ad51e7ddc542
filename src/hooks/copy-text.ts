import { clipboardAccess } from '@/platform/clipboard-access'
import { promptUi } from '@/platform/prompt-ui'

/** Puts a text on the clipboard and says whether it got there. */
export const copyText = (text: string) =>
  clipboardAccess.copy(text).then(
    () => promptUi.toast({ title: '复制成功', icon: 'success' }),
    () => promptUi.toast('复制失败'),
  )
