import { type ReactNode, useRef, useState } from 'react'
import { PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { type OrderTab, OrderTabBar } from './OrderTabBar'

interface Props<Key extends string> {
  tabs: readonly OrderTab<Key>[]
  /** The page shown first. */
  first: Key
  renderPage: (key: Key) => ReactNode
}

/** How far a finger goes to turn to the next page. */
const FAR = 48

/** Pages behind tabs, or a swipe: each loads when it is first shown and then stays as it was left. */
export function OrderTabs<Key extends string>({ tabs, first, renderPage }: Props<Key>) {
  const [chosen, choose] = useState(first)
  const [seen, setSeen] = useState<readonly Key[]>([first])
  const show = (key: Key) => {
    choose(key)
    if (!seen.includes(key)) setSeen([...seen, key])
  }
  const turn = useRef((_step: number) => {})
  turn.current = step => {
    const next = tabs[tabs.findIndex(({ key }) => key === chosen) + step]
    if (next) show(next.key)
  }
  const [touches] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 16 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > FAR) turn.current(-Math.sign(dx))
      },
    }),
  )
  return (
    <View style={styles.page}>
      <OrderTabBar tabs={tabs} chosen={chosen} onChoose={show} />
      <View {...touches.panHandlers} style={styles.pages}>
        {seen.map(key => (
          <View key={key} style={key === chosen ? styles.page : styles.hidden}>
            {renderPage(key)}
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** Leaves the browser the scrolling of the lists. */
  pages: { flex: 1, touchAction: 'pan-y' } as ViewStyle,
  hidden: { display: 'none' },
})
