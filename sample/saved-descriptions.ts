/*
 * Supplies the saved filters with which an account starts: two for the sample account, recognised
 * by its mobile number, and an empty list for others. The conditions are stored as JSON text, so a
 * reader has to parse content before using it.
 */
import type { SavedFilterCondition } from '../src/api/customers'
import { sampleAccount } from './accounts'
import { perAccount } from './per-account'
import { districtsOf, regionPath } from './world/regions'

/**
 * A city is saved as the paths of its districts, while its label names just the city.
 */
const districtPaths = (city: string) => districtsOf(city).map(regionPath)

/**
 * The key repeats the name of the condition that the label describes, so the two have to match.
 */
const tag = (key: string, name: string, label: string) => ({ key, name, label, noShowName: false })

const inHangzhou = {
  contact: 'has_lianxi_phone',
  nicid: [['C', '34', '349']],
  toResuiltnicid: ['34'],
  regionid: districtPaths('330100'),
  toResuiltRegion: ['330100'],
  tagList: [
    tag('contact', '联系方式', '有手机号'),
    tag('nicid', '行业', '制造业:通用设备制造业'),
    tag('regionid', '地区', '浙江省:杭州市'),
  ],
}

/** As the app kept it in earlier versions. */
const inNingbo = {
  contract: 'has_keys',
  regcap: '100￥',
  regionid: districtPaths('330200'),
  tagList: [
    tag('contract', '联系方式', '有任一联系方式'),
    tag('regionid', '地区', '浙江省:宁波市'),
    tag('regcap', '注册资本', '100万以上'),
  ],
}

/** Descriptions of customers that a user has saved. */
export const savedDescriptions = perAccount<SavedFilterCondition[]>(({ user }) =>
  user.mobile === sampleAccount.mobile
    ? [
        {
          id: '1',
          name: '杭州装备制造',
          content: JSON.stringify(inHangzhou),
          createTime: '2025-11-06 10:12:40',
        },
        { id: '2', name: '宁波外贸', content: JSON.stringify(inNingbo), createTime: '2025-08-21 16:05:03' },
      ]
    : [],
)
