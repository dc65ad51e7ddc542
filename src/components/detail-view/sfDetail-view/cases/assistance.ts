import type { DimensionList } from '../../dimension-list'
import freezes from '../../risk-records/case_sfxz'

/** What a court asked of the registry: the same for current and past records. */
export const assistance: Pick<DimensionList, 'apiName' | 'card' | 'open' | 'canOpen'> = {
  apiName: 'basicInfo',
  card: freezes.row,
  canOpen: ({ detail }) => Boolean(detail),
  open: ({ detail, ...row }) => ({
    to: 'record',
    dataType: 'judicialAssistance-detail',
    itemData: { ...row, ...detail },
  }),
}
