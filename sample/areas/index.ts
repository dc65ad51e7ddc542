import { account } from './account'
import { company } from './company'
import { content } from './content'
import { customers } from './customers'
import { monitoring } from './monitoring'
import { persons } from './persons'
import { records } from './records'
import { reports } from './reports'
import { search } from './search'

/** One file for each area of the catalogue. */
export const areas = [account, company, content, customers, monitoring, persons, records, reports, search]
