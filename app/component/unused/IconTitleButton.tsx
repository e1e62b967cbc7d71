import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press, type PressContract } from '../buttons/Press'
import { Picture, type PictureProps, type PictureSource } from '../graphics/Picture'
import { SelectedMark } from '../inputs/SelectedMark'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

export interface IconTitleButtonHandle {
  setState(change: { isCover: boolean }): void
}

type Props<Data> = PressContract<Data> & {
  ref?: Ref<IconTitleButtonHandle>
  image?: PictureSource
  imageWidth?: number
  imageHeight?: number
  tintColor?: string
  resizeMode?: PictureProps['resizeMode']
  title?: string
  fontSize?: number
  fontColor?: string
  padding?: number
  /** Between picture and title. */
  marginTop?: number
  width?: number
  height?: number
  onPressLong?: () => void
  /** Read once, when the button is created. */
  bShow?: boolean
}

/** A picture over its title, for grids. The parent marks a chosen one with `setState({ isCover: true })`. */
export function IconTitleButton<Data>({
  ref,
  image,
  imageWidth = 32,
  imageHeight = 32,
  tintColor,
  resizeMode,
  title,
  fontSize = 16,
  fontColor = colors.title,
  padding = 8,
  marginTop = 6,
  width,
  height,
  onPressLong,
  bShow = true,
  ...press
}: Props<Data>) {
  const [isShown] = useState(bShow)
  const [isCover, setCover] = useState(false)
  useImperativeHandle(ref, () => ({ setState: change => setCover(change.isCover) }))
  if (!isShown) return null
  return (
    <Press
      {...press}
      onLongPress={onPressLong && (() => onPressLong())}
      activeOpacity={0.9}
      style={[styles.box, { padding }, Boolean(width && height) && { width, height }]}
    >
      <View>
        {image !== undefined && (
          <Picture
            source={image}
            width={imageWidth}
            height={imageHeight}
            tintColor={tintColor}
            resizeMode={resizeMode}
          />
        )}
        {isCover && (
          <View style={styles.mark}>
            <SelectedMark size={18} />
          </View>
        )}
      </View>
      <AppText fontSize={fontSize} numberOfLines={1} style={{ color: fontColor, marginTop }}>
        {title}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', top: -8, right: -8 },
})
