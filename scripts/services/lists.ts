import { find, type Module, type Node } from './modules'
import { declarationsFor } from './records'
import { services } from './rows'
import { nameOf } from './shapes'

const isNothing = ({ type }: Node) => type === 'TSNullKeyword' || type === 'TSUndefinedKeyword'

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

/** The names of the fields that hold a list in every answered record that has them. */
export const listFields = (): string[] => {
  const all = services()
  const inRows = all.flatMap(({ typed }) => typed ?? [])
  const records = declarationsFor(all.map(({ module, answers: text }) => ({ module, text })))
  const areLists = new Map<string, boolean>()
  for (const { module, node } of [...inRows, ...records])
    for (const { key, typeAnnotation } of fieldsBelow(node)) {
      const name = nameOf(key) || key.value
      areLists.set(name, areLists.get(name) !== false && isList(module, typeAnnotation.typeAnnotation))
    }
  return [...areLists.keys()].filter(name => areLists.get(name)).sort()
}

/** The text of `app/core/listFields.ts`. */
export const listFieldsModule = (): string => `/**
 * The fields of answered records that are lists. \`npm run services\` writes this file from the records' types.
 * A name that also stands for something else, such as \`value\`, is not among them.
 */
export const LIST_FIELDS = [
${listFields()
  .map(name => `  '${name}',\n`)
  .join('')}]
`
