import { permissionAccess } from './permission-access'

export interface ChosenImage {
  /** An address that shows the picture while the app runs. */
  path: string
  size: number
  file: File
}

export interface ChooseOptions {
  count?: number
  /** Browsers hand out the picture as it is. */
  sizeType?: ('original' | 'compressed')[]
  sourceType?: ('album' | 'camera')[]
}

function chooseFiles(field: HTMLInputElement) {
  return new Promise<File[]>((resolve) => {
    field.addEventListener('change', () => resolve([...(field.files ?? [])]))
    field.addEventListener('cancel', () => resolve([]))
    field.click()
  })
}

/** Saves a file on the phone: in a browser, to its downloads. */
export function saveFile(file: Blob, name: string) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = name
  link.click()
  const keptTime = 60_000
  setTimeout(() => URL.revokeObjectURL(link.href), keptTime)
}

export const mediaAccess = {
  /** Lets the user choose pictures; an empty list when nothing was chosen. */
  async chooseImages({ count = 9, sourceType = ['album', 'camera'] }: ChooseOptions = {}): Promise<
    ChosenImage[]
  > {
    if (!(await permissionAccess.use('storage'))) return []
    const field = document.createElement('input')
    field.type = 'file'
    field.accept = 'image/*'
    field.multiple = count > 1
    if (!sourceType.includes('album')) field.capture = 'environment'
    const files = await chooseFiles(field)
    return files.slice(0, count).map((file) => ({ path: URL.createObjectURL(file), size: file.size, file }))
  },

  /** Saves a picture to the album: in a browser, to its downloads. */
  async saveImage(file: Blob, name = `lanxi-${Date.now()}.${file.type.split('/')[1] ?? 'png'}`) {
    if (!(await permissionAccess.use('storage'))) throw new Error('No access to the album')
    saveFile(file, name)
  },

  /** A picture of an element as it stands on the screen. */
  async capture(element: HTMLElement) {
    const { toBlob } = await import('html-to-image')
    const draw = () => toBlob(element, { pixelRatio: window.devicePixelRatio, skipFonts: true })
    // Some browsers draw the first time before they have read the pictures inside.
    await draw()
    const picture = await draw()
    if (!picture) throw new Error('The element could not be drawn')
    return picture
  },
}
