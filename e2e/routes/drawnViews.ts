import { StyleSheet } from 'react-native'
import { CapturedView } from '../../app/component/media/CapturedView'

/** A native view, or a text, as the test renderer holds it. */
interface DrawnView {
  tag: 'INSTANCE'
  type: string
  props: Record<string, any>
  isHidden: boolean
  children: (DrawnView | { tag: 'TEXT'; text: string; isHidden: boolean })[]
}

/** A node of the test renderer. */
interface Node {
  type: unknown
  props: Record<string, any>
  findAll: (test: (node: Node) => boolean) => Node[]
}

const TEXTS = ['Text', 'TextInput', 'RCTText', 'RCTVirtualText']

/**
 * All views that stand. The renderer answers this too, but its `toJSON` copies them all, and its `findAll` looks for the
 * way from the root anew at each: after every change that takes longer than the client itself.
 */
const viewsIn = (root: Node): DrawnView[] => {
  let { _fiber: top } = root as any
  while (top.return) top = top.return
  const all: DrawnView[] = []
  const add = (children: DrawnView['children']) => {
    for (const child of children) {
      if (child.tag === 'TEXT' || child.isHidden) continue
      all.push(child)
      add(child.children)
    }
  }
  add(top.stateNode.containerInfo.children)
  return all
}

/** Texts that stand directly in a view. A browser shows them; Android does not. */
export const bareTexts = (root: Node): string[] =>
  viewsIn(root)
    .filter(({ type }) => !TEXTS.includes(type))
    .flatMap(({ children }) =>
      children.flatMap(child => (child.tag === 'TEXT' && !child.isHidden ? child.text : [])),
    )

const isOutOfReach = ({ type, props }: Node) => {
  if (typeof type !== 'string') return false
  if (type === 'Image') return /^http/.test(props.source?.uri) && props.fadeDuration !== 0
  return /ExpoImage|VideoView|BlurView/.test(type)
}

/** Views that Android cannot draw into the picture of a `CapturedView`, and pictures that would come out pale. */
export const missingInCaptures = (root: Node): string[] =>
  root
    .findAll(({ type }) => type === CapturedView)
    .flatMap(view => view.findAll(isOutOfReach))
    .map(({ type, props }) => `${type} ${JSON.stringify(props.source)}`)

const measured = new WeakSet<DrawnView>()

/** Jest lays nothing out, and lists draw no row without a size: tells each view that asks for its size, once. */
export const layOut = (root: Node): void => {
  for (const view of viewsIn(root)) {
    if (!view.props.onLayout || measured.has(view)) continue
    measured.add(view)
    const { width, height } = StyleSheet.flatten(view.props.style) ?? {}
    const layout = {
      x: 0,
      y: 0,
      width: typeof width === 'number' ? width : 375,
      height: typeof height === 'number' ? height : 600,
    }
    view.props.onLayout({ nativeEvent: { layout }, persist() {} })
  }
}
