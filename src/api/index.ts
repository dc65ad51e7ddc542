import { account } from './account'
import { assistant } from './assistant'
import { company } from './company'
import { content } from './content'
import { customers } from './customers'
import { monitoring } from './monitoring'
import { persons } from './persons'
import { records } from './records'
import { relations } from './relations'
import { reports } from './reports'
import { search } from './search'

/** All calls of the backend by area. The app calls them, the sample backend answers them. */
export const calls = {
  account,
  assistant,
  company,
  content,
  customers,
  monitoring,
  persons,
  records,
  relations,
  reports,
  search,
}
