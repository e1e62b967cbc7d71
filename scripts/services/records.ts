import { relative } from 'node:path'
import { type Found, find, type Module, type Node } from './modules'

const ROOT = `${__dirname}/../..`

/** The values with which a constant shows. A number below 0 is a unary expression. */
const VALUES = ['ArrayExpression', 'ObjectExpression', 'NumericLiteral', 'UnaryExpression']

const isRecord = ({ type, init }: Node): boolean =>
  type.startsWith('TS') || VALUES.includes((init?.expression ?? init)?.type)

/** The source of a declaration, with the comment above it. */
const sourceOf = ({ module: { text }, node }: Found): string => {
  const { start, end } = node
  const line = text.lastIndexOf('\n', start) + 1
  const above = /\/\*\*(?:(?!\*\/)[\s\S])*\*\/\n$/.exec(text.slice(0, line))?.[0] ?? ''
  return above + text.slice(line, end).replace(/^export /, '')
}

const COMMENT = /\/\*[\s\S]*?\*\//g

/** The names in a type: of other types, of constants after `typeof`, and those that its comments have in backticks. */
const namesIn = (text: string): string[] => {
  const comments = text.match(COMMENT) ?? []
  const code = text.replace(COMMENT, '').replace(/'[^']*'/g, '')
  return [
    ...(code.match(/\b[A-Z]\w*|(?<=typeof )\w+/g) ?? []),
    ...(comments.join().match(/(?<=`)\w+(?=`)/g) ?? []),
  ]
}

/** Types as they stand in a file. */
export type Types = { module: Module; text: string }[]

/** The declarations that some types name, and those that these name in turn. */
export const declarationsFor = (types: Types): Found[] => {
  const taken = new Map<Node, Found>()
  const take = (module: Module, text: string) => {
    for (const name of namesIn(text)) {
      const found = find(module, name)
      if (!found || taken.has(found.node) || !isRecord(found.node)) continue
      taken.set(found.node, found)
      take(found.module, sourceOf(found))
    }
  }
  for (const { module, text } of types) take(module, text)
  return [...taken.values()]
}

/** The source of these declarations, by their files. */
export const recordsFor = (types: Types): Map<string, string[]> => {
  const byFile = new Map<string, Found[]>()
  for (const found of declarationsFor(types)) {
    const file = relative(ROOT, found.module.file)
    byFile.set(file, [...(byFile.get(file) ?? []), found])
  }
  return new Map(
    [...byFile]
      .sort(([a], [b]) => (a < b ? -1 : 1))
      .map(([file, all]) => [file, all.sort((a, b) => a.node.start - b.node.start).map(sourceOf)]),
  )
}
