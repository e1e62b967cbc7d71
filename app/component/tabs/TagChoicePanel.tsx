import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { FilterTagChip } from './FilterTagChip'

interface Props {
  data?: readonly (string | null | undefined)[]
  onPress?: (tag: string) => void
  selectedTag?: string
}

/** Tags as chips, four to a row. The parent keeps the selection. */
export function TagChoicePanel({ data = [], onPress, selectedTag = '全部' }: Props) {
  return (
    <View style={styles.panel}>
      <AppText style={styles.heading}>选择标签</AppText>
      <View style={styles.slots}>
        {data.map((tag, place) =>
          tag ? (
            <View key={place} style={styles.slot}>
              <View style={styles.chip}>
                <FilterTagChip
                  data={{ typeName: tag, isYesShow: tag === selectedTag }}
                  onPress={() => onPress?.(tag)}
                />
              </View>
            </View>
          ) : null,
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: w1(16),
    paddingBottom: w1(32),
    borderBottomLeftRadius: w1(16),
    borderBottomRightRadius: w1(16),
    backgroundColor: colors.surface,
  },
  heading: { ...type.strong, paddingTop: w1(16), paddingBottom: w1(6) },
  slots: { flexDirection: 'row', flexWrap: 'wrap' },
  slot: { width: '25%', height: w1(50), alignItems: 'center', justifyContent: 'center' },
  chip: { width: w1(72) },
})
