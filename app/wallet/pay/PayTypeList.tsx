import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon, PlusIcon } from '../../component/icons'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { BankCardRecord, PayChannels } from '../../core/types/payment'
import { ChannelIcon } from './ChannelIcon'
import { isAppChannel, type PaySelection, selectionLabel } from './selection'

interface Props {
  thirdPay: PayChannels
  cardPay: BankCardRecord[]
  selectType?: PaySelection['selectType']
  selectPay?: PaySelection['selectPay']
  selectCallback: (type: PaySelection['selectType'], value: PaySelection['selectPay']) => void
  onClose: () => void
  addCard: () => void
}

/** The enabled WeChat and Alipay channels, the user's bank cards, and the way to a further card. */
export function PayTypeList(props: Props) {
  const { thirdPay, cardPay, selectType, selectPay, selectCallback, onClose, addCard } = props
  const chosenCard = selectType === 'card' ? (selectPay as BankCardRecord).id : null

  const row = (key: string, choice: PaySelection, selected: boolean) => (
    // The whole row is the button: a tap beside one closes the sheet, and the former choice would be paid with.
    <Press
      key={key}
      guard={0}
      accessibilityRole="radio"
      accessibilityLabel={selectionLabel(choice)}
      accessibilityState={{ checked: selected }}
      aria-checked={selected}
      onPress={() => {
        selectCallback(choice.selectType, choice.selectPay)
        onClose()
      }}
      style={styles.row}
    >
      <ChannelIcon selection={choice} />
      <AppText numberOfLines={1} style={styles.label}>
        {selectionLabel(choice)}
      </AppText>
      <SelectedMark size={w1(16)} selected={selected} />
    </Press>
  )

  return (
    <View>
      {Object.keys(thirdPay)
        .filter(isAppChannel)
        .map(code =>
          row(code, { selectType: 'third', selectPay: code }, selectType === 'third' && selectPay === code),
        )}
      {cardPay.map(card => row(card.id, { selectType: 'card', selectPay: card }, chosenCard === card.id))}
      <Press onPress={addCard} style={styles.row}>
        <View style={styles.plus}>
          <PlusIcon width={w1(10)} height={w1(10)} stroke={colors.muted} />
        </View>
        <AppText style={styles.label}>添加银行卡</AppText>
        <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: w1(40), gap: w1(10), marginVertical: w1(4) },
  label: { ...type.body, flex: 1, fontSize: 15 },
  plus: {
    width: w1(20),
    height: w1(20),
    borderRadius: w1(10),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.sunken,
  },
})
