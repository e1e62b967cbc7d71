import Check from 'lucide-react-native/icons/check'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { toSource } from '../../../core/utils/mediaAddress'

export interface CardSkinOption {
  /** The index among the skins. */
  id: number
  url: string
  selected: boolean
}

interface Props {
  option?: CardSkinOption
  index: number
  width?: number
  height?: number
  onPress: (option: CardSkinOption, index: number) => void
}

export function CardSkinItem({ option, index, width = w1(80), height = w1(80), onPress }: Props) {
  if (!option) return null
  return (
    <Press
      guard={0}
      onPress={() => onPress(option, index)}
      accessibilityLabel={`名片背景${index + 1}`}
      aria-selected={option.selected}
    >
      <NetImage
        source={toSource(option.url)}
        width={width}
        height={height}
        borderRadius={w1(6)}
        resizeMode="contain"
      />
      {option.selected && (
        <View style={styles.dim}>
          <Check size={w1(24)} color={colors.onMain} />
        </View>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  dim: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(6),
    backgroundColor: colors.mask,
  },
})
