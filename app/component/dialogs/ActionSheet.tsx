import { Fragment, type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { pressWindow } from '../../core/pressGuard'
import { Press } from '../buttons/Press'
import { Divider } from '../layout/Divider'
import { SheetScroll } from '../layout/SheetScroll'
import { useRise } from '../motion/useRise'
import { w1 } from '../screenScale'
import { multiStateConfig } from '../states/multiStateConfig'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

export interface ActionSheetHandle {
  /** Acts like the cancel row. */
  cancel: () => void
}

interface Props {
  /** What the options are about. */
  title?: string
  /** The options. */
  mText?: string[]
  /** Ready-made options in place of the texts. */
  mViews?: ReactNode[]
  /** Receives the chosen index, or -1 for cancel. */
  callback?: (index: number) => void
  /** Milliseconds of the entrance. */
  timeOut?: number
  /** The distance from which it rises. */
  bottomHeight?: number
  margin?: number
  bottom?: number
  /** Stands between the options and the cancel row. */
  children?: ReactNode
  ref?: Ref<ActionSheetHandle>
}

/** A column of options with a cancel row, usually in a `BottomPopup`. */
export function ActionSheet({
  title,
  mText = [],
  mViews = [],
  callback,
  timeOut = 400,
  bottomHeight = multiStateConfig.window.width,
  margin = w1(16),
  bottom = w1(12),
  children,
  ref,
}: Props) {
  const { style, sink } = useRise(bottomHeight, timeOut)
  // One guard for all rows, because a second tap may hit another row while the sheet slides away.
  const [free] = useState(() => pressWindow(2000))
  const cancel = () => sink(100, 101, () => callback?.(-1))
  useImperativeHandle(ref, () => ({ cancel }))
  return (
    <Animated.View style={[styles.sheet, { marginHorizontal: margin, marginBottom: bottom }, style]}>
      {Boolean(title) && (
        <View style={styles.row}>
          <AppText numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
        </View>
      )}
      <SheetScroll style={styles.options} alwaysBounceVertical={false}>
        {mViews.length > 0
          ? mViews
          : mText.map((text, i) => (
              <Fragment key={i}>
                <Press
                  guard={0}
                  activeOpacity={0.9}
                  onPress={() => free() && callback?.(i)}
                  style={styles.row}
                >
                  <AppText style={styles.option}>{text}</AppText>
                </Press>
                <Divider backgroundColor={colors.sunken} />
              </Fragment>
            ))}
      </SheetScroll>
      <View style={styles.gap} />
      {children}
      <Press guard={0} activeOpacity={0.9} onPress={() => free() && cancel()} style={styles.row}>
        <AppText style={styles.cancel}>取消</AppText>
      </Press>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: w1(343),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  // Many telephone numbers must not reach beyond the screen.
  options: { flexGrow: 0, maxHeight: multiStateConfig.window.height * 0.6 },
  row: { height: w1(48), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  gap: { height: w1(8), backgroundColor: colors.sunken },
  title: { ...type.body, paddingHorizontal: w1(16), color: colors.muted },
  option: { ...type.label, color: colors.title },
  cancel: { ...type.body, color: colors.text },
})
