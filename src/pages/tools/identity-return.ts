import { onUnmounted } from 'vue'
import { failureText } from '@/common/failure'
import { $api } from '@/common/request'
import { logFailure } from '@/common/log'
import { whileHere } from '@/hooks/util'
import { localStore } from '@/platform/local-store'
import { onPageShow } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

interface CheckResult {
  subCode?: string
  extInfo?: { certifyId?: string }
}

/** The outside check may also have run in a tab of its own: its result waits here for the app. */
const responseKey = 'identity_response'

export const leaveIdentityResponse = (response: string) => localStore.set(responseKey, response)

/** What an earlier check left says nothing about the one that begins. */
export const forgetIdentityResponse = () => localStore.remove(responseKey)

/** Goes on with the result once the other tab has left it, or when the user comes back from there. */
export function useIdentityResponse() {
  const finish = () => {
    const response = localStore.get(responseKey)
    forgetIdentityResponse()
    if (response) void finishIdentityCheck(response)
  }
  onPageShow(finish)
  onUnmounted(localStore.onOtherChange(responseKey, finish))
}

const cancelled = 'Z5055'
const successDelay = 1000
const failureDelay = 3000

function read(response: string): CheckResult | undefined {
  try {
    return (JSON.parse(response) as CheckResult | null) ?? undefined
  } catch {
    return undefined
  }
}

/** The outside face check came back: the backend says how it ended. */
export async function finishIdentityCheck(response: string) {
  const result = read(response)
  if (!result) return
  if (result.subCode === cancelled) {
    pageStack.back()
    return
  }
  const isHere = whileHere()
  /** Lets the user read why and try again. */
  function tellAndGoBack(reason = '') {
    promptUi.toast({ title: reason || '认证失败', duration: failureDelay })
    setTimeout(() => isHere() && pageStack.back(), failureDelay)
  }
  try {
    const reply = await $api.queryOrder({
      orderNo: localStore.get('risk_orderNo'),
      certifyId: result.extInfo?.certifyId ?? '',
      platform: 'h5',
    })
    if (!reply) return
    if (reply.data?.success === true) {
      promptUi.toast({ title: '验证成功', icon: 'success' })
      setTimeout(() => pageStack.relaunch('/pages/index/index'), successDelay)
      return
    }
    tellAndGoBack(reply.data?.errMsg)
  } catch (error) {
    logFailure('身份验证结果', error)
    tellAndGoBack(failureText(error))
  }
}
