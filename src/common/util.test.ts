import { expect, test } from 'vitest'
import { addYuan, cleanEntYearReport, convertCapHd, formatMoney, strOmit2 } from './util'

test.each([
  [formatMoney('12.50', '元'), '12.5万'],
  [formatMoney('12', '元', '人民币元'), '12元人民币'],
  [formatMoney('100.00'), '100万'],
  [formatMoney('-', '元'), '-'],
  [convertCapHd(50, '人民币', '9999'), '50万元人民币'],
  [convertCapHd('30000', '人民币元', 9999), '30000元人民币'],
  [convertCapHd('30000.00', '!', '1100'), '30000万元人民币'],
  [convertCapHd('0.00'), '-'],
  [addYuan('价格面议'), '价格面议'],
  [addYuan('500'), '500元'],
  [strOmit2('（有限）公司', 6, '...'), '（有...'],
  [strOmit2('Hengdu', 6, '...'), 'Hengdu'],
  [cleanEntYearReport({ name: '2025年年度报告' }), '2025年度报告'],
])('%s', (shown, expected) => expect(shown).toBe(expected))
