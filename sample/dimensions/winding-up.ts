import { isCompany } from '../world/entities'
import { dayAfter } from '../world/random'
import { areaCodes, regionPath } from '../world/regions'
import type { Dimensions } from './record-list'

const objections = ['尚欠我单位货款未付，不同意简易注销', '劳动争议案件正在审理，申请中止注销程序']

/** How companies end, and how they pay before that. */
export const windingUp: Dimensions = {
  dsRiskLiquidation: {
    fields: {
      head: 'representative',
      teamMember: ({ subject }) =>
        isCompany(subject) ? subject.staff.map(({ person }) => person.name).join('，') : '',
      completionDate: ({ index, date }) => (index % 2 ? '' : date),
    },
  },
  cancelEasy: {
    fields: {
      entname: 'subject',
      regorg: 'authority',
      dateFrom: 'date',
      dateTo: ({ date }) => dayAfter(date, 20),
      result: ['准予简易注销', '未申请注销登记', '不适用简易注销'],
    },
    details: {
      easyCancelObjectionsList: ({ date, random, subject }) =>
        objections.slice(0, subject.name.length % 3).map((objContent, index) => ({
          objOrg: random.pick(['杭州汀岚物资有限公司', '苏州栎川机电有限公司', '余晚晴']),
          objDateStr: dayAfter(date, 5 + index * 6),
          objContent,
        })),
      approvalDate: ({ daysLater, subject }) => (subject.name.length % 4 ? `${daysLater(31)} 10:12:45` : ''),
    },
  },
  debenture: {
    fields: {
      entname: 'subject',
      regorg: 'authority',
      froFrom: 'date',
      toFrom: ({ date }) => dayAfter(date, 45),
      person: 'person',
      tel: ({ home, random }) => `${areaCodes[regionPath(home)[1]!] ?? '0571'}-0${random.digits(7)}`,
      content: ({ subject }) =>
        `${subject.name}因决议解散，拟向公司登记机关申请注销登记，清算组已经成立。请债权人自公告之日起四十五日内，向清算组申报债权。`,
      address: 'subjectAddress',
    },
  },
  pjyqInfo: {
    place: 'registration',
    isRecord: true,
    fields: {
      entName: 'subject',
      uniscid: 'subjectCode',
      listType: () => '延迟披露名单',
      startDate: 'date',
    },
  },
}
