import { postForm, type Fields } from './call'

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
  personRecommend: postForm<Fields>('query/person/personRecommend'),
  personMohuSearch: postForm<Fields>('query/person/personMohuSearch'),
  queryRiskFuzzy: postForm<Fields>('query/risk/search'),
  queryPersonRisk: postForm<Fields>('query/personRisk/search'),
}
