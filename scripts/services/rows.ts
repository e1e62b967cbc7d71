import { join } from 'node:path'
import { type Found, find, type Module, moduleOf, type Node, textOf } from './modules'
import { type Field, fieldsOf, nameOf, noteOf, type Scope, scopeIn, type Typed, typeText } from './shapes'
import { rows } from './tables'

export interface Service {
  verb: string
  path: string
  names: string[]
  note: string
  takes: Field[]
  answers: string
  /** The type that `answers` tells of. */
  typed?: Typed
  /** Where the names in its types are declared. */
  module: Module
}

/** An expression with what the names around it stand for. */
interface Part {
  module: Module
  node: Node
  types: Scope
  values: Map<string, Part>
}

const plain = (node: Node): Node =>
  ['TSAsExpression', 'TSSatisfiesExpression', 'ParenthesizedExpression'].includes(node.type)
    ? plain(node.expression)
    : node

const partOf = ({ module, node }: Found): Part => ({
  module,
  node: plain(node.init ?? node),
  types: new Map(),
  values: new Map(),
})

/** Follows a name to what it stands for, and `table.row` to the row. */
const resolve = (part: Part): Part => {
  const { node, module, values } = part
  if (node.type === 'Identifier') {
    const known = values.get(node.name)
    if (known) return resolve(known)
    const found = find(module, node.name)
    return found?.node.init ? resolve(partOf(found)) : part
  }
  if (node.type !== 'MemberExpression') return part
  const owner = resolve({ ...part, node: node.object })
  const key = nameOf(node.property)
  if (owner.node.type === 'CallExpression') {
    const { pack, answer } = piecesOf(owner)
    return resolve(key === 'pack' ? pack : answer)
  }
  const property = owner.node.properties?.find((one: Node) => nameOf(one.key) === key)
  return property ? resolve({ ...owner, node: plain(property.value) }) : part
}

/** The two last arguments of `get` or `post`, also of one that stands in a function for several rows. */
const piecesOf = (call: Part): { pack: Part; answer: Part } => {
  const { callee, arguments: given, typeArguments, typeParameters } = call.node
  const at = (node: Node): Part => ({ ...call, node: plain(node) })
  const name = nameOf(callee)
  if (name === 'get' || name === 'post') return { pack: at(given[1]), answer: at(given[2]) }
  const maker = resolve(at(callee))
  const types = scopeIn(maker.node, (typeArguments ?? typeParameters)?.params ?? [], call.module, call.types)
  const values = new Map<string, Part>(
    maker.node.params.flatMap((one: Node, index: number) =>
      given[index] ? [[nameOf(one), at(given[index])] as const] : [],
    ),
  )
  return piecesOf({ module: maker.module, node: plain(maker.node.body), types, values })
}

const typeArgumentOf = (node: Node): Node => (node.typeArguments ?? node.typeParameters)?.params[0]

/** The fields of what a function's parameters are called, by their names. */
const parametersOf = ({ module, node, types }: Part): Map<string, Field> =>
  new Map(
    node.params.flatMap((given: Node) => {
      const target = given.left ?? given
      const annotation = target.typeAnnotation?.typeAnnotation
      if (!annotation) return []
      if (target.type === 'ObjectPattern')
        return fieldsOf(module, annotation, types).map(field => [field.name, field] as const)
      const type = typeText(module, annotation, types)
      return [[target.name, { name: target.name, type, optional: Boolean(target.optional) }] as const]
    }),
  )

/** A field that several of the joined records have is sent once, and always if one of them needs it. */
const merged = (fields: Field[]): Field[] => {
  const byName = new Map<string, Field>()
  for (const field of fields) {
    const known = byName.get(field.name)
    byName.set(field.name, known ? { ...known, optional: known.optional && field.optional } : field)
  }
  return [...byName.values()]
}

/** What a row sends. */
const fieldsSent = (given: Part): Field[] => {
  const part = resolve(given)
  const { module, node, types } = part
  if (node.type === 'TSInstantiationExpression') return fieldsOf(module, typeArgumentOf(node), types)
  if (node.type !== 'ArrowFunctionExpression') return []
  const known = parametersOf(part)
  const record = node.params[0]?.typeAnnotation?.typeAnnotation
  const body = plain(node.body)
  if (body.type !== 'ObjectExpression') return record ? fieldsOf(module, record, types) : []
  return body.properties.flatMap((one: Node) => {
    if (one.type === 'SpreadElement') {
      if (one.argument.type === 'CallExpression') return fieldsSent({ ...part, node: one.argument.callee })
      const named = body.properties.map((other: Node) => nameOf(other.value))
      return [...known.values()].filter(field => !named.includes(field.name))
    }
    const value = plain(one.value.type === 'LogicalExpression' ? one.value.left : one.value)
    const field = known.get(nameOf(value))
    const type = value.type === 'CallExpression' ? 'JSON text' : textOf(module, value)
    return [{ type, optional: false, ...field, name: nameOf(one.key) }]
  })
}

const READS: Record<string, (type: string) => string> = {
  gives: type => type,
  givesOrNull: type => `${type}, or nothing`,
  givesList: type => `list of ${type}`,
  givesPage: type => `page of ${type}`,
}

const answerOf = (given: Part): Pick<Service, 'answers' | 'typed'> => {
  const { module, node, types: scope } = resolve(given)
  const read = READS[nameOf(node.expression)]
  if (!read) return { answers: 'nothing' }
  const type = typeArgumentOf(node)
  return { answers: read(typeText(module, type, scope)), typed: { module, node: type, scope } }
}

const propertiesIn = (module: Module): Map<string, Node> =>
  new Map(
    [...module.declared.values()].flatMap(one =>
      (one.init ? (plain(one.init).properties ?? []) : []).map((property: Node) => [
        nameOf(property.key),
        property,
      ]),
    ),
  )

/** Every service that the client asks for, once. */
export const services = (): Service[] => {
  const all = new Map<string, Service>()
  for (const { name, file, verb, path } of rows) {
    const known = all.get(`${verb} ${path}`)
    if (known) {
      if (!known.names.includes(name)) known.names.push(name)
      continue
    }
    const module = moduleOf(join(__dirname, '../../app', file))
    const property = propertiesIn(module).get(name)
    if (!property) continue
    const row = plain(property.value)
    /** A function of the same file that makes this row and others. */
    const maker = module.declared.get(nameOf(row.callee))
    const { pack, answer } = piecesOf({
      module,
      node: row,
      types: new Map(),
      values: new Map(),
    })
    all.set(`${verb} ${path}`, {
      verb,
      path,
      names: [name],
      module,
      note: noteOf(property) || noteOf(maker ?? {}),
      takes: merged(fieldsSent(pack)),
      ...answerOf(answer),
    })
  }
  return [...all.values()].sort((a, b) => (a.path < b.path ? -1 : 1))
}
