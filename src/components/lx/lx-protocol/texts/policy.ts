import text from './policy.md?raw'
import { sharingList } from './sharing-list'

const kitName = (name: string) => (/SDK$|OAID$/.test(name) ? name : `${name}SDK`)

/** The first kits are listed in an older form than those after them. */
const olderForm = 6
const onDevice = 5

/** Where a kit's own policy stands; the first entry has the address on a line of its own. */
const linkLine = (index: number, address: string) =>
  index < olderForm ? `- 隐私政策链接：${index === 0 ? '\n- ' : ''}<${address}>` : `- 隐私政策：<${address}>`

const kits = sharingList.map(([name, company, , purpose, information, , address], index) =>
  [
    `### (${index + 1}) ${kitName(name)}\n`,
    // What this one is for stands in its name.
    ...(name.endsWith('OAID') ? [] : [`- 功能：${purpose}`]),
    linkLine(index, address),
    `- 收集的个人信息类型：${information}`,
    `- 接收方名称：${company}`,
    index < olderForm
      ? `- 收集的信息范围：${index < onDevice ? '本机采集' : 'SDK自行采集'}`
      : '- 收集方式：SDK自行采集',
  ].join('\n'),
)

const firstAdvert = 5
const adverts = sharingList
  .slice(firstAdvert, firstAdvert + 5)
  .map(([name, company, , , information], index) => {
    return `${'①②③④⑤'[index]}${kitName(name)}：**${information}**，接收方为${company}；`
  })

/** The policy tells of the same kits as the list of those with whom data is shared. */
export default text.replace('{kits}', kits.join('\n\n')).replace('{adverts}', adverts.join('\n\n'))
