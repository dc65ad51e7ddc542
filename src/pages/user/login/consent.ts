import { ref, useTemplateRef, watch } from 'vue'
import type ComProtocol from '@/components/com-protocol/com-protocol.vue'

/** The user's consent to the agreements. The page places the `protocol` that asks for it. */
export function useConsent(countTap: (button: string) => void) {
  const agree = ref(false)
  watch(agree, (isAgreed) => isAgreed && countTap('勾选同意协议'))

  const protocol = useTemplateRef<InstanceType<typeof ComProtocol>>('protocol')
  let pendingAction: (() => unknown) | undefined

  /** Runs an action with consent, which is asked for when it is missing. */
  function checkProtocol(action: () => unknown) {
    if (agree.value) {
      action()
      return
    }
    pendingAction = action
    protocol.value?.showModal()
  }
  function onConsent() {
    pendingAction?.()
    pendingAction = undefined
    countTap('同意协议弹窗-确认')
  }
  const onRefusal = () => void (pendingAction = undefined)

  return { agree, checkProtocol, onConsent, onRefusal }
}
