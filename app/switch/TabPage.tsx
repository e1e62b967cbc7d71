import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EmptyView } from '../component/states/EmptyView'
import { colors } from '../component/theme'
import { loadScreen, screenOf } from '../shell/screens'

interface Props {
  route: { name: string; key: string }
  navigation: object
}

/** Draws a main tab as soon as its code is here. */
export function TabPage(props: Props) {
  const { name } = props.route
  const [state, setState] = useState<'loading' | 'there' | 'missing' | 'failed'>('loading')

  const bring = () => {
    loadScreen(name).then(
      built => setState(built ? 'there' : 'missing'),
      () => setState('failed'),
    )
  }
  useEffect(bring, [name])

  const Screen = screenOf(name)
  if (Screen) return <Screen {...props} />
  return (
    <View style={styles.page}>
      {state === 'missing' && <EmptyView noticeString="该功能暂未开放" />}
      {state === 'failed' && <EmptyView emptyType="error_netWork" callBack={bring} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.page },
})
