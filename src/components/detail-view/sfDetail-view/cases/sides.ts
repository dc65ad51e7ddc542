import { h } from 'vue'
import { linkedName } from '../../drawn-values'
import { recordsIn, type Field, type Row } from '../../fields'

/** The parties of a case, a line for each side. */
export const sides = (field: string): Field['draw'] =>
  function draw(row: Row, context) {
    const groups = recordsIn(row[field]).filter(({ standPointCn }) => standPointCn)
    return groups.map(({ standPointCn, roleList }) =>
      h('div', [
        `${standPointCn}：`,
        recordsIn(roleList).flatMap(({ entityId, entityName }, index) => [
          index ? '、' : '',
          linkedName(entityName, context, { entid: entityId }),
        ]),
      ]),
    )
  }
