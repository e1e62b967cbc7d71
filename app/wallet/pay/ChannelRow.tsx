import type { ReactNode } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { ChannelIcon } from './ChannelIcon'
import { PayTypeIcon } from './PayTypeIcon'
import { type PaySelection, selectionLabel } from './selection'

/** The look of the row, which each paying screen chooses. */
export interface ChannelRowLook {
  /** Shows the icon on the left, and `textView` with it. */
  showIcon?: boolean
  /** Takes the place of the usual icon. */
  iconView?: ReactNode
  iconWidth?: number
  iconHeight?: number
  textView?: ReactNode
  /** Shows `text`, unless there is a `textView`. */
  showText?: boolean
  text?: string
  width?: DimensionValue
  height?: number
}

interface Props extends ChannelRowLook {
  selection: PaySelection | null
  onPress: () => void
}

/** The row with the chosen pay channel. */
export function ChannelRow({ selection, onPress, ...look }: Props) {
  const { showIcon = true, iconView, iconWidth = w1(20), iconHeight = w1(20), textView } = look
  const { showText = false, text = '支付方式', width = '100%', height = w1(48) } = look
  return (
    <Press
      onPress={onPress}
      accessibilityLabel={`支付方式 ${selectionLabel(selection)}`}
      style={[styles.row, { width, height }]}
    >
      {showIcon && (iconView ?? <PayTypeIcon width={iconWidth} height={iconHeight} />)}
      {showIcon && textView}
      {showText && !textView && <AppText style={type.body}>{text}</AppText>}
      <View style={styles.gap} />
      {selection && <ChannelIcon selection={selection} size={w1(16)} />}
      <AppText numberOfLines={1} style={type.body}>
        {selectionLabel(selection)}
      </AppText>
      <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  gap: { flex: 1 },
})
