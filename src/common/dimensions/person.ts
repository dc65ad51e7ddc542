import type { Dimension } from './dimension'

/** Records of a person within a company. */
export const person: Dimension[] = [
  { code: 'perDrfr', name: '法定代表人', icon: 'icon_grid_sjkzr' },
  { code: 'perZwrz', name: '在外任职', icon: 'icon_grid_fzjg' },
  { code: 'perDwtz', name: '对外投资', icon: 'icon_grid_dwtz' },
  { code: 'perZxxx', name: '被执行人', icon: 'icon_grid_bzxr' },
  { code: 'perSxxx', name: '失信被执行人', icon: 'icon_grid_sxbzxr' },
  { code: 'perXzcf', name: '行政处罚', icon: 'icon_grid_xzcf' },
]
