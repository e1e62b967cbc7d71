import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { type ComponentProps, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { ChoiceChips } from '../parts/ChoiceChips'

/** A square button that drops down a panel with all tags. */
export function AllTagsButton({ onSelect, ...chips }: ComponentProps<typeof ChoiceChips>) {
  const anchor = useRef<View>(null)
  const [top, setTop] = useState<number | null>(null)
  const show = () => anchor.current?.measureInWindow((_x, y) => setTop(y))
  const choose = (place: number) => {
    setTop(null)
    onSelect(place)
  }
  return (
    <View ref={anchor} collapsable={false}>
      <Press guard={0} onPress={show} accessibilityLabel="全部分类" style={styles.button}>
        <LayoutGrid size={w1(18)} color={colors.text} />
      </Press>
      <ModalPopup visible={top !== null} onClose={() => setTop(null)} backgroundColor="transparent">
        <View style={[styles.layer, { top }]}>
          <View style={styles.panel}>
            <AppText style={type.strong}>全部分类</AppText>
            <ChoiceChips {...chips} onSelect={choose} />
          </View>
        </View>
      </ModalPopup>
    </View>
  )
}

const styles = StyleSheet.create({
  button: { width: w1(40), height: w1(40), alignItems: 'center', justifyContent: 'center' },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
  panel: {
    gap: w1(12),
    padding: w1(16),
    borderBottomLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
})
