/*
 * Describes as plain data which chapters, sections and columns a report can have. The report picks
 * modules by groupId, fetches the records of each section by its code, and fills the cells from
 * the columns. A column names a field of the row or computes its value with one of the small
 * formatters here, which return an empty string for a missing value so that the report prints a
 * dash. Column lists that serve more than one section are constants, so a change to one shows in
 * each section that uses it.
 */
import type { Row } from '../dimensions/record-list'

/** A column of a table: its heading, the field that fills it, and its share of the width. */
export type Column = [
  heading: string,
  value: string | ((row: Row) => unknown),
  share: number,
  isNumber?: true,
]

/**
 * One block of a chapter. It appears there only when its dimension has records, while the cover
 * names it even with a count of 0.
 */
export interface Section {
  /**
   * Printed as the heading and in the cover's grid. The count behind it is placed by the number of
   * characters, which suits full-width ones. On the cover a column is 90 wide: six characters take
   * 58.5 and a gap 3, which leaves 28.5 for the count.
   */
  name: string
  /** The dimension whose records it lists. */
  code: string
  /**
   * An empty list is a signal: the report then draws the registration's form in place of a table,
   * and the cover shows no count.
   */
  columns: Column[]
  /** Its rows are short enough to stand in two halves of the page. */
  isShort?: true
  /** How many of its records are listed, where it isn't as many as of the others. */
  most?: number
}

/**
 * One chapter of the report, which starts on a new page and takes one entry on the cover.
 */
export interface Module {
  /**
   * Matched exactly against the ids the caller passes, so a changed id silently drops the chapter
   * for callers that still send the old one.
   */
  groupId: string
  groupName: string
  /**
   * Their order is the order on the pages and on the cover. There, four fit on a line, so nine
   * sections need three lines and make the entry 21 + 3 * 17 = 72 high.
   */
  sections: Section[]
}

/**
 * Removes markup from a value, so that '<em>甲</em>' becomes '甲'. Null and undefined become an
 * empty string, not the words. A '<' with no '>' after it stays as it is.
 */
const text = (value: unknown) => String(value ?? '').replace(/<+[^>]+>/g, '')
/**
 * Takes the field now and the row later, so that the result can stand in a column as its value
 * function.
 */
const money = (field: string) => (row: Row) => {
  const amount = Number(row[field])
  // Zero, a missing field and text that isn't a number are all falsy here and end as a dash in the
  // table. The locale is fixed, so grouping doesn't depend on the machine: 1234567.891 gives
  // '1,234,567.89'.
  return amount ? amount.toLocaleString('en-US', { maximumFractionDigits: 2 }) : ''
}

/** The heading names the unit. */
const inWan = (field: string) => (row: Row) => text(row[field]).replace(/[^\d.,]/g, '')

/**
 * Serves both the current and the historical list of enforcements. The shares add up to 14, so the
 * case number gets 5/14 of the room left beside the row's number.
 */
const executed: Column[] = [
  ['案号', 'caseCode', 5],
  ['执行标的(元)', money('execMoney'), 3, true],
  ['执行法院', 'courtName', 4],
  ['立案日期', 'regDate', 2],
]
/**
 * Serves two current lists as it stands. The historical one spreads it and appends a removal date,
 * which raises the sum of shares from 13 to 15 and narrows these columns there: the reason falls
 * from 7/13 to 7/15.
 */
const listed: Column[] = [
  ['列入日期', 'inDate', 2],
  ['列入原因', 'inReason', 7],
  ['作出决定机关', 'inRegOrg', 4],
]
/**
 * The widths weigh 5, 4, 3 and 2, with the most room for case numbers and the least for dates,
 * which have a short fixed form.
 */
const dishonest: Column[] = [
  ['案号', 'caseCode', 5],
  ['执行法院', 'courtName', 4],
  ['履行情况', 'performance', 3],
  ['发布日期', 'publishDate', 2],
]
/**
 * The ratio is printed as the record has it, and true merely aligns it to the right. The
 * contribution loses all but digits, dots and commas, because its heading carries the unit:
 * '1,500.5万元' becomes '1,500.5'.
 */
const holder: Column[] = [
  ['股东', 'shaName', 7],
  ['持股比例', 'fundedRatio', 2, true],
  ['认缴出资额(万元)', inWan('subConAm'), 3, true],
]
/**
 * Shared by current and historical pledges, whose records therefore need the same field names. The
 * amount is printed unchanged, with any unit it contains, since the heading names none.
 */
const pledged: Column[] = [
  ['出质人', 'pledgor', 4],
  ['质权人', 'pledgee', 4],
  ['出质数额', 'pledgedAmount', 3, true],
  ['登记日期', 'pledgeFilingDate', 2],
]
/**
 * Shared by current and historical freezes. Here too the amount keeps its own unit, so it goes
 * through neither money nor inWan.
 */
const frozen: Column[] = [
  ['执行通知书文号', 'courtNo', 5],
  ['被执行人', 'bzxr', 4],
  ['股权数额', 'moneyNum', 3, true],
  ['公示日期', 'pubdate', 2],
]

/** What a report can hold, in the order of the company's page. */
export const modules: Module[] = [
  {
    groupId: 'registration',
    groupName: '基本信息',
    sections: [
      { name: '工商信息', code: 'jbxxInfo', columns: [] },
      { name: '股东信息', code: 'shareHolder', columns: holder },
      {
        name: '高级职员',
        code: 'companyExecutive',
        isShort: true,
        columns: [
          ['姓名', 'personName', 3],
          ['职务', 'position', 7],
        ],
      },
      {
        name: '对外投资',
        code: 'companyInvest',
        columns: [
          ['被投资企业', 'entName', 7],
          ['持股比例', 'funderRatio', 2, true],
          ['成立日期', 'esDate', 2],
          ['状态', 'entStatus', 2],
        ],
      },
      {
        name: '变更信息',
        code: 'companyIndustryCommerceChange',
        columns: [
          ['变更日期', 'altDate', 2],
          ['变更事项', 'altItem', 2],
          ['变更前', (row) => text(row.altBe), 5],
          ['变更后', (row) => text(row.altAf), 5],
        ],
      },
      {
        name: '分支机构',
        code: 'companyBranch',
        columns: [
          ['名称', 'brName', 7],
          ['负责人', 'brPrincipal', 2],
          ['成立日期', 'esDate', 2],
          ['状态', 'entStatus', 2],
        ],
      },
      {
        name: '企业年报',
        code: 'companyArList',
        most: 10,
        columns: [
          ['报告年度', 'arCheYear', 2],
          ['经营状态', 'busSt', 2],
          ['参保人数', ({ shbxxx }) => (shbxxx as Row | undefined)?.so110, 2, true],
          ['联系电话', 'tel', 3],
          ['通信地址', 'dom', 8],
        ],
      },
    ],
  },
  {
    groupId: 'judicial',
    groupName: '法律诉讼',
    sections: [
      {
        name: '司法案件',
        code: 'sfaj',
        columns: [
          ['案件', 'caseTitle', 7],
          ['身份', 'caseIdentity', 2],
          ['案件金额', 'casePrice', 3, true],
          ['最近进展', 'processLast', 3],
        ],
      },
      { name: '被执行人', code: 'zxz', columns: executed },
      { name: '失信被执行人', code: 'dishonesty', columns: dishonest },
      {
        name: '限制高消费',
        code: 'xzgxfxz',
        columns: [
          ['案号', 'caseCode', 5],
          ['限消令对象', 'entName', 5],
          ['发布日期', 'publishDate', 2],
        ],
      },
      {
        name: '裁判文书',
        code: 'judgement',
        columns: [
          ['文书', 'title', 8],
          ['身份', 'standPoint', 2],
          ['胜败诉', 'winLosse', 2],
          ['裁判日期', 'judgeDate', 2],
        ],
      },
      {
        name: '开庭公告',
        code: 'courtNotice',
        columns: [
          ['案号', 'caseCode', 5],
          ['案由', 'caseCause', 3],
          ['法院', 'court', 4],
          ['开庭时间', 'openTime', 3],
        ],
      },
      {
        name: '法院公告',
        code: 'court',
        columns: [
          ['公告类型', 'type', 4],
          ['法院', 'court', 6],
          ['发布日期', 'publishDate', 2],
        ],
      },
      {
        name: '立案信息',
        code: 'courtLian',
        columns: [
          ['案号', 'caseCode', 5],
          ['案由', 'caseReason', 3],
          ['法院', 'courtname', 4],
          ['立案日期', ({ regDate }) => text(regDate).slice(0, 10), 2],
        ],
      },
      { name: '股权冻结', code: 'caseSfxz', columns: frozen },
    ],
  },
  {
    groupId: 'risk',
    groupName: '经营风险',
    sections: [
      { name: '经营异常', code: 'dataCaseAbnormity', columns: listed },
      {
        name: '行政处罚',
        code: 'punishmentXzcf',
        columns: [
          ['决定文书号', 'docNo', 4],
          ['违法事实', 'illegalFact', 6],
          ['处罚结果', 'penaltyResult', 4],
          ['处罚日期', 'penaltyDate', 2],
        ],
      },
      { name: '严重违法', code: 'dataCaseSeriousBreakLaw', columns: listed },
      {
        name: '动产抵押',
        code: 'riskMort',
        columns: [
          ['登记编号', 'mortgageNo', 4],
          ['抵押权人', 'collateralHolder', 5],
          ['被担保主债权数额', 'debtAmount', 3, true],
          ['登记日期', 'registrationDate', 2],
        ],
      },
      {
        name: '土地抵押',
        code: 'landMortgagor',
        columns: [
          ['宗地坐落', 'landAddress', 6],
          ['抵押金额(万元)', 'mortgageAmt', 3, true],
          ['起始日期', 'regStartDate', 2],
          ['结束日期', 'regEndDate', 2],
        ],
      },
      { name: '股权质押', code: 'stockImpawnNow', columns: pledged },
      {
        name: '欠税公告',
        code: 'taxOwn',
        columns: [
          ['欠税税种', 'taxType', 3],
          ['税务机关', 'taxOrg', 6],
          ['欠税余额', 'taxSum', 3, true],
          ['公告日期', 'evalDate', 2],
        ],
      },
    ],
  },
  {
    groupId: 'business',
    groupName: '经营信息',
    sections: [
      {
        name: '招投标',
        code: 'managementBidNotice',
        columns: [
          ['项目', 'title', 8],
          ['类型', 'type', 2],
          ['地区', 'provinceCn', 2],
          ['日期', 'gdate', 2],
        ],
      },
      {
        name: '招聘信息',
        code: 'job',
        columns: [
          ['职位', 'position', 5],
          ['薪资', 'salary', 3],
          ['地区', 'region', 3],
          ['日期', 'pdate', 2],
        ],
      },
      {
        name: '行政许可',
        code: 'companyCertificate',
        columns: [
          ['许可证名称', 'licname', 5],
          ['编号', 'liccode', 4],
          ['许可机关', 'licanth', 5],
          ['有效期至', 'valto', 2],
        ],
      },
      {
        name: '税务信用评级',
        code: 'taxCreditLevel',
        columns: [
          ['年份', 'evalYear', 2],
          ['评级', 'creditRating', 2],
          ['税务机关', 'taxOrg', 8],
        ],
      },
    ],
  },
  {
    groupId: 'property',
    groupName: '知识产权',
    sections: [
      {
        name: '专利信息',
        code: 'propertyPatent',
        columns: [
          ['名称', 'patname', 7],
          ['类型', 'ptype', 2],
          ['申请号', 'sqh', 4],
          ['申请日期', 'sqrq', 2],
        ],
      },
      {
        name: '商标信息',
        code: 'propertyTm',
        columns: [
          ['商标', 'tname', 4],
          ['注册号', 'tnum', 3],
          ['类别', 'tmcatStr', 4],
          ['状态', 'pstatus', 3],
        ],
      },
      {
        name: '软件著作权',
        code: 'propertyCopyrightSoftware',
        columns: [
          ['软件名称', 'sname', 7],
          ['版本', 'vnum', 2],
          ['登记号', 'snum', 4],
          ['登记日期', 'rdate', 2],
        ],
      },
      {
        name: '作品著作权',
        code: 'propertyCopyright',
        columns: [
          ['作品名称', 'wname', 6],
          ['类别', 'wtype', 3],
          ['登记号', 'wnum', 4],
          ['登记日期', 'rdate', 2],
        ],
      },
    ],
  },
  {
    groupId: 'past',
    groupName: '历史信息',
    sections: [
      {
        name: '历史股东',
        code: 'shareHolderHistory',
        columns: [
          ['股东', 'shaName', 7],
          ['认缴出资额(万元)', inWan('subConAm'), 3, true],
          ['退出日期', 'widthDrawlDate', 2],
        ],
      },
      { name: '历史被执行人', code: 'ls', columns: executed },
      {
        name: '历史经营异常',
        code: 'jyycls',
        columns: [...listed, ['移出日期', 'outDate', 2]],
      },
      { name: '历史股权质押', code: 'stockImpawnHistory', columns: pledged },
      { name: '历史股权冻结', code: 'caseSfxzHistory', columns: frozen },
    ],
  },
]
