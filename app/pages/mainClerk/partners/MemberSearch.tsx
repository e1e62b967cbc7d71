import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { w1 } from '../../../component/screenScale'
import { SearchField } from '../../../component/search/SearchField'
import { colors } from '../../../component/theme'

export const SEARCH_HEIGHT = w1(52)

/** Searches when the button or the keyboard's search key is tapped, and shows everybody once the field is empty. */
export function MemberSearch({
  placeholder,
  onSearch,
}: {
  placeholder: string
  onSearch: (text: string) => void
}) {
  const [text, setText] = useState('')
  const change = (typed: string) => {
    setText(typed)
    if (!typed) onSearch('')
  }
  return (
    <View style={styles.line}>
      <SearchField value={text} placeholder={placeholder} onChangeText={change} onSearch={onSearch} />
      <BarButton guard={0} onPress={() => onSearch(text)}>
        搜索
      </BarButton>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    height: SEARCH_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: w1(16),
    backgroundColor: colors.surface,
  },
})
