import { expect, test } from 'vitest'
import { ModuleDetailComponentMap, tellsTotal } from './tables'

test.each([
  ['dishonesty', true],
  ['judicialRisK-executed-history', true],
  ['gongShangJu', true],
  ['shareHolderHistory', false],
  ['inquiryEvaluation', false],
  // Only the risk pages list their past records.
  ['caseSfxz', false],
  ['riskMort', false],
  ['unknown', false],
])('whether the number of %s stands elsewhere: %s', (code, isTold) => expect(tellsTotal(code)).toBe(isTold))

test.each([
  ['judicialRisK-dishonestyDetail-history', 'dishonestyHistoryDetail'],
  ['judicialRisK-executedXXDetail-zhongben-history', 'executedCaseEndDetail'],
  ['patentDetail', 'patentDetail'],
])('the record %s is shown by %s', (code, view) => expect(ModuleDetailComponentMap(code)).toBe(view))
