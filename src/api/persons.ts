import { postForm, type Fields } from './call'

/** A person as the search finds them and the tab recommends them. Names may hold markup. */
export interface BossCard {
  /** Only a recommended one has it. */
  id?: string
  personidStr: string
  perName: string
  /** Address of a portrait; "-" for none. */
  pic?: string
  /** Stands for the portrait, on this colour. */
  surname?: string
  showColor?: string
  entCount?: number
  /** Where the companies lie. */
  personMohuEntInfo?: { entList?: { regionIdCn: string; count: number; ent?: { entname: string } }[] | null }
  partner_info?: BossPartner[] | null
}

export interface BossPartner {
  personId?: string
  perName: string
  personPic?: string
  /** Companies that both share, and one of theirs. */
  count?: number
  entName?: string
}

export interface BossSearchRequest {
  type: 'search'
  perName: string
  /** Codes of a region and an industry; empty for all. */
  regionId: string
  nicId: string
  pageNo: number
  range: number
}

export interface BossSearchResult {
  count: number
  /** The backend's name for the search, told with each person that is opened from it. */
  fuzzyId?: string
  list: BossCard[]
}

/** A person and the numbers of what their page lists. */
export interface PersonBasic {
  name: string
  pic: string
  allCount: number
  perFddbrCount: number
  perzjtzCount: number
  perDrGjzyCount: number
  partnerCount: number
  historyInvestCount: number
}

/** A company to which a person is or was tied. */
export interface PersonCompanyRow {
  entname: string
  entidstr: string
  entPic: string
  entstatusCn: string
  entStatusRiskLevel: string
  legalPersonName: string
  legalPersonIdStr: string
  regcapCn: string
  esdate: string
  /** The person's roles, and their share in them. */
  identity: string
  conpropStr: string
  /** The day on which the role ended. */
  holdEndDateStr?: string
}

export interface PersonPartnerRow {
  partnerid: string
  partnerName: string
  personPic: string
  /** Companies that both share. */
  partnerCount: number
  entName: string
  entid: string
  personRelatedCount: number
}

/** A company that a person shares with a partner. */
export interface CooperationRow {
  entName: string
  entid: string
  entPic: string
  entstatusCn: string
  entStatusRiskLevel: string
  personPosition: string
  partnerPosition: string
}

interface PersonPageRequest {
  orderNo: string
  pageNo: number
  range: number
}

export const persons = {
  personBasic: postForm<{ orderNo: string }, PersonBasic>('query/person/personBasic'),
  /** `dataType` is "partner" for partners; every other list holds companies. */
  personEachData: postForm<
    PersonPageRequest & { dataType: string },
    { list: (PersonCompanyRow | PersonPartnerRow)[] }
  >('query/person/personEachData'),
  personPartnerDetail: postForm<PersonPageRequest & { partnerid: string }, { list: CooperationRow[] }>(
    '/query/person/personPartnerDetail',
  ),
  personRecommend: postForm<object, BossCard[]>('query/person/personRecommend'),
  personMohuSearch: postForm<BossSearchRequest, BossSearchResult>('query/person/personMohuSearch'),
  queryPersonRisk: postForm<Fields>('query/personRisk/search'),
}
