/** Codes are found in smaller pictures as well, and much sooner. */
const longestSide = 800

interface Detector {
  detect: (picture: ImageData) => Promise<{ rawValue: string }[]>
}

interface DetectorClass {
  new (options: { formats: string[] }): Detector
  getSupportedFormats: () => Promise<string[]>
}

type Reader = (picture: ImageData) => Promise<string | undefined>

async function chooseReader(): Promise<Reader> {
  const { BarcodeDetector } = window as { BarcodeDetector?: DetectorClass }
  const formats = (await BarcodeDetector?.getSupportedFormats().catch(() => [])) ?? []
  if (BarcodeDetector && formats.includes('qr_code')) {
    const detector = new BarcodeDetector({ formats: ['qr_code'] })
    return async (picture) => (await detector.detect(picture))[0]?.rawValue
  }
  const { default: jsQr } = await import('jsqr')
  return async ({ data, width, height }) => jsQr(data, width, height)?.data
}

let reader: Promise<Reader> | undefined

/** A reader whose file did not come is asked for again by the next picture. */
const openReader = () =>
  (reader ??= chooseReader().catch((error) => {
    reader = undefined
    throw error
  }))

/** The text of a QR code in a picture or in a film's current frame. */
export async function readQrCode(source: CanvasImageSource, width: number, height: number) {
  const scale = Math.min(1, longestSide / Math.max(width, height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const drawing = canvas.getContext('2d', { willReadFrequently: true })
  if (!drawing || !canvas.width || !canvas.height) return undefined
  drawing.drawImage(source, 0, 0, canvas.width, canvas.height)
  const read = await openReader()
  return (await read(drawing.getImageData(0, 0, canvas.width, canvas.height))) || undefined
}
