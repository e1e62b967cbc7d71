import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import type { NewsRecord } from '../../../core/types/news'
import { NewsCard } from '../blocks/NewsCard'
import { ex_bottomViewHeight } from '../itemHeights'
import type { CardKindProps } from './kindProps'
import { PostContentView } from './NewsItemBody'

export interface AttachmentChoice {
  /** The index in the list. */
  itemIndex?: number
  /** The id of the chosen post. */
  selectedIndex?: string | null
  selectedCallback?: (choice: { itemData: NewsRecord; index: string }) => void
}

/** A post that the sender of a red envelope can choose. */
export function NewsAttachmentBody(props: CardKindProps & AttachmentChoice) {
  const { data, itemHeightData, onPress, itemIndex = 0, selectedIndex, selectedCallback } = props
  const height = itemHeightData.totalHeight - ex_bottomViewHeight
  const isChosen = data.id === selectedIndex
  return (
    <View style={[styles.row, itemIndex === 0 && styles.first, { height: height + w1(24) }]}>
      <NewsCard data={data} height={height} onPress={onPress} style={styles.panel}>
        <PostContentView {...props} width={w1(260)} />
      </NewsCard>
      <Press
        guard={0}
        role="radio"
        aria-checked={isChosen}
        accessibilityLabel="选择动态"
        onPress={() => selectedCallback?.({ itemData: data, index: data.id })}
        style={styles.dot}
      >
        <SelectedMark size={w1(20)} selected={isChosen} />
      </Press>
      <View style={styles.line} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: w1(12),
    paddingLeft: w1(12),
    backgroundColor: colors.surface,
  },
  first: { borderTopLeftRadius: w1(12), borderTopRightRadius: w1(12) },
  panel: { width: w1(260) + 2 * w1(12), paddingHorizontal: w1(12), backgroundColor: colors.page },
  dot: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  line: {
    position: 'absolute',
    left: w1(12),
    right: w1(12),
    bottom: 0,
    height: w1(1),
    backgroundColor: colors.line,
  },
})
