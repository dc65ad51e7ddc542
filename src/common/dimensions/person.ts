import type { Dimension } from './dimension'

/** Records of a person within a company. */
export const person: Dimension[] = [
  { code: 'perDrfr', name: '法定代表人' },
  { code: 'perZwrz', name: '在外任职' },
  { code: 'perDwtz', name: '对外投资' },
  { code: 'perZxxx', name: '被执行人' },
  { code: 'perSxxx', name: '失信被执行人' },
  { code: 'perXzcf', name: '行政处罚' },
]
