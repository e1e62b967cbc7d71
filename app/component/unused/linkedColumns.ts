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
