import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { toSource } from '../../core/utils/mediaAddress'

interface Props {
  pictures: string[]
  /** Place of the selected one. */
  selected: number
  onSelect: (place: number) => void
}

/** Small pictures to choose from. The selected one is shown large elsewhere. */
export function PictureStrip({ pictures, selected, onSelect }: Props) {
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {pictures.map((picture, place) => (
          <Press
            key={picture}
            guard={0}
            data={place}
            onPress={onSelect}
            accessibilityLabel={`图片${place + 1}`}
            aria-selected={place === selected}
            style={[styles.cell, place === selected && styles.selected]}
          >
            <NetImage source={toSource(picture)} width={w1(38)} height={w1(38)} borderRadius={3} />
          </Press>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 1, justifyContent: 'center', gap: w1(8), paddingHorizontal: w1(16) },
  cell: {
    width: w1(41),
    height: w1(41),
    alignItems: 'center',
    justifyContent: 'center',
    // Android draws no children in a clipped view whose border width is taken away, but does when it becomes 0.
    borderWidth: 0,
    borderRadius: 4,
    overflow: 'hidden',
  },
  selected: { borderWidth: 2, borderColor: colors.main },
})
