import { linkedName } from '../drawn-values'
import type { Field, Line, Row, Section } from '../fields'
import type { RecordTables } from './index'

const courtNo = { label: '执行通知书文号', value: 'courtNo' }
const courtName = { label: '执行法院', value: 'courtName' }
const publicDate = { label: '公示日期', value: 'pubdate' }

/** Title of the record by its state. */
const titles: Record<string, string> = {
  1: '冻结情况',
  2: '续行冻结情况',
  3: '股权变更情况',
  4: '失效原因',
  5: '解冻情况',
}

const invalid = '4'
const isPerson = 1
const isCompany = 2

/** Lines that only records of some states have. */
const forStates = (states: string[], lines: Line[]) => ({
  when: ({ statusCode }: Row) => states.includes(String(statusCode)),
  lines,
})

const debtor: Field = {
  label: '被执行人',
  draw({ frozenEquityTargetEnt: name, frozenEquityTargetEntId: id, frozenEquityTargetEntType }, context) {
    const type = Number(frozenEquityTargetEntType)
    return linkedName(name, context, {
      entid: type === isCompany ? id : '',
      personid: type === isPerson ? id : '',
    })
  },
}

/** Where a record names who froze, by which notice, and whose shares. */
interface Names {
  court: string
  notice: string
  debtor: Field
}

export const freezeSections = ({ court, notice, debtor }: Names): Section[] => [
  {
    title: ({ statusCode }) => titles[statusCode] ?? '',
    when: ({ statusCode }) => String(statusCode) !== invalid,
    lines: [
      { label: '执行法院', value: court },
      { label: '执行事项', value: 'exeMatter' },
      { label: '执行裁定书文号', value: 'frostNo' },
      { label: '执行通知书文号', value: notice },
      debtor,
      { label: '被执行人持有股权，其他投资权益的数额', value: 'exeConam' },
      { label: '被执行人证照种类', value: 'blictype' },
      { label: '被执行人证照号码', value: 'blicno' },
    ],
  },
  forStates(
    ['0', '1', '2'],
    [
      [
        { label: '冻结期限自', value: 'frostFrom' },
        { label: '冻结期限至', value: 'frostTo' },
      ],
      [{ label: '冻结期限', value: 'froterm' }, publicDate],
    ],
  ),
  forStates(
    ['3'],
    [
      [
        { label: '受让人', value: 'alien' },
        { label: '协助执行日期', value: 'exedate' },
      ],
      { label: '受让人证照种类', value: 'ablictype' },
      { label: '受让人证照号码', value: 'ablicno' },
    ],
  ),
  {
    ...forStates(
      [invalid],
      [
        { label: '失效原因', value: 'invrea' },
        { label: '失效时间', value: 'idate' },
      ],
    ),
    title: titles[invalid],
  },
  forStates(['5'], [[{ label: '解除冻结期日', value: 'redate' }, publicDate]]),
]

export default {
  opens: 'merged',
  row: {
    layout: 'cells',
    lines: [
      courtNo,
      {
        label: '被执行人',
        value: 'bzxr',
        draw: ({ bzxr, entid, personid }, context) => linkedName(bzxr, context, { entid, personid }),
      },
      { label: '股权数额', value: 'moneyNum' },
      courtName,
      { label: '类型状态', value: 'status' },
      { label: '冻结起止日期', value: 'frost' },
      publicDate,
    ],
  },
  sections: freezeSections({ court: 'courtName', notice: 'courtNo', debtor }),
} satisfies RecordTables
