export const sourceNote =
  '查人员中所展示信息均为依法公开数据，数据来源包括中国裁判文书网、中国执行信息公开网等。'
