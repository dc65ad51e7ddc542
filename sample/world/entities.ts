import type { CompanyStatus, CompanyTypeName } from './kinds'
import { today } from './random'

/** A company or person as a record names it. */
export interface Party {
  id: string
  name: string
  isPerson: boolean
  /** Address of a picture, or a short text drawn in its place. */
  logo: string
}

/** Ids of parties that have no page of their own. */
export const noEntityId = 'e0'
export const noCompanyId = 'S8l8TMwr5GhUtxKAiE'

export interface Holding {
  holder: Party
  /** Per cent of the capital. */
  share: number
  /** Absent for a founder. */
  since?: string
  /** Set for a former holder. */
  until?: string
}

/** Shares are told to the hundredth. */
export const rounded = (share: number) => Math.round(share * 100) / 100

export interface Post {
  person: Party
  title: string
}

export interface Company extends Party {
  isPerson: false
  formerNames: string[]
  nameEn: string
  type: CompanyTypeName
  status: CompanyStatus
  representative?: Party
  /** In 万. */
  capital?: number
  currency: string
  founded: string
  /** The day on which its registration ended. */
  ended?: string
  creditCode: string
  /** Codes of the district and of the industry's lowest level. */
  region: string
  industry: string
  address: string
  phones: string[]
  emails: string[]
  /** Sites joined by ";". */
  website: string
  insuredStaff: number
  /** Honours, shown everywhere; traits are shown in search results only. */
  honours: string[]
  traits: string[]
  holdings: Holding[]
  formerHoldings: Holding[]
  staff: Post[]
  branches: Company[]
  /** From 0 to 1: how much of everything the company has, and how much trouble. */
  size: number
  risk: number
  /** Numbers of records that are given and not drawn. */
  counts: Record<string, number>
}

/** The newest day of which the records of a company or person tell. */
export const lastDayOf = (party: Party) => (isCompany(party) && party.ended) || today

/** How many people it insures today. */
export const staffOf = ({ ended, insuredStaff }: Company) => (ended ? 0 : insuredStaff)

/** Tells a company of the sample world from persons and from companies that are only named. */
export const isCompany = (party: Party | undefined): party is Company => !!party && 'holdings' in party
