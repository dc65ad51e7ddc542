import { onBeforeUnmount } from 'vue'
import { softKeyboard } from '@/platform/soft-keyboard'

/** Listeners for a field that loses the focus when the phone's keyboard is closed. */
export function useKeyboardFocus() {
  let forget = () => {}
  onBeforeUnmount(() => forget())
  return {
    focus: () => (forget = softKeyboard.onHeight((height) => height || softKeyboard.hide())),
    blur: () => forget(),
  }
}
