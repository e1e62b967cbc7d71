import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { type OrderTab, OrderTabBar } from './OrderTabBar'

interface Props<Key extends string> {
  tabs: readonly OrderTab<Key>[]
  /** The page shown first. */
  first: Key
  renderPage: (key: Key) => ReactNode
}

/** Pages behind tabs: each loads when it is first shown and then stays as it was left. */
export function OrderTabs<Key extends string>({ tabs, first, renderPage }: Props<Key>) {
  const [chosen, choose] = useState(first)
  const [seen, setSeen] = useState<readonly Key[]>([first])
  const show = (key: Key) => {
    choose(key)
    if (!seen.includes(key)) setSeen([...seen, key])
  }
  return (
    <View style={styles.page}>
      <OrderTabBar tabs={tabs} chosen={chosen} onChoose={show} />
      {seen.map(key => (
        <View key={key} style={key === chosen ? styles.page : styles.hidden}>
          {renderPage(key)}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: 'none' } })
