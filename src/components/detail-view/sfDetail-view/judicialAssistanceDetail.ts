import { defineDimensionDetail } from '../dimension-detail'
import { linkedName } from '../drawn-values'
import type { Field } from '../fields'
import { freezeSections } from '../risk-records/case_sfxz'

const debtor: Field = {
  label: '被执行人',
  draw: ({ exeName, entid, personid }, context) => linkedName(exeName, context, { entid, personid }),
}

export default defineDimensionDetail({
  title: '司法协助详情',
  sections: freezeSections({ court: 'court', notice: 'exeNo', debtor }),
})
