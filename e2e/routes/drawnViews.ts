import { StyleSheet } from 'react-native'
import { CapturedView } from '../../app/component/media/CapturedView'

/** A native view as the test renderer holds it. */
interface DrawnView {
  type: string
  props: Record<string, any>
  children: (DrawnView | string)[] | null
}

type Drawn = DrawnView | DrawnView[] | null

const TEXTS = ['Text', 'TextInput', 'RCTText', 'RCTVirtualText']

const viewsIn = (drawn: Drawn, all: DrawnView[] = []): DrawnView[] => {
  for (const view of [drawn ?? []].flat()) {
    all.push(view)
    for (const child of view.children ?? []) if (typeof child !== 'string') viewsIn(child, all)
  }
  return all
}

/** Texts that stand directly in a view. A browser shows them; Android does not. */
export const bareTexts = (drawn: Drawn): string[] =>
  viewsIn(drawn)
    .filter(({ type }) => !TEXTS.includes(type))
    .flatMap(({ children }) => children?.filter(child => typeof child === 'string') ?? [])

/** A node of the test renderer. */
interface Node {
  type: unknown
  props: Record<string, any>
  findAll: (test: (node: Node) => boolean) => Node[]
}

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

const measured = new WeakSet<object>()

/** Jest lays nothing out, and lists draw no row without a size: tells each view that asks for its size, once. */
export const layOut = (root: { findAll: (test: (node: any) => boolean) => any[] }): void => {
  for (const view of root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout)) {
    if (measured.has(view)) continue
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
