import { h } from 'vue'
import QhEntStatus from '../../../qh-ent-status/index.vue'
import { saysNothing, type Row } from '../../fields'

/** Only a licence that is plainly valid is green. */
export const licenceState = ({ licenceState: text }: Row) =>
  saysNothing(text) ? '' : h(QhEntStatus, { color: text === '有效' ? 'green' : 'red', text })
