import { defineTopHolders } from './holders/top-holders'

export default defineTopHolders('十大股东', 'ssxxTenStockHolder')
