import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'

interface Props {
  reasons: readonly string[]
  chosen: string
  onChoose: (reason: string) => void
}

/** Offers the reasons of an after-sale, of which one holds. */
export function ReasonList({ reasons, chosen, onChoose }: Props) {
  return (
    <View role="radiogroup">
      {reasons.map(reason => (
        <Press
          key={reason}
          guard={0}
          role="radio"
          aria-checked={reason === chosen}
          onPress={() => onChoose(reason)}
          style={styles.row}
        >
          <AppText style={styles.text}>{reason}</AppText>
          <SelectedMark size={w1(18)} selected={reason === chosen} />
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12), height: w1(40) },
  text: { ...type.body, flex: 1 },
})
