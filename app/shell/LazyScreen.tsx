import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EmptyView } from '../component/states/EmptyView'
import { LoadingStateView } from '../component/states/LoadingStateView'
import { colors } from '../component/theme'
import { useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { SILENCE } from '../core/routing/slowOpening'
import { offerNewRelease } from './newRelease'
import { loadScreen, screenOf } from './screens'

interface Props {
  name: string
  /** The props of the screen. */
  screenProps: object
}

/** Draws a route's screen inside another one, as soon as its code is here. */
export function LazyScreen({ name, screenProps }: Props) {
  const [state, setState] = useState<'loading' | 'there' | 'failed'>('loading')

  const [isSlow, setSlow] = useState(false)
  const { after } = useScreen()
  useMount(() => after(SILENCE, () => setSlow(true)))

  const load = () => {
    setState('loading')
    loadScreen(name).then(
      () => setState('there'),
      error => {
        setState('failed')
        offerNewRelease(error)
      },
    )
  }
  useEffect(load, [name])

  const Screen = screenOf(name)
  if (Screen) return <Screen {...screenProps} />
  return (
    <View style={styles.page}>
      {state === 'loading' && isSlow && <LoadingStateView />}
      {state === 'failed' && <EmptyView emptyType="error_netWork" callBack={load} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.page },
})
