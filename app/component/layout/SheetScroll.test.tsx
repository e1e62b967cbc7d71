import { readdirSync, readFileSync } from 'node:fs'
import { parse } from '@babel/parser'

const SCROLLS = /^(ScrollView|FlatList|SectionList|ScrollContainer)$/
const CATCHERS = /^(Press|Pressable|\w+Popup|ModalMask|DialogCard)$/
const CLAIM = /^on(Start|Move)ShouldSetResponder$/

/** The scroll views that stand in something which catches taps. */
const caughtIn = (file: string) => {
  const found: string[] = []
  const walk = (node: any, catcher = ''): void => {
    if (!node || typeof node !== 'object') return
    if (node.type !== 'JSXElement') return Object.values(node).forEach(part => void walk(part, catcher))
    const { name, attributes } = node.openingElement
    if (catcher && SCROLLS.test(name.name))
      found.push(`${file}:${node.loc.start.line} ${name.name} in ${catcher}`)
    walk(attributes, catcher)
    const catches = CATCHERS.test(name.name) || attributes.some((one: any) => CLAIM.test(one.name?.name))
    walk(node.children, catches ? name.name : catcher)
  }
  const text = readFileSync(file, 'utf8')
  if (/<(ScrollView|FlatList|SectionList|ScrollContainer)\b/.test(text))
    walk(parse(text, { sourceType: 'module', plugins: ['typescript', 'jsx'] }).program)
  return found
}

test('what scrolls in a dialog, a sheet or a pressable is a SheetScroll, else Android keeps the finger from it', () => {
  const files = readdirSync('app', { recursive: true, encoding: 'utf8' }).filter(file =>
    /(?<!\.test)\.tsx$/.test(file),
  )
  expect(files.flatMap(file => caughtIn(`app/${file}`))).toEqual([])
})
