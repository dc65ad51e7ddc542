import { LineChart, SunburstChart, type LineSeriesOption, type SunburstSeriesOption } from 'echarts/charts'
import {
  GridComponent,
  TooltipComponent,
  type GridComponentOption,
  type TooltipComponentOption,
} from 'echarts/components'
import { init, use, type ComposeOption } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'

use([LineChart, SunburstChart, GridComponent, TooltipComponent, SVGRenderer])

/** What a chart is drawn from. Colours may be the app's own: `var(--blue)`. */
export type ChartOption = ComposeOption<
  LineSeriesOption | SunburstSeriesOption | GridComponentOption | TooltipComponentOption
>

export { init }
