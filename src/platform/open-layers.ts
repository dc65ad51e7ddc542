import { shallowReactive } from 'vue'
import type { OpenPage } from './page-stack'

/** A dialog, sheet, panel or the like that lies open over a page, or over all of them. */
interface Layer {
  page?: OpenPage
  onBack: () => void
}

const layers = shallowReactive<Layer[]>([])

/** What opened last over the page. */
export const newestOver = (page?: OpenPage) => layers.findLast((layer) => !layer.page || layer.page === page)

/** Gives the phone's back button to what has just opened, until the returned action is called. */
export function addLayer(onBack: () => void, page?: OpenPage) {
  const layer: Layer = { page, onBack }
  layers.push(layer)
  return () => {
    const index = layers.indexOf(layer)
    if (index >= 0) layers.splice(index, 1)
  }
}

export const isCovered = (page?: OpenPage) => Boolean(newestOver(page))

/** Back was pressed: what opened last over the page takes it. False when nothing lies there. */
export function sendBackToLayer(page?: OpenPage) {
  const layer = newestOver(page)
  layer?.onBack()
  return Boolean(layer)
}
