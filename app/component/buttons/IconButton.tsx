import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { CrossIcon, type IconProps, MinusLineIcon, PlusIcon } from '../icons'
import { AppText } from '../text/AppText'
import { Press, type PressContract } from './Press'

interface Props extends PressContract, IconProps {
  padding?: number
  /** Stands under the icon. */
  title?: string
  fontSize?: number
  backgroundColor?: string
  borderRadius?: number
  borderColor?: string
  borderWidth?: number
  marginRight?: number
}

/** A stroked icon in a box, with an optional title; pressable when it has a handler. */
function IconButton({
  icon: Icon,
  stroke = '#FF0000',
  strokeWidth,
  width,
  height,
  onPress,
  onPressLogin,
  data,
  title,
  fontSize = 16,
  padding = 8,
  ...box
}: Props & { icon: ComponentType<IconProps> }) {
  return (
    <Press onPress={onPress} onPressLogin={onPressLogin} data={data}>
      <View style={[styles.box, { padding }, box]}>
        <Icon stroke={stroke} strokeWidth={strokeWidth} width={width} height={height} />
        {Boolean(title) && <AppText fontSize={fontSize}>{title}</AppText>}
      </View>
    </Press>
  )
}

export const CloseButton = (props: Props) => <IconButton {...props} icon={CrossIcon} />
export const PlusIconButton = (props: Props) => <IconButton {...props} icon={PlusIcon} />
/** Takes something out of a list. */
export const SmallButton = (props: Props) => <IconButton {...props} icon={MinusLineIcon} />

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
