import { expect, test } from 'vitest'
import { companyDetail } from './company-detail'

test.each([
  [
    { FRNAME: '岑砚舟', personName: '他人', ESDATE: '2014-05-20' },
    { frName: '岑砚舟', esDate: '2014-05-20' },
  ],
  [
    { historyName: 360, yrEnpNumYear: 2024 },
    { formerNames: ['360'], qynbShareHolderYear: '2024' },
  ],
  [
    { website: null, telList: '-', entName: null },
    { website: undefined, telList: [], entName: '已知名称' },
  ],
])('a record with %o', (record, detail) =>
  expect(companyDetail(record as never, '已知名称')).toMatchObject(detail),
)
