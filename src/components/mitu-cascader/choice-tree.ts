import type { DictTreeNode } from '@/api/customers'

/** Deeper levels can't be chosen. */
export const treeLevels = 3

/** How a choice shows in the tree. */
export interface Marks {
  /** Codes of the nodes that some of the choice lies below. */
  partly: Set<string>
  isWhole: (node: DictTreeNode) => boolean
}

/**
 * A tree in which nodes are chosen at every level. A choice is the list of codes of the highest nodes that are
 * chosen whole, in the order of the tree.
 */
export class ChoiceTree {
  /** Each node with those above it, from the top. The map has the order of the tree. */
  private readonly paths = new Map<string, DictTreeNode[]>()
  private readonly places = new Map<string, number>()

  constructor(readonly roots: DictTreeNode[]) {
    this.add(roots, [])
  }

  private add(nodes: DictTreeNode[], above: DictTreeNode[]) {
    for (const node of nodes) {
      const path = [...above, node]
      this.places.set(node.code, this.paths.size)
      this.paths.set(node.code, path)
      this.add(this.childrenOf(node), path)
    }
  }

  readonly pathOf = (code: string) => this.paths.get(code) ?? []

  readonly childrenOf = (node?: DictTreeNode) =>
    node && this.pathOf(node.code).length < treeLevels ? (node.children ?? []) : []

  marksOf(choice: string[]): Marks {
    const chosen = new Set(choice)
    return {
      partly: new Set(choice.flatMap((code) => this.pathOf(code).slice(0, -1)).map(({ code }) => code)),
      isWhole: ({ code }) => this.pathOf(code).some((node) => chosen.has(node.code)),
    }
  }

  tick = (choice: string[], node: DictTreeNode) => this.joined([...this.without(choice, node), node.code])

  untick(choice: string[], node: DictTreeNode) {
    const path = this.pathOf(node.code)
    const top = path.findIndex(({ code }) => choice.includes(code))
    // Of a node above that was chosen whole, everything beside the way down stays chosen.
    const beside = path
      .slice(top, -1)
      .flatMap((above, level) => this.childrenOf(above).filter((child) => child !== path[top + level + 1]))
    return top < 0
      ? this.without(choice, node)
      : this.joined([...this.without(choice, path[top]!), ...beside.map(({ code }) => code)])
  }

  private without = (choice: string[], node: DictTreeNode) =>
    choice.filter((code) => !this.pathOf(code).includes(node))

  /** A choice from codes of any level: a node whose children are all chosen stands for them. */
  joined(codes: string[]) {
    const chosen = new Set(codes)
    for (let level = treeLevels - 1; level > 0; level--)
      for (const parent of new Set([...chosen].flatMap((code) => this.pathOf(code)[level - 1] ?? []))) {
        const children = this.childrenOf(parent)
        if (!children.length || !children.every(({ code }) => chosen.has(code))) continue
        for (const { code } of children) chosen.delete(code)
        chosen.add(parent.code)
      }
    // The backend may know codes that the tree no longer has.
    const placeOf = (code: string) => this.places.get(code) ?? Infinity
    return [...chosen].sort((one, other) => (placeOf(one) < placeOf(other) ? -1 : 1))
  }

  /** The code path of each chosen leaf. */
  collectPaths(choice: string[]) {
    const collect = (node: DictTreeNode): string[][] => {
      const children = this.childrenOf(node)
      return children.length ? children.flatMap(collect) : [this.pathOf(node.code).map(({ code }) => code)]
    }
    return choice.flatMap((code) => {
      const node = this.pathOf(code).at(-1)
      return node ? collect(node) : [[code]]
    })
  }

  /** The choice in words: 上海市,浙江省:杭州市:滨江区,萧山区 */
  namesOf(choice: string[]) {
    const { partly, isWhole } = this.marksOf(choice)
    const write = (nodes: DictTreeNode[]): string =>
      nodes
        .flatMap((node) => {
          if (isWhole(node)) return [node.name]
          return partly.has(node.code) ? [`${node.name}:${write(this.childrenOf(node))}`] : []
        })
        .join(',')
    return write(this.roots)
  }
}
