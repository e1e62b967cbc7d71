import { StyleSheet } from 'react-native'
import { Press } from '../buttons/Press'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const chipColor = '#F95C59'

interface Props {
  /** The label; without it `data` is the label. */
  text?: string | null
  /** Passed to `onPress`. */
  data?: any
  selected?: boolean
  color?: string
  selectedColor?: string
  /** Falls back to `color`. */
  selectedBackgroundColor?: string
  unselectedBackgroundColor?: string
  borderRadius?: number
  borderWidth?: number
  borderColor?: string
  selectedBorderColor?: string
  /** Takes effect only together with `height`. */
  width?: number
  height?: number
  flex?: boolean
  margin?: number
  textMargin?: number
  fontSize?: number
  onPress?: (data: any) => void
}

export function TagChip({
  text,
  data,
  selected = false,
  color = chipColor,
  selectedColor = colors.onMain,
  selectedBackgroundColor = color,
  unselectedBackgroundColor = colors.surface,
  borderRadius = 5,
  borderWidth = 1,
  borderColor = chipColor,
  selectedBorderColor = chipColor,
  width,
  height,
  flex = true,
  margin = 5,
  textMargin = 10,
  fontSize,
  onPress,
}: Props) {
  const size = width && height ? { width, height } : { flex: flex ? 1 : undefined }
  const look = {
    margin,
    borderRadius,
    borderWidth,
    borderColor: selected ? selectedBorderColor : borderColor,
    backgroundColor: selected ? selectedBackgroundColor : unselectedBackgroundColor,
  }
  return (
    <Press aria-selected={selected} data={data} onPress={onPress} style={[styles.chip, size, look]}>
      <AppText
        numberOfLines={1}
        fontSize={fontSize}
        style={{ margin: textMargin, color: selected ? selectedColor : color }}
      >
        {text ?? data}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({ chip: { alignItems: 'center', justifyContent: 'center' } })
