import { StyleSheet, View } from 'react-native'
import { BackKey } from '../component/dialogs/BackKey'
import { LoadingStateView } from '../component/states/LoadingStateView'
import { useModel } from '../core/hooks/Model'
import { slowOpening } from '../core/routing/slowOpening'

/** Shows that a screen is on its way when it takes long. The screen below stays in use. */
export function OpeningSign() {
  const [{ giveUp }] = useModel(slowOpening)
  if (!giveUp) return null
  return (
    <View style={styles.layer}>
      <BackKey onPress={giveUp} />
      <LoadingStateView />
    </View>
  )
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
