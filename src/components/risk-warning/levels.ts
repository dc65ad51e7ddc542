import type { RiskLevel } from '@/api/risk-scan'

interface Level {
  name: string
  /** Of parts of a chart. */
  color: string
  /** Of numbers in a text. */
  tone: string
}

export const levels: Record<RiskLevel, Level> = {
  danger: { name: '风险', color: 'var(--red)', tone: 'var(--red)' },
  warn: { name: '警示', color: 'var(--status-yellow)', tone: 'var(--orange)' },
  watch: { name: '关注', color: 'var(--blue-part)', tone: 'var(--blue)' },
}
