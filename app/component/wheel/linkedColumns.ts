interface Node {
  label: string
  children?: Node[]
}

/** Columns of which each holds the children of what is chosen in the one before, as with areas. */
export const linkedColumns =
  (tree: readonly Node[], depth: number) =>
  (chosen: readonly string[]): string[][] => {
    const columns: string[][] = []
    let nodes = tree
    for (let level = 0; level < depth; level++) {
      columns.push(nodes.map(({ label }) => label))
      nodes = (nodes.find(({ label }) => label === chosen[level]) ?? nodes[0])?.children ?? []
    }
    return columns
  }

/** The nodes behind the chosen texts, from the top down. */
export const chosenNodes = <T extends Node>(tree: readonly T[], chosen: readonly string[]): T[] => {
  const found: T[] = []
  let nodes = tree
  for (const text of chosen) {
    const node = nodes.find(({ label }) => label === text)
    if (!node) break
    found.push(node)
    nodes = (node.children ?? []) as T[]
  }
  return found
}
