import { defineTopHolders } from './holders/top-holders'

export default defineTopHolders('十大流通股东', 'ssxxTenDynamicStockHolder')
