import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { CrossIcon } from '../../../component/icons'
import { SheetScroll } from '../../../component/layout/SheetScroll'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'

interface Props {
  title: string
  hint?: string
  onClose: () => void
  onConfirm: () => void
  children: ReactNode
}

/** The content of an editor's `BottomPopup`: a head, a scrolling middle and "确定". */
export function Sheet({ title, hint, onClose, onConfirm, children }: Props) {
  return (
    <Pressable accessible={false} tabIndex={-1} testID="sheet" style={styles.sheet}>
      <View style={styles.head}>
        <AppText style={type.title}>{title}</AppText>
        {hint && <AppText style={styles.hint}>{hint}</AppText>}
      </View>
      <Press onPress={onClose} accessibilityLabel="关闭" style={styles.close}>
        <CrossIcon width={w1(12)} height={w1(12)} strokeWidth={1.5} stroke={colors.muted} />
      </Press>
      <SheetScroll
        style={styles.scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </SheetScroll>
      <BigButton label="确定" onPress={onConfirm} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  head: { alignItems: 'center', paddingVertical: w1(16) },
  hint: { ...type.note, color: colors.hint },
  close: { position: 'absolute', top: 0, right: 0, padding: w1(20) },
  scroll: { maxHeight: w1(380) },
  content: { paddingHorizontal: w1(16), gap: w1(10) },
})
