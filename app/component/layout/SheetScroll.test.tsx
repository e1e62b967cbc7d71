import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { parse } from '@babel/parser'

/** An element as the source has it, with the elements in its attributes and between its tags. */
interface Element {
  /** The component: the file and name of one of ours, else the name by which a library knows it. */
  id: string
  place: string
  takesTouches: boolean
  slots: Map<string, Part[]>
}
/** A name stands for what it holds, which may be an element that the parent has passed. */
type Part = Element | string

const SCROLLS = /^(ScrollView|FlatList|SectionList|FlashList)$/
const PRESSES = /^(Pressable|Touchable\w+)$/
const PRESS = 'app/component/buttons/Press.tsx#Press'
/** Their content takes the touch before whatever lies around them. */
const FREE = [
  'app/component/layout/SheetScroll.tsx#SheetScroll',
  'app/component/lists/CapturingList.tsx#CapturingList',
]
/** Its few tabs always fit, and a touch beside them is meant for the heading. */
const FITS = 'app/pages/myFavorite/directory/ranking/MerchantRankingBlock.tsx'

const readComponents = (file: string) => {
  const text = readFileSync(file, 'utf8')
  const { body } = parse(text, { sourceType: 'module', plugins: ['typescript', 'jsx'] }).program
  const hasPan = /onStartShouldSetPanResponder\b/.test(text)
  const ids = new Map<string, string>()

  const partsOf = (node: any): Part[] => {
    if (!node || typeof node !== 'object') return []
    if (node.type === 'Identifier') return [node.name]
    if (node.type !== 'JSXElement')
      return Object.entries(node).flatMap(([key, value]) =>
        /^loc$|^type|^params$/.test(key) ? [] : partsOf(value),
      )
    const { name, attributes } = node.openingElement
    const slots = new Map<string, Part[]>(attributes.map((one: any) => [one.name?.name, partsOf(one)]))
    const id = ids.get(name.name) ?? name.name ?? name.property.name
    const isPressed = PRESSES.test(id) || (id === PRESS && (slots.has('onPress') || slots.has('onLongPress')))
    const isPanned =
      hasPan && slots.get(undefined as never)?.some(part => /handlers|touches|gestures/i.test(String(part)))
    const takesTouches =
      isPressed ||
      Boolean(isPanned) ||
      [...slots.keys()].some(name => /^on(Start|Move)ShouldSetResponder/.test(name))
    slots.set('children', node.children.flatMap(partsOf))
    return [{ id, place: `${file}:${node.loc.start.line}`, takesTouches, slots }]
  }

  const found: [string, any][] = []
  for (const node of body as any[]) {
    const declared = node.declaration ?? node
    for (const { local, imported } of node.type === 'ImportDeclaration' ? node.specifiers : []) {
      const name = imported?.name ?? 'default'
      const from: string = node.source.value
      ids.set(local.name, from.startsWith('.') ? `${join(dirname(file), from)}.tsx#${name}` : name)
    }
    for (const { id, init, body } of declared.declarations ?? [declared]) {
      if (!id?.name || !(init ?? body)) continue
      const isDefault = node.type === 'ExportDefaultDeclaration'
      ids.set(id.name, `${file}#${isDefault ? 'default' : id.name}`)
      found.push([ids.get(id.name)!, init ?? body])
    }
  }
  return found.map(([id, code]) => [id, partsOf(code)] as const)
}

test('what scrolls in something that takes touches is a SheetScroll, else Android keeps the finger from it', () => {
  const files = readdirSync('app', { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test|\.web)\.tsx$/.test(file))
    .map(file => join('app', file))
  const components = new Map(files.flatMap(readComponents))

  /** Components that scroll, and what components put into something that takes touches, as `id children`. */
  const scrolling = new Set<string>()
  const taken = new Set<string>()
  const faults = new Set<string>()
  const walk = (parts: Part[], owner: string, taker: string) => {
    for (const part of parts) {
      if (typeof part === 'string') {
        if (taker) taken.add(`${owner} ${part}`)
        continue
      }
      const { id, place, slots } = part
      if ((SCROLLS.test(id) || scrolling.has(id)) && !slots.has('scrollEnabled')) {
        if (taker) faults.add(`${place} ${id} in ${taker}`)
        else if (!FREE.includes(owner)) scrolling.add(owner)
      }
      for (const [slot, inside] of slots) {
        const isTaken =
          slot === 'children' ? part.takesTouches || taken.has(`${id} children`) : taken.has(`${id} ${slot}`)
        walk(inside, owner, isTaken ? id : taker)
      }
    }
  }
  for (let known = -1; known < scrolling.size + taken.size; ) {
    known = scrolling.size + taken.size
    for (const [id, parts] of components) walk(parts, id, '')
  }
  expect(scrolling.size).toBeGreaterThan(100)
  expect([...faults].filter(fault => !fault.startsWith(FITS))).toEqual([])
})

test('what follows a finger also knows what to do when Android gives the finger to a page that scrolls', () => {
  const texts = readdirSync('app', { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.tsx?$/.test(file))
    .map(file => [file, readFileSync(join('app', file), 'utf8')])
  const following = texts.filter(([, text]) => /PanResponder\.create|onResponderMove=/.test(text))
  const faults = following.filter(([, text]) => !/on(Pan)?ResponderTerminate\b/.test(text))
  expect(following.length).toBeGreaterThan(10)
  expect(faults.map(([file]) => file)).toEqual([])
})
