import { invalidName, sBlank } from '@/common/util'
import { company, type Field, type PartyHead } from '../../fields'

/** The head of a card about a company that belongs to this one. */
export const ownedCompany = (name: string): PartyHead => ({
  name,
  picture: 'entPic',
  status: ({ entStatus }) => sBlank(entStatus),
  statusLevel: 'entStatusRiskLevel',
  target: company(name, 'entid'),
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
