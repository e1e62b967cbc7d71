import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { CrossIcon } from '../../component/icons'
import { type SlideUpHandle, SlideUpView } from '../../component/motion/SlideUpView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { BankCardRecord, PayChannels } from '../../core/types/payment'
import { PayTypeList } from './PayTypeList'
import type { PaySelection } from './selection'

interface Props {
  visible: boolean
  enabled: PayChannels
  cards: BankCardRecord[]
  selection: PaySelection | null
  onSelect: (type: PaySelection['selectType'], value: PaySelection['selectPay']) => void
  /** Called when the closing animation has ended. */
  onClosed: () => void
  onAddCard: () => void
}

/** The choice among the channels, at the bottom of the screen. A tap on anything but a control closes it. */
export function ChannelSheet(props: Props) {
  const { visible, enabled, cards, selection, onSelect, onClosed, onAddCard } = props
  const slide = useRef<SlideUpHandle>(null)
  const close = () => slide.current?.hide()
  return (
    <ModalPopup visible={visible} backgroundColor={colors.maskLight} onClose={close}>
      <View style={styles.bottom}>
        <SlideUpView ref={slide} bottomHeight={w1(360)} timeCount={200} callback={onClosed}>
          <View style={styles.sheet}>
            <View style={styles.header}>
              <AppText style={type.title}>选择支付方式</AppText>
              <Press onPress={close} accessibilityLabel="关闭" style={styles.close}>
                <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke={colors.muted} />
              </Press>
            </View>
            <PayTypeList
              thirdPay={enabled}
              cardPay={cards}
              selectType={selection?.selectType}
              selectPay={selection?.selectPay}
              selectCallback={onSelect}
              onClose={close}
              addCard={onAddCard}
            />
          </View>
        </SlideUpView>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  sheet: {
    width: '100%',
    paddingHorizontal: w1(16),
    paddingBottom: w1(28),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  header: { height: w1(52), alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    right: 0,
    width: w1(40),
    height: w1(44),
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
})
