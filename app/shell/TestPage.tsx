import { StyleSheet, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { AppText } from '../component/text/AppText'
import type { configureStore, State } from '../core/store'
import { testPageActions } from './testPageActions'

type AppDispatch = ReturnType<typeof configureStore>['dispatch']

/** Shows that the store reaches a screen and that an action comes back. */
export function TestPage() {
  const { data } = useSelector((state: State) => state.listReducer)
  const dispatch = useDispatch<AppDispatch>()
  return (
    <View style={styles.page}>
      {(data ?? []).map(({ name }: { name: string }) => (
        <AppText key={name}>{name}</AppText>
      ))}
      <AppText>测试哦</AppText>
      <AppText onPress={() => dispatch(testPageActions.actionList([{ name: '老虎' }]))}>测试哦按钮</AppText>
    </View>
  )
}

const styles = StyleSheet.create({ page: { marginTop: 100, alignItems: 'center', gap: 16 } })
