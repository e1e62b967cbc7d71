import Trash from 'lucide-react-native/icons/trash'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { CrossIcon } from '../../../component/icons'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { rowWindow } from '../../../core/pressGuard'

const rows = rowWindow()

interface Props {
  name: string
  values: string[]
  /** Without these the dimension is only shown. */
  onDelete?: () => void
  onAdd?: () => void
  onEditValue?: (index: number) => void
  onDeleteValue?: (index: number) => void
}

/** One specification with its values, three to a row. */
export function DimensionSection({ name, values, onDelete, onAdd, onEditValue, onDeleteValue }: Props) {
  return (
    <View testID="dimension" style={styles.section}>
      <View style={styles.head}>
        <AppText style={type.strong}>{name}</AppText>
        {onDelete && (
          <Press rows={rows} onPress={onDelete} accessibilityLabel={`删除${name}`} hitSlop={12}>
            <Trash size={w1(16)} color={colors.hint} />
          </Press>
        )}
      </View>
      <View style={styles.values}>
        {values.map((text, i) => (
          <View key={text}>
            <Press onPress={onEditValue && (() => onEditValue(i))} style={styles.chip}>
              <AppText numberOfLines={1} style={styles.text}>
                {text}
              </AppText>
            </Press>
            {onDeleteValue && (
              <Press
                rows={rows}
                onPress={() => onDeleteValue(i)}
                accessibilityLabel={`删除${text}`}
                hitSlop={8}
                style={styles.badge}
              >
                <CrossIcon width={7} height={7} strokeWidth={1.4} stroke={colors.onMain} />
              </Press>
            )}
          </View>
        ))}
        {onAdd && (
          <Press guard={0} onPress={onAdd} style={[styles.chip, { backgroundColor: colors.mainSoft }]}>
            <AppText style={[styles.text, { color: colors.main }]}>+添加自定义</AppText>
          </Press>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { padding: w1(16), gap: w1(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  values: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(11) },
  chip: {
    width: w1(96),
    height: w1(32),
    paddingHorizontal: w1(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  text: { ...type.note, color: colors.text },
  badge: {
    position: 'absolute',
    top: -5,
    right: -3,
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.hint,
  },
})
