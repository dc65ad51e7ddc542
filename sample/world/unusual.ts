/*
 * Registers hand-written companies that strain a screen in some way: signs in a name, a very long
 * name, empty details, large counts. After them comes one company for each name in trials. Nothing
 * is returned; the records go in through the registry's two functions.
 */
import type { Registry } from './registry'
import { trials } from './trials'

/** Companies at the edges of what a screen has to show. */
export function addUnusual({ company, person }: Registry) {
  // The & and % have meanings of their own in web addresses, so this name shows where one is put
  // in unescaped.
  company('澄砚&汀100%棉纺织品（杭州）有限公司', {
    logo: '澄砚',
    representative: person('游牧歌'),
    region: '330109',
    industry: '1711',
    holdings: [{ holder: person('游牧歌'), share: 100 }],
    risk: 0.5,
  })
  // 40 signs long, which a test of the world expects of the longest name.
  company('内蒙古自治区呼伦贝尔市澄岚草原生态修复与草畜平衡技术推广应用研究发展股份有限公司', {
    type: 'unlisted',
    representative: person('乌日汗塔娜琪琪格'),
    region: '150702',
    industry: '7512',
    logo: '澄岚',
    holdings: [{ holder: person('乌日汗塔娜琪琪格'), share: 100 }],
  })
  company('丽水空谷信息咨询有限公司', {
    logo: '空谷',
    capital: undefined,
    founded: '2025-11-28',
    region: '331102',
    industry: '7224',
    phones: [],
    emails: [],
    website: '',
    insuredStaff: 0,
    size: 0,
    risk: 0,
  })

  const chief = person('汤望野')
  company('峤原新能源集团股份有限公司', {
    logo: '/static/logo/ent-2.svg',
    formerNames: ['峤原电池股份有限公司', '南京峤原电源厂'],
    nameEn: 'Qiaoyuan New Energy Group Co., Ltd.',
    type: 'listed',
    representative: chief,
    capital: 230_000,
    founded: '2003-06-18',
    region: '320115',
    industry: '3841',
    honours: ['高新技术企业', '制造业单项冠军'],
    staff: [
      { person: chief, title: '董事长' },
      { person: person('汤听雨'), title: '董事、总经理' },
      { person: person('常思远'), title: '独立董事' },
      { person: person('程雪樵'), title: '董事会秘书' },
    ],
    size: 1,
    risk: 0.8,
    counts: {
      sfaj: 420,
      propertyPatent: 1364,
      listingNotice: 12_480,
      zxz: 36,
    },
  })

  // The trial companies differ in name alone, but for the one that also gets counts.
  for (const name of Object.values(trials))
    company(name, {
      representative: person('黎样之'),
      region: '330110',
      logo: '样例',
      size: 0.1,
      risk: 0,
      // Records that can only be asked for by the company's id.
      counts: name === trials.withoutId ? { zxz: 2, sfaj: 6 } : {},
    })
}
