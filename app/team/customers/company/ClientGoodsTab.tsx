import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { fen2yuan } from '../../../core/utils/money'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import { quietOrEmpty } from '../../../large_list/paging'
import { useQueryPager } from '../../../large_list/useQueryPager'
import { EMPTY_LIST, ownStoreCode } from '../../lists'
import { look } from '../../look'
import { companyCustomerApi } from '../api'
import { GoodsLine } from '../GoodsLine'
import { listLook } from '../listLook'
import type { LinkedGoods, LinkedPartner } from '../types'
import { toggleBinding } from './binding'
import { CopartnerBindRow } from './CopartnerBindRow'

const loadPage = async (customerCode: string, pageIndex: number) =>
  quietOrEmpty(
    await companyCustomerApi.getProductByCustomer({
      storeCode: ownStoreCode(),
      customerCode,
      pageIndex,
      pageLimit: 10,
    }),
  )

/** The goods that a customer has bought, each with the partners who are linked through it. */
export function ClientGoodsTab({ customerCode }: { customerCode: string }) {
  const list = useQueryPager(customerCode, loadPage)
  // The partners under the goods are hidden.
  const [isClosePorterCart, setClosePorterCart] = useState(false)
  const Arrow = isClosePorterCart ? ChevronDown : ChevronUp
  const toggle = (partner: LinkedPartner) => toggleBinding(list.pager, customerCode, partner)
  const renderGoods = (goods: LinkedGoods) => (
    <View style={listLook.line}>
      <GoodsLine
        media={goods.url}
        title={goods.title}
        orders={goods.orderCount}
        amount={`¥${fen2yuan(goods.orderAmount)}`}
      />
      {!isClosePorterCart && Boolean(goods.partners?.length) && (
        <View style={listLook.box}>
          {goods.partners?.map(partner => (
            <CopartnerBindRow key={partner.code} underGoods partner={partner} onToggle={toggle} />
          ))}
          <Press hitSlop={8} onPress={() => openView('GoodsByClient', { ...goods, customerCode })}>
            <AppText style={styles.more}>查看更多</AppText>
          </Press>
        </View>
      )}
    </View>
  )
  return (
    <>
      <View style={look.conditions}>
        <AppText style={[look.note, look.fill]}>关联合伙人记录</AppText>
        <Press guard={0} hitSlop={8} onPress={() => setClosePorterCart(!isClosePorterCart)} style={look.row}>
          <AppText style={look.note}>{isClosePorterCart ? '展开全部商品' : '合上全部商品'}</AppText>
          <Arrow size={14} color={colors.muted} />
        </Press>
      </View>
      <PagerList
        {...list}
        extraData={isClosePorterCart}
        emptyText={EMPTY_LIST}
        footerTexts={RULED_FOOTER}
        renderItem={renderGoods}
      />
    </>
  )
}

const styles = StyleSheet.create({ more: { ...type.note, textAlign: 'center', color: colors.main } })
