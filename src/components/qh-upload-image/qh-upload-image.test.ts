import { flushPromises, mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { httpTransport } from '@/platform/http-transport'
import { mediaAccess } from '@/platform/media-access'
import { permissionAccess } from '@/platform/permission-access'
import { prompts } from '@/platform/prompt-ui'
import QhUploadImage from './index.vue'

const image = (name: string, size = 10) => ({ path: `blob:${name}`, size, file: new File(['x'], name) })

test('pictures are stored one by one; what fails or is too large stays out', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(permissionAccess, 'checkAndroid').mockResolvedValue(0)
  const choose = vi.spyOn(mediaAccess, 'chooseImages')
  const upload = vi.spyOn(httpTransport, 'upload').mockImplementation(async (_, { file }) => {
    const { name } = file as File
    return { status: 200, headers: {}, body: name === 'broken' ? 'no JSON' : { data: { fileUuid: name } } }
  })
  const uploader = mount(QhUploadImage, {
    props: {
      value: ['a'],
      maxSize: 3,
      onChange: (value: string[]) => uploader.setProps({ value }),
    },
  })
  const tap = (button: string) => uploader.get(button).trigger('click')
  const pause = () => vi.advanceTimersByTime(1000)
  const add = async (...images: ReturnType<typeof image>[]) => {
    choose.mockResolvedValueOnce(images)
    pause()
    await tap('.add')
    await flushPromises()
  }

  await add(image('b'), image('large', 5 * 1024 * 1024 + 1))
  expect(prompts.toast?.title).toBe('单张图片大小不得高于5M')
  expect(upload).not.toHaveBeenCalled()

  await add(image('b'), image('broken'), image('c'), image('d'))
  expect(choose).toHaveBeenLastCalledWith(expect.objectContaining({ count: 2 }))
  expect(prompts.toast?.title).toBe('上传失败')
  expect(uploader.props('value')).toEqual(['a', 'b', 'c'])
  expect(uploader.find('.add').exists()).toBe(false)

  for (const left of [['b', 'c'], ['c'], []]) {
    pause()
    await tap('.remove')
    // The second half of a double tap.
    await tap(left.length ? '.remove' : '.add')
    expect(uploader.props('value')).toEqual(left)
  }
  expect(choose).toHaveBeenCalledTimes(2)
})
