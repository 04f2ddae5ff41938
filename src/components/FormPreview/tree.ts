/** A row of a tree that the server sends as a flat list. */
export interface FlatNode {
  key: string
  parent: string
  /** How deep it lies: as many parts as this path has. */
  path: string
  title: string
  /** What the form stores for it; one without cannot be picked. */
  value?: string
}

export interface Node extends FlatNode { children?: Node[] }

const depthOf = ({ path }: FlatNode) => path.split('/').filter(Boolean).length

/** Links the rows, the shallowest first. A row whose parent is missing stands on top. */
export function linkNodes(rows: FlatNode[]): Node[] {
  const nodes: Node[] = rows.map(row => ({ ...row })).sort((a, b) => depthOf(a) - depthOf(b))
  const byKey = new Map(nodes.map(node => [node.key, node]))
  const top: Node[] = []
  for (const node of nodes) {
    const parent = byKey.get(node.parent)
    if (parent && parent !== node)
      (parent.children ??= []).push(node)
    else
      top.push(node)
  }
  return top
}

/** The nodes on the ways to those that are wanted, each with its ancestors. */
export function waysTo(nodes: Node[], isWanted: (node: Node) => boolean): Node[] {
  return nodes.flatMap((node) => {
    const below = waysTo(node.children ?? [], isWanted)
    return below.length > 0 || isWanted(node) ? [node, ...below] : []
  })
}
