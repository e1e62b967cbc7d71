import { memo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { StateButton } from '../buttons/StateButton'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { multiStateConfig } from './multiStateConfig'
import { StatePicture, type StatePictureProps } from './StatePicture'

interface Props {
  title?: string
  imgSource?: StatePictureProps['source']
  btnText?: string
  textStyle?: StyleProp<TextStyle>
  buttonStyle?: StyleProp<ViewStyle>
  backgroundColor?: string
  onPress?: () => void
}

/** A page that has nothing to show. */
export const EmptyStateView = memo(function EmptyStateView({
  title,
  imgSource = 'box',
  btnText,
  textStyle,
  buttonStyle,
  backgroundColor = colors.surface,
  onPress,
}: Props) {
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <StatePicture source={imgSource} size={w1(100)} />
      {Boolean(title) && <AppText style={[styles.title, textStyle]}>{title}</AppText>}
      {Boolean(btnText) && (
        <StateButton
          title={btnText}
          buttonStyle={[styles.button, buttonStyle]}
          textStyle={styles.buttonText}
          onPress={onPress}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: multiStateConfig.window.height / 5 },
  title: { fontSize: 14, marginBottom: 25, color: colors.main },
  button: {
    width: 100,
    height: 30,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 3,
    borderWidth: 0.6,
    borderColor: colors.main,
    backgroundColor: colors.main,
  },
  buttonText: { fontSize: 14, color: colors.surface },
})
