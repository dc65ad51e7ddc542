import { failureText } from '@/common/failure'
import { underIndicator } from '@/common/loading'
import { logFailure } from '@/common/log'
import { $api, knownToUser } from '@/common/request'
import { oneAtATime } from '@/common/timing'
import { guarded, push } from '@/hooks/auth'
import { $lx } from '@/hooks/lanxi'
import { appendQueryStr, whileHere } from '@/hooks/util'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'

const shortestName = 2
const places = ['一', '二', '三']
const pathType = '14'

const tell = (title: string) => promptUi.toast({ title, duration: 1000, mask: true })

/** What is wrong with the names, or nothing. The order of the paths separates them by commas. */
export function findMistake(names: string[]) {
  const short = names.findIndex((name) => name.length < shortestName)
  if (short >= 0) return `请输入第${places[short]}个公司名称`
  return names.some((name) => name.includes(',')) ? '公司名称不能含有英文逗号' : undefined
}

export const openGraph = (name: string, relationOrderNo: string) =>
  pageStack.push(
    appendQueryStr('/pages/query/company/relation/index', {
      name,
      relationOrderNo,
      relationType: pathType,
    }),
  )

export const openSample = guarded(openGraph)

/** Creates an order for the paths between the companies and opens its graph. */
const create = oneAtATime(async (names: string[]) => {
  const entNames = names.join(',')
  const isHere = whileHere()
  try {
    const reply = await underIndicator(() => $api.createMutiNodes({ entNames }), '查询中...')
    if (!reply) {
      push(() => isHere() && create(names))
      return
    }
    if (!isHere()) return
    const { state, orderNo } = reply.data ?? {}
    if ([0, 1, 2].includes(Number(state)) && orderNo) openGraph(entNames, orderNo)
    else if ([-10, -11].includes(Number(state))) $lx.showModalSupport()
    else tell(Number(state) === 3 ? '暂无关联路径信息' : '查询异常')
  } catch (error) {
    logFailure('关联路径', error)
    if (error !== knownToUser) tell(`查询失败：${failureText(error)}`)
  }
})

export const analyse = guarded((names: string[]) => {
  const mistake = findMistake(names)
  if (mistake) tell(mistake)
  else void create(names)
})
