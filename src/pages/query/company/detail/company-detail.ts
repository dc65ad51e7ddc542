import type { CompanyRecord } from '@/api/company'
import { listOf, withTexts } from '@/common/texts'

/** The type of a company that states none. */
const unknownType = '-9999'
/** Companies of this type have no date of foundation. */
const undatedType = 'B12'

/** A company as the blocks of its page read it. The name is known before its record has come. */
export function companyDetail(received: Partial<CompanyRecord>, name = '') {
  const record = withTexts(received, ['yrEnpNum'])
  const { entTypeId = '', historyName } = record
  return {
    entName: record.entName || name,
    /** Decides how the labels read. */
    ENTTYPE_id: entTypeId,
    entTypeId: entTypeId || unknownType,
    entPic: record.entPic,
    entid: record.entid,
    uniscid: record.uniscid,
    formerNames: historyName && historyName !== '-' ? historyName.split(',') : [],
    /** The legal representative; `personType` "2" has a person's page. */
    frName: record.frName || record.FRNAME || record.personName,
    personid: record.personid || record.personId,
    personType: record.personType,
    regCap: record.regConcat,
    esDate: entTypeId === undatedType ? '-' : record.esDate || record.ESDATE,
    tel: record.tel,
    telList: listOf(record.telList),
    emailList: listOf(record.emailList),
    /** Sites, separated by ";". */
    website: record.website,
    /** Insured staff. */
    so110: record.yrEnpNum,
    /** The year of the annual report behind the list of shareholders. */
    qynbShareHolderYear: record.yrEnpNumYear,
  }
}

export type CompanyDetail = ReturnType<typeof companyDetail>
