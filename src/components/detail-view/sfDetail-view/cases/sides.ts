import { h } from 'vue'
import { hasPage } from '@/hooks/util'
import { linkedName } from '../../drawn-values'
import { recordsIn, type Field, type Row } from '../../fields'

/** The parties of a case, a line for each side. Those with an id, or the name of a company, can be opened. */
export const sides = (field: string): Field['draw'] =>
  function draw(row: Row, context) {
    const groups = recordsIn(row[field]).filter(({ standPointCn }) => standPointCn)
    return groups.map(({ standPointCn, roleList }) =>
      h('div', [
        `${standPointCn}：`,
        recordsIn(roleList).flatMap(({ entityId, entityName }, index) => [
          index ? '、' : '',
          linkedName(entityName, context, { entid: hasPage(entityId) ? String(entityId) : undefined }),
        ]),
      ]),
    )
  }
