import { isTellingNull } from '../../app/core/tidyPayload'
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

const keyOf = ({ key }: Node): string => nameOf(key) || key?.value

/** Every field below a node, with its type, and the names of all fields of its record. */
const fieldsBelow = (node: Node, beside: Record<string, true> = {}): Node[] => {
  if (!node || typeof node !== 'object') return []
  const below = Object.values(node).flatMap(one => {
    if (!Array.isArray(one)) return fieldsBelow(one)
    const names = Object.fromEntries(one.map(field => [keyOf(field ?? {}), true as const]))
    return one.flatMap(field => fieldsBelow(field, names))
  })
  return node.type === 'TSPropertySignature' && node.typeAnnotation ? [{ ...node, beside }, ...below] : below
}

/**
 * The names of the fields in which an answered record needs a list. No other record may have something else there.
 * None may promise a null that the client takes out of all answers.
 */
export const listFields = (): string[] => {
  const all = services()
  const inRows = all.flatMap(({ typed }) => typed ?? [])
  const records = declarationsFor(all.map(({ module, answers: text }) => ({ module, text })))
  const needed = new Set<string>()
  const others = new Set<string>()
  const nulls = new Set<string>()
  for (const { module, node } of [...inRows, ...records])
    for (const field of fieldsBelow(node)) {
      const { typeAnnotation, optional, beside } = field
      const name = keyOf(field)
      const type = typeAnnotation.typeAnnotation
      if (mayBeNull(type) && !isTellingNull(name, beside)) nulls.add(`${name} in ${module.file}`)
      if (!isList(module, type)) others.add(name)
      else if (!optional && !mayBeNull(type)) needed.add(name)
    }
  const doubtful = [...needed].filter(name => others.has(name))
  if (doubtful.length)
    throw new Error(
      `A list in one answered record, and something else in another: ${doubtful}. Make the list optional.`,
    )
  if (nulls.size)
    throw new Error(
      `An answer's field that is null arrives as left out: write "?" for "| null". ${[...nulls]}`,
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
