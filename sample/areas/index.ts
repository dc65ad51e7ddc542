import { account } from './account'
import { assistant } from './assistant'
import { company } from './company'
import { customers } from './customers'
import { favourites } from './favourites'
import { feedback } from './feedback'
import { judicial } from './judicial'
import { monitoring } from './monitoring'
import { news } from './news'
import { persons } from './persons'
import { relations } from './relations'
import { reports } from './reports'
import { riskScan } from './risk-scan'
import { search } from './search'
import { service } from './service'

/** One file for each area of the catalogue. */
export const areas = [
  account,
  assistant,
  company,
  customers,
  favourites,
  feedback,
  judicial,
  monitoring,
  news,
  persons,
  relations,
  reports,
  riskScan,
  search,
  service,
]
