import { find, type Module, type Node, textOf } from './modules'

/** What the names of type parameters and arguments stand for. */
export type Scope = Map<string, Typed>

/** A type with the file that it stands in, and what the names around it stand for. */
export interface Typed {
  module: Module
  node: Node
  scope: Scope
}

export interface Field {
  name: string
  type: string
  optional: boolean
  /** What the comment above it says. */
  note?: string
  /** The type itself, where it is written out. */
  typed?: Typed
}

export const argumentsOf = (node: Node): Node[] => (node.typeArguments ?? node.typeParameters)?.params ?? []

export const nameOf = (node: Node): string => node?.name?.name ?? node?.name ?? ''

/** The comment above a node, in one line. */
export const noteOf = ({ leadingComments = [] }: Node): string =>
  leadingComments
    .filter((one: Node) => one.type === 'CommentBlock')
    .map((one: Node) => one.value.replace(/\s*\n\s*\*?\s*/g, ' ').replace(/^\*+\s*|\s*$/g, ''))
    .join(' ')

/** The scope inside a declaration with type parameters. */
export const scopeIn = (declared: Node, given: Node[], module: Module, scope: Scope): Scope =>
  new Map(
    (declared.typeParameters?.params ?? []).flatMap((one: Node, at: number) =>
      given[at] ? [[nameOf(one), { module, node: given[at], scope }] as const] : [],
    ),
  )

/** A type's text, with the type parameters replaced. */
export const typeText = (module: Module, node: Node, scope: Scope): string => {
  let text = textOf(module, node)
  for (const [name, one] of scope)
    if (new RegExp(`\\b${name}\\b`).test(text))
      text = text.replace(new RegExp(`\\b${name}\\b`, 'g'), () => typeText(one.module, one.node, one.scope))
  return text
}

/** The literal names that a type allows, as `Pick` and `Omit` take them. */
const keysOf = (module: Module, node: Node, scope: Scope = new Map()): string[] => {
  if (node.type === 'TSLiteralType') return [node.literal.value]
  if (node.type === 'TSParenthesizedType') return keysOf(module, node.typeAnnotation, scope)
  if (node.type === 'TSUnionType') return node.types.flatMap((one: Node) => keysOf(module, one, scope))
  if (node.type === 'TSIndexedAccessType') {
    const list = node.objectType.typeAnnotation ?? node.objectType
    const found = find(module, nameOf(list.exprName))
    const value = found?.node.init?.expression ?? found?.node.init
    return (value?.elements ?? []).map((one: Node) => one.value)
  }
  if (node.type !== 'TSTypeReference') return []
  const [all, without] = argumentsOf(node)
  const name = nameOf(node.typeName)
  const stands = scope.get(name)
  if (stands) return keysOf(stands.module, stands.node, stands.scope)
  if (name === 'Exclude')
    return keysOf(module, all, scope).filter(key => !keysOf(module, without, scope).includes(key))
  const found = find(module, name)
  return found?.node.typeAnnotation ? keysOf(found.module, found.node.typeAnnotation) : []
}

const signature = (module: Module, scope: Scope) => (one: Node) =>
  one.type === 'TSPropertySignature'
    ? [
        {
          name: one.key.name ?? one.key.value,
          type: one.typeAnnotation ? typeText(module, one.typeAnnotation.typeAnnotation, scope) : 'any',
          optional: Boolean(one.optional),
          note: noteOf(one),
          typed: one.typeAnnotation && { module, node: one.typeAnnotation.typeAnnotation, scope },
        },
      ]
    : []

/** The fields of a record's type. */
export const fieldsOf = (module: Module, node: Node, scope: Scope = new Map()): Field[] => {
  const again = (one: Node) => fieldsOf(module, one, scope)
  if (node.type === 'TSParenthesizedType') return again(node.typeAnnotation)
  if (node.type === 'TSTypeLiteral') return node.members.flatMap(signature(module, scope))
  if (node.type === 'TSIntersectionType') return node.types.flatMap(again)
  if (node.type === 'TSMappedType') {
    const keys = keysOf(module, node.constraint ?? node.typeParameter.constraint, scope)
    const type = typeText(module, node.typeAnnotation, scope)
    const typed = { module, node: node.typeAnnotation, scope }
    return keys.map(name => ({ name, type, optional: Boolean(node.optional), typed }))
  }
  if (node.type !== 'TSTypeReference' && node.type !== 'TSInterfaceHeritage' && !node.expression) return []
  const name = nameOf(node.typeName ?? node.expression)
  const given = argumentsOf(node)
  const stands = scope.get(name)
  if (stands) return fieldsOf(stands.module, stands.node, stands.scope)
  if (name === 'Partial') return again(given[0]).map(field => ({ ...field, optional: true }))
  if (name === 'Record')
    return keysOf(module, given[0], scope).map(key => ({
      name: key,
      type: typeText(module, given[1], scope),
      optional: false,
      typed: { module, node: given[1], scope },
    }))
  if (name === 'Pick' || name === 'Omit') {
    const keys = keysOf(module, given[1], scope)
    return again(given[0]).filter(field => keys.includes(field.name) === (name === 'Pick'))
  }
  const found = find(module, name)
  if (!found) return []
  const inside = scopeIn(found.node, given, module, scope)
  if (found.node.type === 'TSTypeAliasDeclaration')
    return fieldsOf(found.module, found.node.typeAnnotation, inside)
  return [
    ...(found.node.extends ?? []).flatMap((one: Node) => fieldsOf(found.module, one, inside)),
    ...(found.node.body?.body ?? []).flatMap(signature(found.module, inside)),
  ]
}
