/** A graph that is always there and shows what paths look like. */
export const example = {
  orderNo: 'WEB202108061527536580768',
  names: '杭州珩渡智能装备股份有限公司,峤原新能源集团股份有限公司',
}
