import type { ReactNode } from 'react'
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { DialogButton } from '../../core/dialog'
import { mainButton } from '../../core/native/browserInput'
import { Press } from '../buttons/Press'
import { TapShield } from '../buttons/TapShield'
import { CrossIcon } from '../icons'
import { SheetScroll } from '../layout/SheetScroll'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'
import { DialogBanner } from './DialogBanner'

const lineColor = '#E3E5E8'

export interface CardButton extends DialogButton {
  style?: StyleProp<ViewStyle>
}

interface Props {
  /** What is asked, where the next question may stand in the same card. */
  question?: object
  title?: string
  /** Puts the title into a coloured band. */
  banner?: boolean
  /** From left to right; the last one is the main choice. */
  buttons: CardButton[]
  /** The first button is the main choice instead. */
  mainFirst?: boolean
  /** Milliseconds in which further taps are ignored; 0 where the parent takes one answer only. */
  guard?: number
  /** Shows a close mark in the corner. */
  onClose?: () => void
  children?: ReactNode
}

/** The card of every dialog. It stands in a `ModalPopup`. */
export function DialogCard({
  question,
  title,
  banner = false,
  buttons,
  mainFirst = false,
  guard = 2000,
  onClose,
  children,
}: Props) {
  return (
    // A tap on the card itself does not reach the backdrop.
    <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.card}>
      {banner ? (
        <DialogBanner title={title} />
      ) : (
        Boolean(title) && <AppText style={styles.title}>{title}</AppText>
      )}
      <SheetScroll style={styles.scroll} contentContainerStyle={styles.content} alwaysBounceVertical={false}>
        {children}
      </SheetScroll>
      {buttons.length > 0 && (
        <View style={styles.buttons}>
          {buttons.map(({ label, color, onPress, style }, i) => {
            const main = i === (mainFirst ? 0 : buttons.length - 1)
            return (
              <Press
                // The next question may stand in the same card: the main button then keeps the focus.
                key={main ? 'main' : i}
                ref={main ? mainButton : undefined}
                once
                readsForm
                duringUpload
                onPress={onPress}
                guard={guard}
                style={[styles.button, i > 0 && styles.split, style]}
              >
                <AppText style={[styles.label, main && styles.mainLabel, color ? { color } : null]}>
                  {label}
                </AppText>
              </Press>
            )
          })}
          <TapShield isNew subject={question} />
        </View>
      )}
      {onClose && (
        <Press onPress={onClose} accessibilityLabel="关闭" style={styles.close}>
          <CrossIcon width={w1(11)} height={w1(11)} strokeWidth={1.5} stroke={colors.onMain} />
        </Press>
      )}
    </Pressable>
  )
}

/** The text of a dialog; `color` marks a line. */
export function DialogText({ children, color = colors.text }: { children: string; color?: string }) {
  return <AppText style={[styles.text, { color }]}>{children}</AppText>
}

const styles = StyleSheet.create({
  card: {
    width: w1(280),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    overflow: 'hidden',
    cursor: 'auto',
    ...shadow.float,
  },
  title: {
    ...type.title,
    fontSize: 17,
    color: colors.title,
    textAlign: 'center',
    marginTop: w1(24),
    marginHorizontal: w1(20),
  },
  scroll: { maxHeight: w1(380), flexGrow: 0 },
  content: { paddingHorizontal: w1(24), paddingTop: w1(12), paddingBottom: w1(24), gap: w1(8) },
  text: { ...type.body, lineHeight: 22, textAlign: 'center' },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderColor: lineColor },
  button: { flex: 1, height: w1(48), alignItems: 'center', justifyContent: 'center' },
  split: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: lineColor },
  label: { ...type.label, color: colors.muted },
  mainLabel: { color: colors.main, fontWeight: '500' },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: w1(40),
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
