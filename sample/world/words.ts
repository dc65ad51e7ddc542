/*
 * Makes up brands, personal names and addresses by picking from fixed lists with the Random that
 * the caller passes in.
 */
import type { Random } from './random'

/** Invented brands are made of one syllable of each row; the Latin letters serve for domains and English names. */
const syllables = (row: string) =>
  [...row.matchAll(/(\S)([a-z]+)/g)].map(([, letter, sound]) => ({ letter, sound }))
const first = syllables(
  '澄cheng 栎li 汀ting 岫xiu 翊yi 沅yuan 堇jin 霁ji 溯su 葭jia 漪yi 筠yun 璟jing 昉fang 晞xi 砺li 崤xiao 泓hong 叡rui 湛zhan 皓hao 峤qiao 朔shuo 蔚wei 祎yi 赓geng 潆ying 珞luo',
)
const second = syllables(
  '川chuan 屿yu 岚lan 野ye 域yu 砚yan 泽ze 桥qiao 帆fan 序xu 衡heng 原yuan 棠tang 岸an 朴pu 禾he 峪yu 篱li 舸ge 垣yuan 圩xu 汐xi',
)

export const inventBrand = (random: Random) => {
  const [start, end] = [random.pick(first), random.pick(second)]
  // Sign and sound come from the same entries, so 澄 and 川 give 澄川 and chengchuan.
  return { name: start.letter! + end.letter!, latin: start.sound! + end.sound! }
}

const surnames = [
  ...'林周吴郑冯褚卫蒋韩杨朱秦许何吕施张孔曹严华金魏陶姜谢邹喻柏窦章苏潘葛范彭鲁韦马方俞任袁柳史唐费廉薛雷贺倪汤',
]
const given = [
  ...'知砚予安书晏清和望舒景行牧之云帆若谷怀瑾思齐致远修竹听澜明烛晚晴初霁星野南乔北辰以宁叙白亦舟念慈应淮',
]

/**
 * A given name has one sign, or two in about 80% of cases; the Set drops a sign that was picked
 * twice.
 */
export const inventPersonName = (random: Random) =>
  random.pick(surnames) +
  [...new Set(random.pick(given) + (random.chance(0.8) ? random.pick(given) : ''))].join('')

/**
 * Ten names of two signs, each with five endings, make 50 streets.
 */
const streets = [...'澄湖望川砚山兴禾听潮云栖拓岸青屿长汀科创'.matchAll(/../g)].flatMap(([name]) =>
  ['路', '街', '大道', '北路', '三路'].map((kind) => name + kind),
)

export const inventAddress = (random: Random) =>
  `${random.pick(streets)}${random.int(1, 999)}号${random.chance(0.6) ? `${random.int(1, 12)}幢${random.int(101, 2606)}室` : ''}`
