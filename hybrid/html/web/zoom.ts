import { nextTick, ref, type Ref } from 'vue'

const widest = 4
const step = 1.5

const distance = ([one, other]: Touch[]) =>
  Math.hypot(one!.clientX - other!.clientX, one!.clientY - other!.clientY)

/** Two fingers or two buttons widen the pages; what stands under the fingers, or in the middle, stays there. */
export function useZoom(scroller: Readonly<Ref<HTMLElement | null>>) {
  const zoom = ref(1)
  /** The last width that was not on its way to another: worth drawing for. */
  const settledZoom = ref(1)

  function set(wanted: number, x: number, y: number) {
    const element = scroller.value
    const value = Math.min(widest, Math.max(1, wanted))
    const growth = value / zoom.value
    if (!element || growth === 1) return
    const left = (element.scrollLeft + x) * growth - x
    const top = (element.scrollTop + y) * growth - y
    zoom.value = value
    void nextTick(() => element.scrollTo(left, top))
  }

  function zoomBy(factor: number) {
    const { clientWidth = 0, clientHeight = 0 } = scroller.value ?? {}
    set(zoom.value * factor, clientWidth / 2, clientHeight / 2)
    settledZoom.value = zoom.value
  }

  let start = { distance: 0, zoom: 1 }

  return {
    zoom,
    settledZoom,
    zoomIn: () => zoomBy(step),
    zoomOut: () => zoomBy(1 / step),
    isWidest: () => zoom.value === widest,
    pinch: {
      touchstart({ touches }: TouchEvent) {
        if (touches.length === 2) start = { distance: distance([...touches]), zoom: zoom.value }
      },
      touchmove(event: TouchEvent) {
        if (event.touches.length !== 2 || !scroller.value) return
        event.preventDefault()
        const [one, other] = event.touches
        const { left, top } = scroller.value.getBoundingClientRect()
        set(
          (start.zoom * distance([...event.touches])) / start.distance,
          (one!.clientX + other!.clientX) / 2 - left,
          (one!.clientY + other!.clientY) / 2 - top,
        )
      },
      touchend() {
        settledZoom.value = zoom.value
      },
    },
  }
}
