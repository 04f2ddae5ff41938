export interface TreeNode<N> {
  children?: N[] | null
}

export interface TreeRow<N> {
  node: N
  depth: number
}

/** The nodes in their order, each followed by those below it; a closed node hides its own. */
export function walkTree<N extends TreeNode<N>>(nodes: N[], isOpen: (node: N) => boolean = () => true, depth = 0): TreeRow<N>[] {
  return nodes.flatMap(node => [
    { node, depth },
    ...(node.children && isOpen(node) ? walkTree(node.children, isOpen, depth + 1) : []),
  ])
}

export const allNodes = <N extends TreeNode<N>>(nodes: N[]) => walkTree(nodes).map(({ node }) => node)
