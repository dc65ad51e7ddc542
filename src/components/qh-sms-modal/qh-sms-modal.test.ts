import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { $api, RequestError } from '@/common/request'
import { sendSmsCodeModal } from '@/hooks/smscode'
import { pageKey } from '@/platform/page-lifecycle'
import { pageStack } from '@/platform/page-stack'
import { prompts } from '@/platform/prompt-ui'
import QhSmsModal from './index.vue'

const mobile = '13800138000'
const place = () => mount(QhSmsModal, { global: { provide: { [pageKey as symbol]: pageStack.top() } } })
type Modal = ReturnType<typeof place>

const picture = (modal: Modal) => modal.find('img').attributes('src')
const tap = async (modal: Modal, text: string) => {
  await modal
    .findAll('button')
    .find((button) => button.text() === text)!
    .trigger('click')
  await flushPromises()
}

beforeEach(() => pageStack.relaunch('/pages/user/login/login'))

test('a code is sent once the picture was read; until then each try brings a new one', async () => {
  const below = place()
  pageStack.push('/pages/user/login/forget')
  const modal = place()
  const send = vi
    .spyOn($api, 'sendSmsCode')
    .mockRejectedValueOnce(new RequestError('800', '图形验证码错误'))
    .mockResolvedValue({ code: 20000, msg: '', data: undefined })
  const sent = sendSmsCodeModal(mobile)
  await flushPromises()
  expect(below.find('img').exists()).toBe(false)

  const pictures = [picture(modal)]
  await modal.get('input').setValue('AB12')
  for (const text of ['看不清，换一张', '确定']) {
    await tap(modal, text)
    pictures.push(picture(modal))
  }
  expect(new Set(pictures).size).toBe(3)
  expect(prompts.toast?.title).toBe('图形验证码错误')

  await tap(modal, '确定')
  expect(await sent).toBe(true)
  const { uuid } = send.mock.lastCall![0] as { uuid: string }
  expect(pictures.at(-1)).toContain(uuid)
})

test('a wrong number and a cancel send nothing', async () => {
  const modal = place()
  expect(await sendSmsCodeModal('1380013800')).toBe(false)
  expect(prompts.toast?.title).toBe('请输入正确手机号')
  const sent = sendSmsCodeModal(mobile)
  await flushPromises()
  await tap(modal, '取消')
  expect(await sent).toBe(false)
})
