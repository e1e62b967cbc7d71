import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { toSource } from '../../core/utils/mediaAddress'

interface Props {
  name?: string
  /** Address of its picture. */
  picture?: string
  width: number
  height: number
  isSelected: boolean
  /** Marks the selected one by a frame; else only its name has another colour. */
  framed?: boolean
  onPress: () => void
}

/** A format or a ground for posters, to choose from a row of them. */
export function TemplateTile({ name, picture, width, height, isSelected, framed, onPress }: Props) {
  const isKnown = Boolean(name && picture)
  return (
    <Press
      guard={0}
      onPress={onPress}
      role="radio"
      aria-checked={isSelected}
      accessibilityLabel={name || '未知'}
      style={styles.tile}
    >
      <View style={[styles.frame, framed && isSelected && styles.selected]}>
        {isKnown ? (
          <NetImage
            source={toSource(picture)}
            width={width}
            height={height}
            borderRadius={3}
            resizeMode="contain"
            thumbnailRatio={1.2}
            quality={100}
          />
        ) : (
          <View style={[styles.unknown, { width: w1(42), height: w1(57) }]}>
            <AppText style={styles.name}>未知</AppText>
          </View>
        )}
      </View>
      <AppText numberOfLines={1} style={[styles.name, isSelected && styles.chosen]}>
        {name}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: w1(4) },
  frame: { padding: 2, borderRadius: 6, borderWidth: 2, borderColor: 'transparent' },
  selected: { borderColor: colors.main },
  unknown: { alignItems: 'center', justifyContent: 'center', borderRadius: 3, backgroundColor: colors.line },
  name: { fontSize: w1(11), color: colors.text },
  chosen: { color: colors.main },
})
