/*
 * Decides where a tap on a company's page leads and hands the next page what it needs. Cells,
 * pills of past records and tags meet in `openCell`, which picks between the pages of the risk
 * dimensions and the plain list. Names of holders and representatives go to a company by
 * `openCompany` or to a person by `openPerson`. The page's refs are read at the time of the tap,
 * so counts that arrive late are still used.
 */
import { isLogin } from '@/common/login'
import { buttonStatEvent, plusStatistic } from '@/common/statistics'
import { uuid } from '@/common/timing'
import { guarded } from '@/hooks/auth'
import { createQueryEnt } from '@/hooks/entity'
import { openInsuredChart } from '@/hooks/insured-staff'
import { navigatePersonMain } from '@/hooks/person'
import { hasRiskList, navToRiskById } from '@/hooks/risk'
import { appendQueryStr, hasPage } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import type { ModuleListParams } from '../module/list-hooks'
import type { CompanyPage } from './company-page'
import { countedTabs } from './grid-counts'
import type { GridItem } from './grid-items'
import { plusStatDict } from './statistics'
import { codeMap } from './tag-dimensions'

/** Kinds of shares that registers name as if they were holders. */
const shareKinds = ['定向法人股', '社会公众股']
/**
 * Lists that are told the year of the annual report; the others get undefined.
 */
const shareHolderCodes = ['shareHolder', 'shareHolderYearReport', 'shareHolderHistory']
const person = '1'
const toastTime = 700

/** Everything that leads away from a company's page. */
export function useCompanyLinks({ orderNo, resData, counts, sections }: CompanyPage) {
  const cellOf = (code = '') => sections.value.flatMap(({ list }) => list).find((item) => item.code === code)

  /** A cell with what its list page needs to know of the company. */
  function listParams(item: GridItem): ModuleListParams {
    // The plain list calls the id `entId`, whereas `riskOption` passes it as `entid`; the two
    // spellings are not interchangeable.
    const { entName, entid, entTypeId, qynbShareHolderYear } = resData.value
    const tabs = item.tabs && countedTabs(item.tabs, counts.value)
    return {
      orderNo: orderNo.value,
      dataType: item.code,
      entName,
      entId: entid,
      entTypeId,
      regCapCurStr: '万元人民币',
      badge: counts.value.qynbCount ?? 0,
      totalCount: item.badge,
      gridItem: {
        ...item,
        tabs,
        current: tabs?.findIndex(({ dataType }) => dataType === item.code),
        qynbShareHolderYear: shareHolderCodes.includes(item.code) ? qynbShareHolderYear : undefined,
      },
    }
  }

  const riskOption = (dataType: string) => ({
    dataType,
    entid: resData.value.entid,
    entName: resData.value.entName,
    orderNo: orderNo.value,
  })

  /** The pages of the risk dimensions ask by the company's id, the plain list by the order. */
  const opensRiskList = (dataType: string) => hasPage(resData.value.entid) && hasRiskList(dataType)

  function openCell(item: GridItem) {
    // A badge of 0 and one not yet written both end here, before the visit is counted.
    if (!item.badge) {
      promptUi.toast({ title: '无数据', duration: toastTime })
      return
    }
    plusStatistic('companyhome_content', { data_type: plusStatDict[item.code] })
    const params = listParams(item)
    if (!opensRiskList(item.code)) {
      pageStack.push(appendQueryStr('/pages/query/company/module/list', { params }))
      return
    }
    const isApps = item.code === 'appAndMiniprogram'
    // The apps' badge is a sum, so the parts go along under their own keys, such as
    // `propertyAppCount: 3`. For other cells this is false, and the spread below adds nothing.
    const tabCounts = isApps && params.gridItem.tabs!.map(({ countKey, count }) => [countKey, count])
    navToRiskById({ ...riskOption(item.code), ...Object.fromEntries(tabCounts || []) })
  }

  const clickGridItem = guarded(openCell)

  // The value is tried as a risk dimension as it stands, without a look at its badge. Otherwise it
  // is turned into a code, or taken for one, and opens like a cell. `openCell` is called bare,
  // since the login has been dealt with by then.
  const clickTag = guarded((value: string) => {
    if (opensRiskList(value)) navToRiskById(riskOption(value))
    else {
      const item = cellOf(codeMap[value] ?? value)
      if (item) openCell(item)
    }
  })

  const openCompany = guarded((name: string, id: string) => {
    if (!shareKinds.includes(name)) return createQueryEnt(orderNo.value, name, id)
  })

  // Not wrapped in `guarded`: a guest's tap is counted and goes on to `navigatePersonMain` all the
  // same.
  function openPerson(id: string, name: string) {
    if (!isLogin()) plusStatistic('login', { sourcefunction: '打开人员主页' })
    return navigatePersonMain({ frId: id, frName: name, uuid: uuid() })
  }

  return {
    clickGridItem,
    clickGridItemHistory({ historyCode }: GridItem) {
      const item = cellOf(historyCode)
      if (item) clickGridItem(item)
    },
    clickTag,

    /** Opens the legal representative, who may be a company. */
    frDetail() {
      // Here "2" stands for a person, while `dgDetail` is told of a person by "1". The codes come
      // from different lists and must not be compared with each other.
      const { personid = '', personType, frName = '' } = resData.value
      if (!hasPage(personid)) return
      if (personType !== '2') {
        openCompany(frName, personid)
        return
      }
      plusStatistic('personhomepage', { sourcefunction: '企业主页头部-法定代表人' })
      openPerson(personid, frName)
    },
    /** Opens a holder or an executive. */
    dgDetail(name: string, id: string, kind: string) {
      if (!hasPage(id)) return
      if (kind === person) openPerson(id, name)
      else openCompany(name, id)
    },
    toCbryChart: () => openInsuredChart({ orderNo: orderNo.value, entName: resData.value.entName }),
    navigToSearch() {
      buttonStatEvent('companyhome_click', '顶部右侧搜索icon')
      pageStack.push('/pages/query/company/index/index')
    },
  }
}

export type CompanyLinks = ReturnType<typeof useCompanyLinks>
