/** A way in which a company can be: its value for the backend, and the same in words. */
interface ConditionOption {
  value: string
  text: string
}

interface Common {
  /** Field of the description, and key of the tag. */
  key: string
  /** In the catalogue and in tags. */
  name: string
  /** In the form, where that differs. */
  label?: string
  /** Another name of the tag, for other readers of saved descriptions. */
  tempKey?: string
  /** The tag says enough without the name. */
  noShowName?: true
  /** The tag also has its text as `basic`. */
  hasBasic?: true
}

/** Words, several of them separated by commas. */
interface WordsCondition extends Common {
  control: 'words'
  maxlength?: number
}

/** One or several of a few ways. */
export interface ChoiceCondition extends Common {
  control: 'one' | 'many'
  options: ConditionOption[]
  /** Only one of the two can be chosen at a time. */
  excludes?: string
  /** The answers are "有" and "无", which need to say of what. */
  isEither?: true
}

/** A range out of a few, or one of the user's own. */
export interface RangeCondition extends Common {
  control: 'range' | 'dates'
  options: ConditionOption[]
  unit?: string
  placeholders: [string, string]
  /** Label of the tag for a range out of the few. */
  presetLabel?: string
}

/** Branches of a tree. The field holds the path of each leaf, `codesKey` the highest nodes chosen whole. */
export interface TreeCondition extends Common {
  control: 'tree'
  codesKey: 'toResuiltnicid' | 'toResuiltRegion'
}

/** Has or has not, for each kind of something. */
export interface FacetsCondition extends Common {
  control: 'facets'
  facetsKey: 'has_tuiguang_data'
}

export type Condition = WordsCondition | ChoiceCondition | RangeCondition | TreeCondition | FacetsCondition

export interface ConditionSection {
  name: string
  /** In the form, where that differs. */
  title?: string
  conditions: Condition[]
}

const options = (texts: Record<string, string>): ConditionOption[] =>
  Object.entries(texts).map(([text, value]) => ({ value, text }))

const yesOrNo = options({ 有: '1', 无: '0' })

/** A thing that a company has or has not. */
const thing = (key: string, name: string): ChoiceCondition => ({
  key,
  name,
  control: 'one',
  options: yesOrNo,
  isEither: true,
  tempKey: `temp_${key}`,
  noShowName: true,
})

/** Everything by which customers can be described: form, catalogue, tags and request are made of it. */
export const sections: ConditionSection[] = [
  {
    name: '常用筛选',
    conditions: [
      {
        key: 'contact',
        name: '联系方式',
        control: 'one',
        options: options({
          有邮箱: 'has_lianxi_email',
          有手机号: 'has_lianxi_phone',
          有固定电话: 'has_lianxi_tel',
          有任一联系方式: 'has_keys',
          有全部联系方式: 'all',
        }),
      },
      { key: 'entname', name: '企业名称', label: '企业名', control: 'words', maxlength: 100 },
      { key: 'dom', name: '企业地址', control: 'words' },
      { key: 'opscope', name: '经营范围', control: 'words' },
      {
        key: 'nicid',
        name: '行业',
        control: 'tree',
        codesKey: 'toResuiltnicid',
        tempKey: 'industryLabel',
        hasBasic: true,
      },
      {
        key: 'regionid',
        name: '地区',
        control: 'tree',
        codesKey: 'toResuiltRegion',
        tempKey: 'regionLabel',
        hasBasic: true,
      },
      {
        key: 'regcap',
        name: '注册资本',
        control: 'range',
        options: options({
          '50万以内': '0￥50',
          '50-100万': '50￥100',
          '100-200万': '100￥200',
          '200-500万': '200￥500',
          '500-1000万': '500￥1000',
          '1000-5000万': '1000￥5000',
          '5000万以上': '5000￥',
        }),
        unit: '万',
        placeholders: ['最低金额', '最高金额'],
        presetLabel: '自定义',
        tempKey: 'tempRegcap',
        hasBasic: true,
      },
      {
        // Years before today, the earlier end first.
        key: 'esdate',
        name: '成立时间',
        control: 'dates',
        options: options({
          '1年内': '1￥0',
          '1-3年': '3￥1',
          '3-5年': '5￥3',
          '5-10年': '10￥5',
          '10年以上': '￥10',
        }),
        placeholders: ['开始日期', '结束日期'],
        presetLabel: '自定义',
        tempKey: 'tempEsDate',
        hasBasic: true,
      },
      {
        key: 'status',
        name: '企业状态',
        control: 'many',
        options: options({
          '在营/存续': '1',
          临时: '6',
          注销: '22,3,7',
          吊销: '2,21',
          撤销: '5,9_01',
          停业: '8,9_05',
          迁出: '4',
          清算: '9_04',
          其他: '9,9_02,9_03,9_06,9_07,30,!',
        }),
        hasBasic: true,
      },
      {
        key: 'enttype',
        name: '企业类型',
        control: 'many',
        excludes: 'orgtype',
        options: options({
          有限责任公司: '1100,2100,5100,5500,5815,5817,6100,6811,6815,7120,10400,11501,21501',
          股份有限公司: '1200,2200,5200,5812,6200,7130,11000',
          集体所有制: '3200,3410,3420,4120,4220,4320,4341,4342,4420,10700',
          国有企业: '1110,1140,1213,1223,2110,2140,2213,2223,3100,4110,4210,4310,4410,10900,11000',
          股份合作制: '3210,3220,3221,3400,4340,4430,10200',
          个体工商户: '9500,9999',
          个人独资企业: '4540,4560',
          有限合伙: '4533,4553,5333,5430,5530,5843,6333,6430',
          普通合伙: '4551,4552,5420,6410,6420',
          外商投资企业: '1120,1211,1221,1224,2120,2211,2221,2224,5000,6170,6250,6260,6281,10300,10500',
          '港、澳、台商投资企业': '6000',
          联营企业: '3500,4600',
          私营企业:
            '1130,1151,1152,1160,1212,1222,1224,2124,2130,2151,2152,2212,2222,2224,4500,4570,8200,9840,10400',
        }),
        hasBasic: true,
      },
      {
        key: 'orgtype',
        name: '机构类型',
        control: 'many',
        excludes: 'enttype',
        options: options({
          大陆企业: 'A',
          机关单位: 'B11',
          事业企业: 'B12',
          社会团体: 'B51',
          基金会: 'B53',
          律所: 'B31',
          其他机构: 'C',
        }),
      },
    ],
  },
  {
    name: '工商信息',
    conditions: [
      {
        key: 'enterprise_scale',
        name: '企业规模',
        control: 'one',
        options: options({ 大型: '1', 中型: '2', 小型: '3' }),
        tempKey: 'temp_enterprise_scale',
      },
      {
        key: 'has_sm_ent',
        name: '小微企业',
        control: 'one',
        options: options({ 是小微企业: '1', 非小微企业: '0' }),
        tempKey: 'temp_has_sm_ent',
        noShowName: true,
      },
      {
        key: 'ygrs',
        name: '参保人数',
        control: 'range',
        options: options({
          '10人以内': '0￥10',
          '10-50人': '10￥50',
          '50-100人': '50￥100',
          '100-500人': '100￥500',
          '500-1000人': '500￥1000',
          '1000-5000人': '1000￥5000',
          '5000人以上': '5000￥',
        }),
        unit: '人',
        placeholders: ['最低人数', '最高人数'],
        tempKey: 'tempYgrs',
        hasBasic: true,
      },
    ],
  },
  {
    name: '融资上市',
    title: '融资轮次',
    conditions: [
      {
        key: 'available_version',
        name: '上市板块',
        control: 'one',
        options: options({ 主板: '1', 科创板: '2', 新三板: '3', 港股: '4', 美股: '5' }),
        tempKey: 'temp_available_version',
      },
    ],
  },
  {
    name: '经营信息',
    conditions: [
      thing('has_jobinfo', '招聘信息'),
      thing('has_bid_notice', '招标信息'),
      thing('has_bid_win', '中标信息'),
    ],
  },
  {
    name: '知识产权',
    conditions: [
      thing('has_ip_tminfo', '商标信息'),
      thing('has_ip_patent', '专利信息'),
      thing('has_soft_copyright', '软件著作权'),
      thing('has_work_copyright', '作品著作权'),
      thing('has_tuiguang_website', '网站信息'),
      thing('has_icp', '备案网站检测'),
      {
        key: 'has_tuiguang',
        name: 'APP应用',
        control: 'facets',
        facetsKey: 'has_tuiguang_data',
        tempKey: 'temp_has_tuiguang',
      },
      thing('has_ipr', '知产出质'),
    ],
  },
  {
    name: '排序方式',
    conditions: [
      {
        key: 'sort_field',
        name: '排序方式',
        control: 'one',
        options: options({
          默认排序: 'all',
          成立日期从早到晚: 'ESDATE:asc',
          成立日期从晚到早: 'ESDATE:desc',
          注册资本从高到低: 'REGCAP:desc',
          注册资本从低到高: 'REGCAP:asc',
        }),
      },
    ],
  },
]

export const conditions = sections.flatMap((section) => section.conditions)
