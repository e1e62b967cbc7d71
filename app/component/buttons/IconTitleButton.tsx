import { Component } from 'react'
import { StyleSheet, View } from 'react-native'
import { Picture, type PictureProps, type PictureSource } from '../graphics/Picture'
import { SelectedMark } from '../inputs/SelectedMark'
import { AppText } from '../text/AppText'
import { Press, type PressContract } from './Press'

interface Props extends PressContract {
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

/** A picture over its title, for grids. The holder marks a chosen one with `setState({ isCover: true })`. */
export class IconTitleButton extends Component<Props, { isCover: boolean; bShow: boolean }> {
  state = { isCover: false, bShow: this.props.bShow ?? true }

  render() {
    if (!this.state.bShow) return null
    const { image, imageWidth = 32, imageHeight = 32, tintColor, resizeMode, title } = this.props
    const { fontSize = 16, fontColor = '#323232', padding = 8, marginTop = 6, width, height } = this.props
    const { onPress, onPressLogin, data, onPressLong } = this.props
    return (
      <Press
        onPress={onPress}
        onPressLogin={onPressLogin}
        data={data}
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
          {this.state.isCover && (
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
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  mark: { position: 'absolute', top: -8, right: -8 },
})
