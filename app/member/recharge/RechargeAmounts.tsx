import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppTextInput, type AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { OWN_AMOUNT, rechargePresets } from './rechargeRules'

const frameColor = '#D8D8D8'

interface Props {
  selected: number
  ownAmount: string
  input: RefObject<AppTextInputHandle | null>
  onSelect: (index: number) => void
  onChangeText: (text: string) => void
  onBlur: () => void
}

/** The preset amounts, and the field for one of the member's own. */
export function RechargeAmounts({ selected, ownAmount, input, onSelect, onChangeText, onBlur }: Props) {
  return (
    <View style={styles.card}>
      {rechargePresets.map((fen, index) => (
        <Press
          key={fen}
          guard={0}
          aria-selected={index === selected}
          onPress={() => onSelect(index)}
          style={[styles.box, styles.tile, index === selected && styles.selected]}
        >
          <AppText style={[type.title, index === selected && styles.main]}>{fen / 100}元</AppText>
        </Press>
      ))}
      <Press
        guard={0}
        accessibilityRole="none"
        onPress={() => input.current?.setFocus()}
        style={[styles.box, styles.own, selected === OWN_AMOUNT && styles.selected]}
      >
        <AppText style={type.body}>自定义金额</AppText>
        <AppTextInput
          ref={input}
          value={ownAmount}
          onChangeText={onChangeText}
          onFocus={() => onSelect(OWN_AMOUNT)}
          onBlur={onBlur}
          keyboardType="number-pad"
          placeholder="输入要充值的金额"
          style={styles.input}
        />
        <AppText style={type.body}>元</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: w1(10),
    marginTop: -w1(56),
    marginHorizontal: pageMargin,
    padding: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: frameColor,
    borderRadius: radius.control,
  },
  tile: { width: w1(98), height: w1(56) },
  selected: { borderColor: colors.main, backgroundColor: colors.mainSoft },
  main: { color: colors.main },
  own: { width: '100%', height: w1(48), flexDirection: 'row', gap: w1(6), paddingHorizontal: w1(12) },
  input: { flex: 1, minWidth: 0, fontSize: 14, textAlign: 'right', color: colors.main },
})
