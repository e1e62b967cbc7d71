import { memo } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native'
import { useNativeTextStyle } from '../../core/native/nativeTextStyle'
import { Press } from '../buttons/Press'
import { StateButton } from '../buttons/StateButton'
import { w } from '../screenScale'
import { colors } from '../theme'
import { multiStateConfig } from './multiStateConfig'
import { StatePicture, type StatePictureProps } from './StatePicture'
import { useRetry } from './useRetry'

interface Props {
  title?: string
  imgSource?: StatePictureProps['source']
  textStyle?: StyleProp<TextStyle>
  backgroundColor?: string
  /** Tries again; the picture and its title take the tap, too. */
  onPress?: () => void
}

/** A page that could not be loaded. */
export const ErrorStateView = memo(function ErrorStateView({
  title = '数据加载错误!',
  imgSource = 'network',
  textStyle,
  backgroundColor = colors.surface,
  onPress,
}: Props) {
  const [label, retry] = useRetry(onPress)
  const nativeStyle = useNativeTextStyle(StyleSheet.flatten(textStyle)?.fontWeight)
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <View style={styles.space} />
      <Press
        onPress={retry}
        guard={2000}
        activeOpacity={0.9}
        accessibilityLabel={label}
        aria-valuetext={title}
        style={styles.button}
      >
        <View style={styles.picture}>
          <StatePicture source={imgSource} size={w(800)} />
        </View>
        {/* Not an `AppText`: this one grows with the phone's font scale. */}
        {Boolean(title) && <Text style={[styles.title, textStyle, nativeStyle]}>{title}</Text>}
        {retry && <StateButton title={label} />}
      </Press>
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  /** Gives way in a low sheet, which still holds the button. */
  space: { flexGrow: 1, maxHeight: multiStateConfig.window.height / 5 },
  button: { flexShrink: 1, alignItems: 'center' },
  /** Where even that is too little room, the empty edges of the picture lie under its neighbours. */
  picture: { flexShrink: 1, justifyContent: 'center' },
  title: { fontSize: 14, marginBottom: 25, color: colors.main },
})
