/** The orders in which the companies found can be listed. */
export const sortMapList = [
  { label: '默认排序', value: '' },
  { label: '成立日期从晚到早', value: 'esdate:desc' },
  { label: '成立日期从早到晚', value: 'esdate:asc' },
  { label: '注册资本从高到低', value: 'regcap:desc' },
  { label: '注册资本从低到高', value: 'regcap:asc' },
]
