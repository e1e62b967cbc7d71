import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { BackKey } from '../../../component/dialogs/BackKey'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { isEmojiCharacter } from '../../../core/utils/texts'
import { common } from '../parts/common'
import { GreyLine } from '../parts/marks'
import type { Suggestion } from './suggestions'

const maskColor = '#00000099'

interface Props {
  /** The typed text, whose characters stand out. */
  value: string
  /** Undefined until the platform has answered. */
  suggestions?: Suggestion[]
  onSelect: (suggestion: Suggestion) => void
  onClose: () => void
}

/** Names that fit the typed text, over the results. */
export function SearchSuggestionList({ value, suggestions, onSelect, onClose }: Props) {
  const marked = (name: string) =>
    [...name].map((character, place) => (
      <AppText key={place} style={[type.body, value.includes(character) && { color: colors.danger }]}>
        {character}
      </AppText>
    ))
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackKey onPress={onClose} />
      <View style={styles.box}>
        <ScrollView keyboardShouldPersistTaps="handled">
          {suggestions?.map(one => (
            <Press
              key={one.name}
              testID="suggestion"
              data={one}
              onPress={onSelect}
              style={[common.line, styles.row]}
            >
              {!isEmojiCharacter(one.name) && (
                <AppText numberOfLines={1} style={styles.name}>
                  {marked(one.name)}
                </AppText>
              )}
              <GreyLine>{one.position}</GreyLine>
            </Press>
          ))}
          {suggestions?.length === 0 && (
            <View style={[common.line, styles.row]}>
              <GreyLine>没有搜索到相关信息</GreyLine>
            </View>
          )}
        </ScrollView>
      </View>
      <Pressable accessibilityLabel="收起提示" onPress={onClose} style={styles.mask} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { maxHeight: w1(300), backgroundColor: colors.surface },
  row: {
    height: w1(44),
    marginHorizontal: w1(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  name: { ...type.body, flexShrink: 1 },
  mask: { flex: 1, backgroundColor: maskColor },
})
