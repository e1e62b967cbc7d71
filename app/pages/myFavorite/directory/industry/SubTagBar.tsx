import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../../component/screenScale'
import { TagChips } from '../../../../component/tabs/TagChips'
import { colors } from '../../../../component/theme'
import type { Tag } from '../../../../core/types/basics'

interface Props {
  /** Without a list the bar shows its first entry alone, and takes no taps. */
  tags?: Tag[]
  /** No code stands for all tags. */
  selectedCode?: string
  onSelect: (code?: string) => void
}

/** The tags below a tag, after an entry for all of them. */
export function SubTagBar({ tags, selectedCode, onSelect }: Props) {
  const chips = [{ code: null, name: '全部' }, ...(tags ?? [])]
  return (
    <View style={styles.bar}>
      <TagChips
        chips={chips}
        selected={chips.findIndex(({ code }) => code === (selectedCode ?? null))}
        onSelect={index => tags && onSelect(chips[index].code ?? undefined)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ bar: { paddingHorizontal: w1(4), backgroundColor: colors.surface } })
