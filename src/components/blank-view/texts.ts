export const noData = '暂时没有找到相关数据'
