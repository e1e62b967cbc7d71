import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

const kindColors = { text: '#E8730C', ground: '#FFF3E6' }

/** A word about goods: their kind, or in the main colour how they are sold. */
export function LineTag({ text, main = false }: { text: string; main?: boolean }) {
  if (!text) return null
  return (
    <AppText numberOfLines={1} style={[styles.tag, main ? styles.main : styles.kind]}>
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({
  tag: { ...type.tiny, paddingHorizontal: w1(5), paddingVertical: w1(1), borderRadius: radius.tag },
  kind: { color: kindColors.text, backgroundColor: kindColors.ground },
  main: { color: colors.main, backgroundColor: `${colors.main}14` },
})
