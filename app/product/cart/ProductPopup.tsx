import { useRef } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { CrossIcon } from '../../component/icons'
import { SheetScroll } from '../../component/layout/SheetScroll'
import { type SlideUpHandle, SlideUpView } from '../../component/motion/SlideUpView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { CheckoutItemRow } from './CheckoutItemRow'
import type { CheckoutItem } from './checkoutItem'

interface Props {
  /** Null while the sheet is closed. */
  items: CheckoutItem[] | null
  onClose: () => void
}

/** All goods of one section, in a sheet. */
export function ProductPopup({ items, onClose }: Props) {
  const rising = useRef<SlideUpHandle>(null)
  const hide = () => {
    rising.current?.hide()
    onClose()
  }
  return (
    <BottomPopup visible={items !== null} onClose={hide}>
      <SlideUpView ref={rising} bottomHeight={w1(420)} timeCount={200}>
        <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
          <View style={styles.header}>
            <AppText style={type.title}>商品清单</AppText>
            <Press onPress={hide} accessibilityLabel="关闭" style={styles.close}>
              <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke={colors.muted} />
            </Press>
          </View>
          <SheetScroll style={styles.list} contentContainerStyle={styles.items}>
            {items?.map((item, i) => (
              <CheckoutItemRow key={i} item={item} />
            ))}
          </SheetScroll>
        </Pressable>
      </SlideUpView>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'stretch',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  header: { height: w1(52), alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    right: 0,
    width: w1(44),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
  },
  list: { maxHeight: w1(420) },
  items: { paddingHorizontal: w1(16), paddingBottom: w1(28), gap: w1(16) },
})
