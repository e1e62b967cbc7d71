import { StyleSheet, View } from 'react-native'
import { LoadingStateView } from '../component/states/LoadingStateView'
import { useModel } from '../core/hooks/Model'
import { slowOpening } from './navigator'

/** Shows that a screen is on its way when its code takes long. The screen below stays in use. */
export function OpeningSign() {
  const [{ giveUp }] = useModel(slowOpening)
  if (!giveUp) return null
  return (
    <View style={styles.layer}>
      <LoadingStateView />
    </View>
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
