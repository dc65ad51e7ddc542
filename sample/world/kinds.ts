/** Types of organisations with their official codes. */
export const companyTypes = {
  limited: { code: '1130', short: '有限责任公司', name: '有限责任公司(自然人投资或控股)', register: '91' },
  sole: { code: '1151', short: '有限责任公司', name: '有限责任公司(自然人独资)', register: '91' },
  owned: { code: '1152', short: '有限责任公司', name: '有限责任公司(法人独资)', register: '91' },
  unlisted: {
    code: '1223',
    short: '股份有限公司',
    name: '股份有限公司(非上市、自然人投资或控股)',
    register: '91',
  },
  listed: {
    code: '1213',
    short: '股份有限公司',
    name: '股份有限公司(上市、自然人投资或控股)',
    register: '91',
  },
  branch: { code: '2190', short: '分公司', name: '股份有限公司分公司', register: '91' },
  partnership: { code: '4530', short: '有限合伙企业', name: '有限合伙企业', register: '91' },
  individual: { code: '9999', short: '个体工商户', name: '个体工商户', register: '92' },
  institution: { code: 'B12', short: '事业单位', name: '事业单位', register: '12' },
  lawFirm: { code: 'B31', short: '律师事务所', name: '律师执业机构', register: '31' },
  association: { code: 'B51', short: '社会团体', name: '社会团体', register: '51' },
  foundation: { code: 'B53', short: '基金会', name: '基金会', register: '53' },
}
export type CompanyTypeName = keyof typeof companyTypes

/** Companies with a capital of their own. */
export const isFirm = (type: CompanyTypeName) => companyTypes[type].code.startsWith('1')
/** Organisations that are in no business. */
export const isPublic = (type: CompanyTypeName) => companyTypes[type].code.startsWith('B')

/** Status words by the colour in which they are shown. */
const statusWords = {
  green: ['在营', '正常', '临时'],
  orange: ['待迁入', '迁出', '经营期限届满', '注销'],
  red: ['吊销', '撤销', '停业', '拟注销', '正在注销', '清算', '非正常户'],
  gray: ['其他'],
} as const

type StatusLevel = keyof typeof statusWords
export type CompanyStatus = (typeof statusWords)[StatusLevel][number]

const levels = new Map<string, StatusLevel>()
for (const [level, words] of Object.entries(statusWords))
  for (const word of words) levels.set(word, level as StatusLevel)

export const statuses = [...levels.keys()] as CompanyStatus[]
export const statusLevel = (status: string) => levels.get(status) ?? 'gray'

const evaluations = { green: '正常', red: '负面', orange: '一般', gray: '一般' }
export const statusEvaluation = (status: string) => evaluations[statusLevel(status)]
