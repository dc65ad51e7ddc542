import type { CompanySearchRow } from '@/api/search'
import { navigatePersonMain } from '@/hooks/person'

/** Opens the legal representative: a person, or a company like any other. */
export function openRepresentative(
  { farenType, faren = '', personid }: CompanySearchRow,
  openCompany: (name: string, id?: string) => void,
) {
  if (farenType === 2) navigatePersonMain({ frId: personid, frName: faren })
  else if (farenType === 1) openCompany(faren, personid)
}
