import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { pageKey } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { mediaAccess, type ChosenImage } from '@/platform/media-access'
import { permissionAccess } from '@/platform/permission-access'
import { phoneMemory } from '@/platform/phone-memory'
import { chooseImage } from '../qh-upload-image/picture-files'
import QhPrivacyModal from './index.vue'

beforeEach(() => {
  phoneMemory.set('os', 'android')
  pageStack.relaunch('/pages/feedback/feedback')
})

test.each([
  { answer: '允许', isDeniedForGood: false, count: 1, hasSettings: false },
  { answer: '允许', isDeniedForGood: true, count: 0, hasSettings: true },
  { answer: '拒绝', isDeniedForGood: false, count: 0, hasSettings: false },
])(
  'pictures after $answer, denied for good: $isDeniedForGood',
  async ({ answer, isDeniedForGood, count, hasSettings }) => {
    vi.spyOn(permissionAccess, 'checkAndroid').mockResolvedValue(-1)
    vi.spyOn(permissionAccess, 'requestAndroid').mockImplementation(async (permissions) => ({
      granted: isDeniedForGood ? [] : permissions,
      denied: [],
      deniedForGood: isDeniedForGood ? permissions : [],
    }))
    const openSettings = vi.spyOn(permissionAccess, 'openSettings').mockResolvedValue()
    vi.spyOn(mediaAccess, 'chooseImages').mockResolvedValue([{} as ChosenImage])
    const modal = mount(QhPrivacyModal, { global: { provide: { [pageKey as symbol]: pageStack.top() } } })

    const chosen = chooseImage()
    await flushPromises()
    expect(modal.get('h3').text()).toBe('“澜汐”想访问您的照片')
    const button = modal.findAll('footer button').find((one) => one.text() === answer)!
    await button.trigger('click')
    expect(await chosen).toHaveLength(count)
    await flushPromises()
    expect(openSettings).toHaveBeenCalledTimes(hasSettings ? 1 : 0)
  },
)
