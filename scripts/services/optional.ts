import { join } from 'node:path'
import { find, moduleOf, type Node } from './modules'
import { services } from './rows'
import { argumentsOf, fieldsOf, nameOf, scopeIn, type Typed } from './shapes'

/** The records in a type: of all that a list or a choice of types may hold. */
const recordsIn = ({ module, node, scope }: Typed): Typed[] => {
  const within = (one: Node) => recordsIn({ module, node: one, scope })
  if (node.type === 'TSArrayType') return within(node.elementType)
  if (node.type === 'TSParenthesizedType' || node.type === 'TSTypeOperator')
    return within(node.typeAnnotation)
  if (node.type === 'TSUnionType') return node.types.flatMap(within)
  if (node.type !== 'TSTypeReference') return [{ module, node, scope }]
  const name = nameOf(node.typeName)
  const stands = scope.get(name)
  if (stands) return recordsIn(stands)
  if (name === 'Array' || name === 'ReadonlyArray') return within(argumentsOf(node)[0])
  const found = find(module, name)
  if (found?.node.type !== 'TSTypeAliasDeclaration') return [{ module, node, scope }]
  const inside = scopeIn(found.node, argumentsOf(node), module, scope)
  return recordsIn({ module: found.module, node: found.node.typeAnnotation, scope: inside })
}

/**
 * The fields that records of a type need not have: "list.headimg" is the field of a record that stands in
 * `list`, and `holder` is the name of where the type itself stands.
 */
const optionalIn = (root: Typed, holder: string): string[] => {
  const areOptional = new Map<string, boolean>()
  const seen = new Set<string>()
  const visit = (type: Typed, holder: string) => {
    for (const record of recordsIn(type)) {
      const key = `${holder} ${record.module.file} ${record.node.start}`
      if (seen.has(key)) continue
      seen.add(key)
      for (const { name, optional, typed } of fieldsOf(record.module, record.node, record.scope)) {
        const field = `${holder}.${name}`
        areOptional.set(field, optional && areOptional.get(field) !== false)
        if (typed) visit(typed, name)
      }
    }
  }
  visit(root, holder)
  return [...areOptional.keys()].filter(field => areOptional.get(field))
}

/** What the client keeps of the user: whatever is missing there is missing on all later screens of a test. */
const KEPT = '/remote/personal/info/detail'

/** What the answer of each service need not have, by its path. */
export const optionalFields = (): Record<string, string[]> =>
  Object.fromEntries(
    services().map(({ path, answers, typed }) => {
      // The rows of a page stand in its `list`.
      const holder = answers.startsWith('page of ') ? 'list' : 'data'
      return [path, typed && path !== KEPT ? optionalIn(typed, holder) : []]
    }),
  )

/**
 * What the records among a route's parameters need not have. The parameters themselves are not among it, nor are
 * ids and codes: a screen may take several kinds of records, and needs the one by which this kind is named.
 */
export const optionalInParams = (folder: string, name: string): string[] => {
  const module = moduleOf(join(__dirname, '../..', folder, 'routes.ts'))
  const rows = [...module.declared.values()].flatMap(
    ({ init }) => (init?.expression ?? init)?.properties ?? [],
  )
  const call = rows.find(({ key }) => nameOf(key) === name)?.value
  const [node] = call ? argumentsOf(call) : []
  if (!node) return []
  const all = optionalIn({ module, node, scope: new Map() }, 'params')
  return all.filter(field => !/^params\.|(\.id|Id|[cC]ode)$/.test(field))
}
