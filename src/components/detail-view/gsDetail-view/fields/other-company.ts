import { invalidName, sBlank } from '@/common/util'
import { hasPage } from '@/hooks/util'
import type { Field, PartyHead } from '../../fields'

/** The head of a card about a company that belongs to this one. */
export const ownedCompany = (name: string): PartyHead => ({
  name,
  picture: 'entPic',
  status: ({ entStatus }) => sBlank(entStatus),
  statusLevel: 'entStatusRiskLevel',
  isPlain: (row) => invalidName(row[name]),
  target({ [name]: entName, entid }) {
    if (sBlank(entName) === '-') return undefined
    return { to: 'company', name: String(entName), id: hasPage(entid) ? String(entid) : undefined }
  },
})

/** Another company of the legal representative. */
export const elsewhere: Field = {
  label: '企业名称',
  value: 'entName',
  link: ({ entName: name }) => (invalidName(name) ? undefined : { to: 'company', name }),
}

/** The representative, who may be a company. */
export const representative: Field = {
  label: '法定代表人',
  value: 'name',
  link: ({ isCompany, name }) => (isCompany === '1' ? { to: 'company', name } : undefined),
}
