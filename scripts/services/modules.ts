import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { parse } from '@babel/parser'

/** A node of the syntax tree. */
export type Node = any

/** A file with what it declares at its top, and where its imports come from. */
export interface Module {
  file: string
  text: string
  declared: Map<string, Node>
  imported: Map<string, { from: string; name: string }>
}

/** Something declared, with the file that it stands in. */
export interface Found {
  module: Module
  node: Node
}

const modules = new Map<string, Module>()

const pathOf = (file: string, from: string): string =>
  [`${join(dirname(file), from)}.ts`, `${join(dirname(file), from)}.tsx`].find(existsSync) ?? ''

export const moduleOf = (file: string): Module => {
  const known = modules.get(file)
  if (known) return known
  const text = readFileSync(file, 'utf8')
  const module: Module = { file, text, declared: new Map(), imported: new Map() }
  modules.set(file, module)
  const { program } = parse(text, { sourceType: 'module', plugins: ['typescript', 'jsx'] })
  for (const statement of program.body as Node[]) {
    if (statement.type === 'ImportDeclaration' && statement.source.value.startsWith('.'))
      for (const { local, imported } of statement.specifiers)
        if (imported) module.imported.set(local.name, { from: statement.source.value, name: imported.name })
    const declaration = statement.declaration ?? statement
    if (declaration.id) module.declared.set(declaration.id.name, declaration)
    for (const one of declaration.declarations ?? [])
      module.declared.set(one.id.name, { leadingComments: statement.leadingComments, ...one })
  }
  return module
}

/** Finds what a name means in a file, through its imports. */
export const find = (module: Module, name: string): Found | null => {
  const node = module.declared.get(name)
  if (node) return { module, node }
  const source = module.imported.get(name)
  const file = source && pathOf(module.file, source.from)
  return file ? find(moduleOf(file), source.name) : null
}

/** The text of a node in one line. */
export const textOf = ({ text }: Module, { start, end }: Node): string =>
  text
    .slice(start, end)
    .replace(/\/\*.*?\*\/|\/\/.*/gs, '')
    .replace(/\s*\n\s*/g, ' ')
    .replace(/([[(<]) (\| )?/g, '$1')
    .replace(/,? ([\])])/g, '$1')
    .trim()
