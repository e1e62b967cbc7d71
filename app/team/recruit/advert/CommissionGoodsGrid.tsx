import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../component/icons'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { GoodsEvent } from '../../../core/types/goods'
import { fen2yuan, UNKNOWN } from '../../../core/utils/money'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { MoreLink } from '../../../large_list/MoreLink'
import type { Paging } from '../../../large_list/paging'
import { look } from '../../look'
import { GoodsPicture } from '../../sales/GoodsPicture'
import { AddPlaceholder } from './AddPlaceholder'

const commissionOf = ({ typeCode, inRewardEventProduct }: GoodsEvent) => {
  const bonus = typeCode === 'inreward' && inRewardEventProduct?.find(one => one.bonus)?.bonus
  return bonus ? fen2yuan(bonus) : 0
}

interface Props {
  goods: Paging<GoodsEvent>
  onMore: () => void
  onRetry: () => void
  onPublish: () => void
}

/** The goods on which the enterprise's partners earn. */
export function CommissionGoodsGrid({ goods, onMore, onRetry, onPublish }: Props) {
  const { items, running, answered } = goods
  const renderEmpty = () => <AddPlaceholder text="您的企业还未添加任何商品" onPress={onPublish} />
  return (
    <View style={[look.page, styles.section]}>
      <Press onPress={onPublish} style={look.row}>
        <AppText style={type.strong}>内部提成商品列表</AppText>
        <AppText style={[look.note, look.fill]}>{`(共${answered ? items.length : UNKNOWN}件产品)`}</AppText>
        <AppText style={styles.link}>发布产品</AppText>
        <ChevronRightIcon stroke={colors.main} />
      </Press>
      <View style={styles.grid}>
        {items.map(one => (
          <View key={one.code} style={styles.cell}>
            <GoodsPicture media={one.fileJson} size={103} height={70} />
            <AppText numberOfLines={1} style={type.note}>
              {one.title}
            </AppText>
            <AppText style={styles.commission}>{`佣金值¥${commissionOf(one)}`}</AppText>
          </View>
        ))}
      </View>
      {items.length === 0 && !running && (
        <EmptyArea
          compact
          paging={goods}
          skeleton={renderEmpty}
          renderEmpty={renderEmpty}
          onRetry={onRetry}
        />
      )}
      <MoreLink paging={goods} onMore={onMore} />
    </View>
  )
}

const styles = StyleSheet.create({
  section: { borderTopWidth: w1(10), borderColor: colors.page },
  link: { ...type.note, color: colors.main },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(16) },
  cell: { width: w1(103), gap: w1(3) },
  commission: { ...type.note, color: colors.price },
})
