import { h } from 'vue'
import { partyNames } from '../drawn-values'
import { filingSections } from '../sfDetail-view/cases/filing'
import type { RecordTables } from './index'

export default {
  sections: filingSections(({ prosecutor, defendant }, context) => [
    h('div', ['原告：', partyNames(prosecutor, context)]),
    h('div', ['被告：', partyNames(defendant, context)]),
  ]),
} satisfies RecordTables
