import { onBeforeUnmount, ref } from 'vue'
import { toggleOrientation } from '@/common/device'
import { onPageHide, onPageShow } from '@/platform/page-lifecycle'
import { hostBridge } from '@/platform/web-view-bridge'

/** Turns the screen; a hosted page asks the app to. */
export function setScreenOrientation(orientation: boolean) {
  if (!hostBridge.isHosted()) return toggleOrientation(orientation)
  hostBridge.post({ type: 'setScreenOrientation', options: { orientation } })
  return orientation
}

/** A page that can lie on its side. Other pages stand upright, also while they cover this one. */
export function useLandscape() {
  const landscape = ref(false)
  const standUp = () => landscape.value && setScreenOrientation(false)
  onPageHide(standUp)
  onPageShow(() => landscape.value && setScreenOrientation(true))
  onBeforeUnmount(standUp)
  return {
    landscape,
    turn: (isLandscape: boolean) => (landscape.value = setScreenOrientation(isLandscape)),
  }
}
