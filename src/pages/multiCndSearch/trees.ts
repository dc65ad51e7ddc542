import type { DictTreeNode } from '@/api/customers'
import { underIndicator } from '@/common/loading'
import { $api, knownToUser } from '@/common/request'
import { ChoiceTree } from '@/components/mitu-cascader/choice-tree'

const loaders = {
  nicid: () => $api.advanceSearchQueryMultiDic({ level: 1, type: 'industry_code' }),
  regionid: () => $api.getRegionCodeMultiLevel({ level: 1, type: 'regionid_code' }),
}

const requests = new Map<string, Promise<ChoiceTree>>()
const ready = new Set<string>()

async function load(key: keyof typeof loaders) {
  const reply = await loaders[key]()
  if (!reply) throw knownToUser
  const nodes: DictTreeNode[] | null = reply.data
  if (!nodes?.length) throw new Error('暂时没有可选的内容')
  return new ChoiceTree(nodes)
}

/** Each tree is loaded once; a failed load is tried again by the next call. */
function request(key: string) {
  const known = requests.get(key)
  if (known) return known
  const tree = load(key as keyof typeof loaders)
  requests.set(key, tree)
  tree.then(
    () => ready.add(key),
    () => requests.delete(key),
  )
  return tree
}

export const preloadTrees = () => Object.keys(loaders).forEach(request)

/** The industries or the regions, for a user who waits for them. */
export const treeOf = (key: string) =>
  ready.has(key) ? request(key) : underIndicator(() => request(key), '加载中')
