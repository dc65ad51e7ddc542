import { getAuthHeader } from '@/common/headers'
import { logFailure } from '@/common/log'
import { config } from '@/config'
import { emitPrivacyModalEvent } from '@/hooks/privacy'
import { httpTransport } from '@/platform/http-transport'
import { mediaAccess, type ChooseOptions, type ChosenImage } from '@/platform/media-access'
import { promptUi } from '@/platform/prompt-ui'

/** Lets the user pick pictures, once they may be read; nothing comes back after a refusal. */
export const chooseImage = (options: ChooseOptions = {}) =>
  new Promise<ChosenImage[]>((resolve) => {
    const choose = () => mediaAccess.chooseImages(options).catch(() => [])
    void emitPrivacyModalEvent({
      permission: 'storage',
      confirm: () => resolve(choose()),
      cancel: () => resolve([]),
    })
  })

/** Stores a picture and answers its id; nothing after a failure, of which the user is told. */
export async function uploadFile(file: File) {
  try {
    const { body } = await httpTransport.upload(
      `${config.urlApi}feedBack/uploadFile`,
      { file },
      getAuthHeader(),
    )
    const id = (body as { data?: { fileUuid?: string } } | null)?.data?.fileUuid
    if (id) return id
    logFailure('上传失败', body)
  } catch (error) {
    logFailure('上传失败', error)
  }
  promptUi.toast('上传失败')
  return undefined
}

/** Where a stored picture is shown from. */
export const formatPreviewURL = (id: string) => `${config.urlApi}feedBack/file/${id}`
