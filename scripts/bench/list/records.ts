/**
 * Makes pages of punishment records that differ just in their number: after 20 rows, the next page
 * has 20 to 29.
 */
export const pageSize = 10

const record = (number: number) => ({
  docNo: `余市监处罚〔2025〕${number}号`,
  fact: '当事人销售的伺服电机外包装标注的能效等级与检验结果不符，涉案货值金额 18,640 元',
  result: '责令改正；没收违法所得 3,120 元；罚款 20,000 元',
  parties: '杭州珩渡智能装备股份有限公司、宁波珩渡同舟股权投资基金',
  date: '2025-06-18',
})

export type Punishment = ReturnType<typeof record>

export const nextPage = (count: number) =>
  Array.from({ length: pageSize }, (_, index) => record(count + index))
