import type { Field } from '../../fields'

const colours: Record<string, string> = { 胜诉: 'var(--green)', 败诉: 'var(--red)' }

export const outcomeColour = (outcome?: string) => colours[outcome ?? '']

export const outcomeHelp = [
  '胜败诉说明：',
  '胜诉：查询对象在本轮案件中胜诉。',
  '败诉：查询对象在本轮案件中败诉。',
  '另案处理：本轮案件因司法程序等原因移交其他法院处理。',
  '无胜败诉：本轮案件无明显胜败诉关系。',
  '部分胜诉：查询对象在本轮案件中部分胜诉。',
  '部分败诉：查询对象在本轮案件中部分败诉。',
  '以上胜败诉判断仅做参考。',
].join('\n')

/** How a judgement ended for the company that was searched. */
export const outcome: Field = {
  label: '胜败诉',
  value: 'winLosse',
  color: ({ winLosse }) => outcomeColour(winLosse),
  tip: outcomeHelp,
}
