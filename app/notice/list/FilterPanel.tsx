import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { FilterTagGrid } from '../../component/tabs/FilterTagChip'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

export interface FilterOptions {
  types: readonly { type: string; typeName: string }[]
  roles?: readonly { role: string; roleName: string }[]
}

/** The indexes of the chosen options, or -1 for no filter. */
export interface Choice {
  typeIndex: number
  roleIndex: number
}

export const NO_CHOICE: Choice = { typeIndex: -1, roleIndex: -1 }

interface Props extends FilterOptions {
  applied: Choice
  onApply: (choice: Choice) => void
}

/** The filter of a list of messages. A new choice is applied with 完成. */
export function FilterPanel({ types, roles, applied, onApply }: Props) {
  const [pending, setPending] = useState(applied)
  const group = (title: string, key: keyof Choice, names: string[]) => (
    <>
      <AppText style={styles.title}>{title}</AppText>
      <FilterTagGrid
        tags={names.map((typeName, place) => ({
          typeName,
          index: place - 1,
          isYesShow: place - 1 === pending[key],
        }))}
        onPress={({ index }) => setPending({ ...pending, [key]: index })}
      />
    </>
  )
  return (
    <>
      {group('消息分类', 'typeIndex', ['全部消息', ...types.map(one => one.typeName)])}
      {roles && group('权限身份', 'roleIndex', ['不限身份', ...roles.map(one => one.roleName)])}
      <View style={styles.buttons}>
        <Press onPress={() => onApply(NO_CHOICE)} style={styles.button}>
          <AppText style={type.body}>重置</AppText>
        </Press>
        <Press readsForm onPress={() => onApply(pending)} style={[styles.button, styles.main]}>
          <AppText style={styles.mainLabel}>完成</AppText>
        </Press>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  title: { ...type.note, color: colors.muted },
  buttons: { flexDirection: 'row', gap: w1(12), marginTop: w1(8) },
  button: {
    flex: 1,
    height: w1(38),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  main: { backgroundColor: colors.main },
  mainLabel: { ...type.body, color: colors.onMain },
})
