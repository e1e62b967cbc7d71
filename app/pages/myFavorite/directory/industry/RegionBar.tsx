import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { openFor } from '../../../../core/routing/openFor'
import { filterBar } from '../../SortChips'
import { UnfoldButton } from '../region/UnfoldButton'
import { afterOrderTap, afterScopeTap, type DirectoryQuery } from './directoryQuery'

interface Props {
  query: DirectoryQuery
  onChange: (part: Partial<DirectoryQuery>) => void
}

const SCOPES = [
  ['local', '本地'],
  ['province', '全省'],
  ['county', '全国'],
] as const
const ORDERS = [
  ['distance', '距离最近'],
  ['time', '最新上架'],
] as const

/** The city, the scope and the order of the directory. */
export function RegionBar({ query, onChange }: Props) {
  const chooseCity = async () => {
    const city = await openFor('CitySelect', { answersOnly: true })
    if (city) onChange({ city, type: 'local', orderBy: 'hot' })
  }
  const button = (name: string, isActive: boolean, part: Partial<DirectoryQuery>) => (
    <Press key={name} aria-selected={isActive} data={part} onPress={onChange} style={styles.button}>
      <AppText style={[styles.text, isActive && styles.active]}>{name}</AppText>
    </Press>
  )
  return (
    <View style={[filterBar, styles.bar]}>
      <UnfoldButton label={query.city?.name ?? '选择'} textStyle={type.strong} onPress={chooseCity} />
      {SCOPES.map(([scope, name]) =>
        button(name, scope === query.type && query.orderBy !== 'distance', afterScopeTap(query, scope)),
      )}
      {ORDERS.map(([order, name]) => button(name, order === query.orderBy, afterOrderTap(query, order)))}
    </View>
  )
}

/** Says that the rows come from a wider region than the chosen one. */
export function WidenedNotice() {
  return (
    <View style={styles.notice}>
      <View style={styles.rule} />
      <AppText style={styles.noticeText}>该地区暂无数据，为您推荐</AppText>
      <View style={styles.rule} />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: w1(44), borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  button: { height: '100%', justifyContent: 'center', paddingHorizontal: w1(4) },
  text: { fontSize: 13, color: colors.text },
  active: { fontWeight: '600', color: colors.main },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
    paddingTop: w1(14),
  },
  noticeText: { ...type.note, color: colors.hint },
  rule: { width: w1(28), height: StyleSheet.hairlineWidth, backgroundColor: colors.hint },
})
