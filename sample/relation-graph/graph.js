import { select } from 'd3-selection'
import { zoom, zoomIdentity } from 'd3-zoom'

const area = document.querySelector('main')
const graph = document.querySelector('.graph')

const steps = 1.25
const smallest = 0.4
const largest = 2.5
/** Names have some 10 px at this scale. */
const readable = 0.85

/** Shows the whole graph, unless it would be too small to read; the rest can be dragged into view. */
function fitted() {
  const { clientWidth: width, clientHeight: height } = area
  const scale = Math.max(readable, Math.min(1, width / graph.offsetWidth, height / graph.offsetHeight))
  const left = Math.max(0, (width - graph.offsetWidth * scale) / 2)
  const top = Math.max(0, (height - graph.offsetHeight * scale) / 2)
  return zoomIdentity.translate(left, top).scale(scale)
}

function start() {
  const share = document.querySelector('output')
  const behaviour = zoom()
    .scaleExtent([smallest, largest])
    .translateExtent([
      [-graph.offsetWidth / 2, -graph.offsetHeight / 2],
      [graph.offsetWidth * 1.5, graph.offsetHeight * 1.5],
    ])
    .on('zoom', ({ transform }) => {
      graph.style.transform = `translate(${transform.x}px, ${transform.y}px) scale(${transform.k})`
      share.textContent = `${Math.round(transform.k * 100)}%`
    })
  const surface = select(area).call(behaviour)
  surface.call(behaviour.transform, fitted())

  const [smaller, larger] = document.querySelectorAll('button')
  smaller.addEventListener('click', () => surface.call(behaviour.scaleBy, 1 / steps))
  larger.addEventListener('click', () => surface.call(behaviour.scaleBy, steps))
  new ResizeObserver(() => surface.call(behaviour.transform, fitted())).observe(area)
}

if (graph) start()
const message = { type: 'web-view-message', data: { code: Number(document.body.dataset.code) } }
window.parent.postMessage(message, '*')
