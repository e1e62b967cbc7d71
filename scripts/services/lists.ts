import { find, type Module, type Node } from './modules'
import { declarationsFor } from './records'
import { services } from './rows'
import { nameOf } from './shapes'

const isNothing = ({ type }: Node) => type === 'TSNullKeyword' || type === 'TSUndefinedKeyword'

const mayBeNull = ({ type, types = [] }: Node) => type === 'TSUnionType' && types.some(isNothing)

/** Whether all values of a type are lists, but for null. */
const isList = (module: Module, node: Node): boolean => {
  if (node.type === 'TSArrayType' || node.type === 'TSTupleType') return true
  if (node.type === 'TSParenthesizedType' || node.type === 'TSTypeOperator')
    return isList(module, node.typeAnnotation)
  if (node.type === 'TSUnionType')
    return node.types.filter((one: Node) => !isNothing(one)).every((one: Node) => isList(module, one))
  if (node.type !== 'TSTypeReference') return false
  const name = nameOf(node.typeName)
  if (name === 'Array' || name === 'ReadonlyArray') return true
  const alias = find(module, name)
  return alias?.node.type === 'TSTypeAliasDeclaration' && isList(alias.module, alias.node.typeAnnotation)
}

/** Every field below a node, with its type. */
const fieldsBelow = (node: Node): Node[] => {
  if (!node || typeof node !== 'object') return []
  const below = Object.values(node).flatMap(one => (Array.isArray(one) ? one : [one]).flatMap(fieldsBelow))
  return node.type === 'TSPropertySignature' && node.typeAnnotation ? [node, ...below] : below
}

/** The names of the fields in which an answered record needs a list. No other record may have something else there. */
export const listFields = (): string[] => {
  const all = services()
  const inRows = all.flatMap(({ typed }) => typed ?? [])
  const records = declarationsFor(all.map(({ module, answers: text }) => ({ module, text })))
  const needed = new Set<string>()
  const others = new Set<string>()
  for (const { module, node } of [...inRows, ...records])
    for (const { key, typeAnnotation, optional } of fieldsBelow(node)) {
      const name = nameOf(key) || key.value
      const type = typeAnnotation.typeAnnotation
      if (!isList(module, type)) others.add(name)
      else if (!optional && !mayBeNull(type)) needed.add(name)
    }
  const doubtful = [...needed].filter(name => others.has(name))
  if (doubtful.length)
    throw new Error(
      `A list in one answered record, and something else in another: ${doubtful}. Make the list optional.`,
    )
  return [...needed].sort()
}

/** The text of `app/core/listFields.ts`. */
export const listFieldsModule = (): string => `/**
 * The fields in which answered records need a list. \`npm run services\` writes this file from the records' types.
 */
export const LIST_FIELDS = [
${listFields()
  .map(name => `  '${name}',\n`)
  .join('')}]
`
