import { StyleSheet, View, type ViewStyle } from 'react-native'
import { w1 } from '../component/screenScale'
import { Skeleton } from '../component/states/Skeleton'
import { colors } from '../component/theme'

const card = { borderRadius: w1(12), marginBottom: w1(8) }

/** The shape of one placeholder, by the kind of page. */
const shapes: Record<string, ViewStyle> = {
  通讯录: {
    ...card,
    width: w1(260),
    height: w1(120),
    marginHorizontal: w1(12),
    backgroundColor: colors.surface,
  },
  商品管理: { ...card, width: w1(343), height: w1(216), backgroundColor: colors.surface },
  关联企业: {
    width: '100%',
    height: w1(120),
    borderBottomWidth: w1(3),
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  每日海报: {
    ...card,
    width: w1(170),
    height: w1(220),
    marginHorizontal: w1(8),
    backgroundColor: colors.line,
  },
  成为合伙人: {
    width: w1(353),
    height: 60,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
}

const goods: ViewStyle = {
  ...card,
  width: w1(375) / 2 - w1(16),
  height: w1(300),
  marginHorizontal: w1(8),
  overflow: 'hidden',
  justifyContent: 'flex-end',
  backgroundColor: colors.line,
}

/** Stands where the rows of the first page will be. */
export function DefaultSkeleton({ type = '' }: { type?: string }) {
  return (
    <Skeleton>
      <View style={styles.area}>
        {Array.from({ length: 6 }, (_, place) => (
          <View key={place} style={shapes[type] ?? goods}>
            {!shapes[type] && <View style={styles.label} />}
          </View>
        ))}
      </View>
    </Skeleton>
  )
}

const styles = StyleSheet.create({
  area: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  label: { height: w1(120), backgroundColor: colors.surface },
})
