import Check from 'lucide-react-native/icons/check'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Plus from 'lucide-react-native/icons/plus'
import X from 'lucide-react-native/icons/x'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { SheetScroll } from '../../component/layout/SheetScroll'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { BankCardRecord } from '../../core/types/payment'
import { getBankIcon } from '../bankIcons'
import { cardText } from './withdrawalRules'

interface Props {
  visible: boolean
  cards: BankCardRecord[]
  selected: number
  onSelect: (index: number) => void
  onClose: () => void
}

/** The sheet with the user's bank cards, to choose the one for a withdrawal. */
export function WithdrawCardSheet({ visible, cards, selected, onSelect, onClose }: Props) {
  const closing = (work: () => void) => () => {
    onClose()
    work()
  }
  return (
    <BottomPopup visible={visible} onClose={onClose}>
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <View style={styles.row}>
          <Press onPress={onClose} accessibilityLabel="关闭">
            <X size={w1(20)} color={colors.muted} />
          </Press>
          <AppText style={styles.title}>选择银行卡</AppText>
        </View>
        <SheetScroll style={styles.cards}>
          {cards.map((card, index) => (
            <Press
              key={card.id}
              aria-selected={index === selected}
              onPress={closing(() => onSelect(index))}
              style={styles.row}
            >
              {getBankIcon(card.bank || card.bankName, w1(30))}
              <AppText style={styles.text}>{cardText(card)}</AppText>
              {index === selected && <Check size={w1(18)} color={colors.main} />}
            </Press>
          ))}
        </SheetScroll>
        <Press onPress={closing(() => openView('BankCardNew'))} style={styles.row}>
          <Plus size={w1(20)} color={colors.main} />
          <AppText style={styles.text}>添加银行卡</AppText>
        </Press>
        <View style={styles.gap} />
        <Press onPress={closing(() => openView('MineBankCardList'))} style={styles.row}>
          <AppText style={styles.text}>管理我的银行卡</AppText>
          <ChevronRight size={w1(18)} color={colors.hint} />
        </Press>
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    height: w1(50),
    paddingHorizontal: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  title: { ...type.title, flex: 1, marginRight: w1(32), textAlign: 'center' },
  cards: { maxHeight: w1(150) },
  text: { ...type.body, flex: 1 },
  gap: { height: w1(8), backgroundColor: colors.page },
})
