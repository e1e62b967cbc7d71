import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import type { GoodsEvent } from '../../core/types/goods'
import { fen2yuan } from '../../core/utils/money'
import { MORE_BUTTON } from '../../large_list/PagingFooter'
import { quietPage } from '../../large_list/paging'
import { coverOf } from '../bubbles/ChatGoodsBubble'
import { AttachmentPicker, type AttachmentPickerProps, type AttachmentSource } from './AttachmentPicker'

const { internalRewardEventPage } = service(goodsCalls)

function ProductAttachmentItem({
  item,
  isChosen,
  choose,
}: {
  item: GoodsEvent
  isChosen: boolean
  choose: () => void
}) {
  return (
    <View style={styles.row}>
      <NetImage
        source={{ uri: coverOf(item) || coverOf(item.product ?? {}) }}
        width={w1(84)}
        height={w1(84)}
        borderRadius={radius.control}
      />
      <View style={styles.texts}>
        <AppText numberOfLines={2} style={type.body}>
          {item.title}
        </AppText>
        <AppText style={styles.price}>{`¥ ${item.minPrice ? fen2yuan(item.minPrice, true) : 0}`}</AppText>
        <AppText style={styles.play}>{item.typeCodeName}</AppText>
      </View>
      <Press
        guard={0}
        role="radio"
        aria-checked={isChosen}
        accessibilityLabel="选择商品"
        onPress={choose}
        style={styles.dot}
      >
        <SelectedMark size={w1(20)} selected={isChosen} />
      </Press>
    </View>
  )
}

const goods: AttachmentSource<GoodsEvent> = {
  placeholder: '搜索商品',
  emptyText: '努力搜索完成，但列表空空如也',
  nothingChosen: '请选择一个商品',
  footerTexts: MORE_BUTTON,
  async fetchPage(storeCode, page, text, isFirst) {
    const query = { storeCode, pageIndex: isFirst ? 0 : page, pageLimit: 10, keyword: text || undefined }
    return quietPage(await internalRewardEventPage(query))
  },
  renderItem: (item, _index, isChosen, choose) => (
    <ProductAttachmentItem item={item} isChosen={isChosen} choose={choose} />
  ),
}

export function ProductAttachmentPicker(props: AttachmentPickerProps<GoodsEvent>) {
  return <AttachmentPicker {...props} source={goods} />
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12), paddingVertical: w1(10), paddingLeft: w1(16) },
  texts: { flex: 1, justifyContent: 'space-between' },
  price: { ...type.title, color: colors.price },
  play: { ...type.note, color: colors.muted },
  dot: { width: w1(52), alignItems: 'center', justifyContent: 'center' },
})
