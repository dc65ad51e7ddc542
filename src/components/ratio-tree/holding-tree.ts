import { computed, ref } from 'vue'
import type { GraphNode, GraphRequest } from '@/api/relations'
import { logFailure } from '@/common/log'
import { $api } from '@/common/request'
import { latestOnly } from '@/common/timing'
import { push } from '@/hooks/auth'
import { compareValueByRule } from './ratio-rules'

/** Levels that can be shown: an upright screen has no room for more than ten. */
const levelLimit = { portrait: 10, landscape: 21 }

/** Rows of a new level follow each other by a tenth of a second; from the thirteenth on they come together. */
export const getShDelay = (index = 0) => Math.min(index, 12) / 10
const arrivalTime = 1500

export interface TreeNode {
  id: number
  parent?: TreeNode
  data: GraphNode
  /** 0 for the company itself. */
  depth: number
  /** Nothing before the level below was loaded. */
  children?: TreeNode[]
  isOpen: boolean
  isLoading: boolean
}

/** A node in sight, as it is now. */
export interface TreeRow extends Pick<TreeNode, 'isOpen' | 'isLoading'> {
  node: TreeNode
  /** It has a control that opens it. */
  canOpen: boolean
  /** Its level has just come. */
  isArriving: boolean
  /** Levels whose trunk goes on below this row. */
  trunks: number[]
  /** Place among its siblings in sight. */
  index: number
}

interface TreeRules {
  entid: string
  dataType: GraphRequest['dataType']
  /** Shares that are shown. */
  filterRatio?: string
  landscape?: boolean
}

const isPerson = ({ data }: TreeNode) => data.invType === '1'

const canOpen = (node: TreeNode) =>
  node.depth > 0 &&
  node.depth < levelLimit.landscape &&
  !isPerson(node) &&
  !node.data.isLeaf &&
  Boolean(node.data.relationEntid) &&
  node.children?.length !== 0

/** The holders or the investments of a company, level by level, in one store. */
export function useHoldingTree(rules: () => TreeRules, onFailure: () => void) {
  const nodes = new Map<number, TreeNode>()
  /** Counts the changes of the nodes: only what they come to is watched, so that many hundreds stay quick. */
  const changes = ref(0)
  const state = ref<'loading' | 'failed' | 'empty' | 'ready'>('loading')
  const activeId = ref<number>()
  /** Levels below the company that were loaded. */
  const depth = ref(0)
  let lastId = 0
  let root: TreeNode | undefined
  let arriving: TreeNode | undefined

  function add({ children, ...data }: GraphNode, parent?: TreeNode): TreeNode {
    const node: TreeNode = {
      id: ++lastId,
      parent,
      data,
      depth: parent ? parent.depth + 1 : 0,
      isOpen: false,
      isLoading: false,
    }
    nodes.set(node.id, node)
    if (children?.length) addLevel(node, children)
    return node
  }

  function addLevel(node: TreeNode, children: GraphNode[]) {
    if (children.length) depth.value = Math.max(depth.value, node.depth + 1)
    node.children = children.map((child) => add(child, node))
    node.isOpen = children.length > 0
  }

  function moveIn(node: TreeNode) {
    arriving = node
    changes.value++
    setTimeout(() => {
      if (arriving !== node) return
      arriving = undefined
      changes.value++
    }, arrivalTime)
  }

  const ask = (entid: string, isExpand: 0 | 1 = 0) =>
    $api.queryGraphics({ entid, dataType: rules().dataType, isExpand })

  /** Each tree drops what was asked for the one before. */
  const beginTree = latestOnly()
  let isWanted = beginTree()

  async function load(isExpand: 0 | 1 = 0) {
    const isAsked = (isWanted = beginTree())
    nodes.clear()
    root = undefined
    activeId.value = undefined
    depth.value = 0
    state.value = 'loading'
    changes.value++
    try {
      const reply = await ask(rules().entid, isExpand)
      if (!isAsked()) return
      // The login has ended. The tree comes after the next one.
      if (!reply) push(() => isAsked() && load(isExpand))
      if (!reply?.data?.entname) throw new Error('No company')
      root = add(reply.data)
      state.value = root.children ? 'ready' : 'empty'
      moveIn(root)
    } catch (error) {
      if (!isAsked()) return
      logFailure('股权图谱', error)
      state.value = 'failed'
    }
  }

  async function loadLevel(node: TreeNode) {
    const isAsked = isWanted
    node.isLoading = true
    try {
      const reply = await ask(node.data.entid || node.data.relationEntid || '')
      if (!isAsked() || !reply) return
      addLevel(node, reply.data?.children ?? [])
      moveIn(node)
    } catch (error) {
      if (!isAsked()) return
      logFailure('股权图谱', error)
      onFailure()
    } finally {
      node.isLoading = false
      changes.value++
    }
  }

  /** Opens or closes a node. True when the screen has no room for the level below it. */
  function toggle(node: TreeNode) {
    if (!node.depth) return false
    activeId.value = node.id
    if (isPerson(node) || node.isLoading || node.depth >= levelLimit.landscape) return false
    if (!rules().landscape && node.depth >= levelLimit.portrait) return true
    if (!node.children) void loadLevel(node)
    else if (node.children.length) node.isOpen = !node.isOpen
    changes.value++
    return false
  }

  /** What an upright screen can't show stays closed when the screen lies down again. */
  function closeDeepest() {
    for (const node of nodes.values()) if (node.depth === levelLimit.portrait) node.isOpen = false
    changes.value++
  }

  const rows = computed(() => {
    const { filterRatio, landscape } = rules()
    const limit = landscape ? levelLimit.landscape : levelLimit.portrait
    const found: TreeRow[] = []
    function show(node: TreeNode, index: number, trunks: number[]) {
      const { isOpen, isLoading, parent, depth, children = [] } = node
      const isArriving = Boolean(parent && parent === arriving)
      found.push({ node, isOpen, isLoading, canOpen: canOpen(node), isArriving, trunks, index })
      if (!isOpen || depth >= limit) return
      const shown = children.filter(({ data }) => compareValueByRule(filterRatio, data.fundedRatio))
      const passing = [...trunks, depth]
      shown.forEach((child, place) => show(child, place, place < shown.length - 1 ? passing : trunks))
    }
    if (changes.value && root) show(root, 0, [])
    return found
  })

  return { rows, state, depth, activeId, load, toggle, closeDeepest }
}
