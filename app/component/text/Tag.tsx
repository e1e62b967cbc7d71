import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { colors, radius, type } from '../theme'
import { AppText } from './AppText'

interface Props {
  text?: string
  /** Six hexadecimal digits, unless there is a `ground`. */
  color?: string
  ground?: string
}

/** A small word beside a name, by default on a pale ground of its own colour. */
export function Tag({ text, color = colors.main, ground = `${color}1A` }: Props) {
  return (
    <View style={[styles.tag, { backgroundColor: ground }]}>
      <AppText numberOfLines={1} style={[type.tiny, { color }]}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  tag: { minHeight: w1(16), justifyContent: 'center', paddingHorizontal: w1(5), borderRadius: radius.tag },
})
