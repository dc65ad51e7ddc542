import { reactive, ref } from 'vue'
import type { FaceCheckOrder } from '@/api/account'
import { tellFailure } from '@/common/failure'
import { isComplete } from '@/common/form-check'
import { underIndicator } from '@/common/loading'
import { $api } from '@/common/request'
import { buttonStatEvent } from '@/common/statistics'
import { oneAtATime } from '@/common/timing'
import { isWebAddress } from '@/common/web-address'
import { config } from '@/config'
import { logout } from '@/hooks/auth'
import { getAndroidPermissionList, offerCameraSettings } from '@/hooks/permissions'
import { appendQueryStr, whileHere } from '@/hooks/util'
import { forgetIdentityResponse } from '@/pages/tools/identity-return'
import { deviceInfo, osName } from '@/platform/device-probe'
import { localStore } from '@/platform/local-store'
import { pageStack } from '@/platform/page-stack'
import { permissionAccess } from '@/platform/permission-access'
import { promptUi } from '@/platform/prompt-ui'
import { hostBridge } from '@/platform/web-view-bridge'

/** Where the outside face check returns to: the page itself. */
const returnUrl = `${config.urlMobile}/pages/risk/warning/writeCode`

/** Whether the face check may use the camera; the user reads why not. */
const cameraChecks = {
  async ios() {
    if ((await permissionAccess.status('camera')) === 'denied') {
      await offerCameraSettings('人脸识别')
      return false
    }
    // An undecided camera is opened once, so that the system's question comes before the check.
    await permissionAccess.use('camera')
    return true
  },
  async android() {
    const { denied, deniedForGood } = await permissionAccess.requestAndroid(
      getAndroidPermissionList('camera'),
    )
    if (deniedForGood.length) promptUi.toast('您拒绝授权相机功能，请到设置中开启后再次进行认证。')
    else if (denied.length) promptUi.toast('您未授权相机功能，请授权后再次进行认证。')
    else return true
    return false
  },
}

export function useIdentityForm() {
  const form = reactive({ name: '', idCard: '' })
  /** Today's checks are used up. */
  const isMax = ref(false)

  async function orderFaceCheck() {
    const metaInfo = JSON.stringify({ os: osName(), ...deviceInfo() })
    const order = { ...form, returnUrl, platform: 'h5' as const, metaInfo }
    try {
      return (await underIndicator(() => $api.createOrder(order), ''))?.data
    } catch (error) {
      tellFailure(error)
      return undefined
    }
  }

  async function startCheck({ success, certifyUrl = '', errCode, errMsg }: FaceCheckOrder) {
    const isHere = whileHere()
    if (success && isWebAddress(certifyUrl)) {
      if ((await cameraChecks[osName()]()) && isHere())
        pageStack.push(appendQueryStr('/pages/tools/webview', { url: certifyUrl, isFaceCheck: true }))
    } else if (errCode === 'max_retry_times') isMax.value = true
    else promptUi.toast(errMsg || '认证失败')
  }

  /** Each order is one of the day's few checks. */
  const submit = oneAtATime(async () => {
    const isFine = isComplete([
      [form.name, '请输入真实姓名'],
      [form.idCard, '请输入身份证号'],
    ])
    const isHere = whileHere()
    const order = isFine && (await orderFaceCheck())
    if (!order || !isHere()) return
    forgetIdentityResponse()
    // In a browser no app around this page keeps it.
    localStore.set('risk_orderNo', order.orderNo)
    hostBridge.post({ type: 'risk_orderNo', data: order.orderNo })
    await startCheck(order)
  })

  function leave() {
    isMax.value = false
    if (hostBridge.isHosted()) {
      buttonStatEvent('mine', '账户设置-退出登录')
      hostBridge.post({ type: 'logout' })
    } else logout()
  }

  return { form, isMax, submit, leave }
}
