import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { CrossIcon, type IconProps, MinusLineIcon, PlusIcon } from '../icons'
import { AppText } from '../text/AppText'
import { Press, type PressContract } from './Press'

type Props<Data> = PressContract<Data> &
  IconProps & {
    padding?: number
    /** The text under the icon. */
    title?: string
    fontSize?: number
    backgroundColor?: string
    borderRadius?: number
    borderColor?: string
    borderWidth?: number
    marginRight?: number
  }

const strokeColor = '#FF0000'

/** A stroked icon in a box, with an optional title; pressable when it has a handler. */
function IconButton<Data>({
  icon: Icon,
  stroke = strokeColor,
  strokeWidth,
  width,
  height,
  title,
  fontSize = 16,
  padding = 8,
  backgroundColor,
  borderRadius,
  borderColor,
  borderWidth,
  marginRight,
  ...contract
}: Props<Data> & { icon: ComponentType<IconProps>; accessibilityLabel?: string }) {
  const box = { padding, backgroundColor, borderRadius, borderColor, borderWidth, marginRight }
  return (
    <Press {...contract}>
      <View style={[styles.box, box]}>
        <Icon stroke={stroke} strokeWidth={strokeWidth} width={width} height={height} />
        {Boolean(title) && <AppText fontSize={fontSize}>{title}</AppText>}
      </View>
    </Press>
  )
}

export const CloseButton = <Data,>(props: Props<Data>) => (
  <IconButton {...props} icon={CrossIcon} accessibilityLabel="关闭" />
)
export const PlusIconButton = <Data,>(props: Props<Data>) => <IconButton {...props} icon={PlusIcon} />
/** A minus, for removing something from a list. */
export const MinusButton = <Data,>(props: Props<Data>) => (
  <IconButton {...props} icon={MinusLineIcon} accessibilityLabel="删除" />
)

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
