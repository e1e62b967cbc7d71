import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DateRangeBar } from '../../../component/inputs/DateRangeBar'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, type } from '../../../component/theme'
import { format } from '../../../core/utils/dates'
import { fen2yuan } from '../../../core/utils/money'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import { quietPage } from '../../../large_list/paging'
import { useQueryPager } from '../../../large_list/useQueryPager'
import { EMPTY_LIST, NO_DAYS } from '../../lists'
import { look } from '../../look'
import { GoodsPicture } from '../../sales/GoodsPicture'
import { personalTeamApi } from '../api'
import { listLook } from '../listLook'
import { ProfileInfo } from '../ProfileInfo'
import type { Client, ClientGoods, PartnerClient } from '../types'

/** The customer, and the partner's `userCode`. */
export type ClientDetailParams = (Client | PartnerClient) & { storeCode: string; userCode: string }

const renderGoods = (goods: ClientGoods) => (
  <View style={[look.row, listLook.line]}>
    <GoodsPicture media={goods.url} size={54} />
    <View style={listLook.texts}>
      <AppText numberOfLines={2} style={type.body}>
        {goods.title}
      </AppText>
      <AppText
        style={look.note}
      >{`数量: ${goods.orderCount ?? 0}　总价: ¥${fen2yuan(goods.orderAmount)}`}</AppText>
      <View style={look.row}>
        <AppText style={[look.note, look.fill]}>{`带来的提成: ¥${fen2yuan(goods.brokerage)}`}</AppText>
        <AppText style={styles.time}>{format(goods.beginTime, 'YYYY年MM月DD日')}</AppText>
      </View>
    </View>
  </View>
)

function BoughtGoods({
  code: customerCode = '',
  storeCode = '',
  userCode = '',
}: Partial<ClientDetailParams>) {
  const [days, setDays] = useState(NO_DAYS)
  const list = useQueryPager(days, async (asked, pageIndex) =>
    quietPage(
      await personalTeamApi.getRelatedCustomerProduct({
        ...asked,
        userCode,
        storeCode,
        customerCode,
        pageIndex,
        pageLimit: 10,
      }),
    ),
  )
  return (
    <View style={listLook.panel}>
      <AppText style={styles.heading}>关联商品</AppText>
      <View style={look.conditions}>
        <AppText style={[look.note, look.fill]}>最近30天记录</AppText>
        <DateRangeBar
          tintColor={colors.hint}
          onChange={(beginDate, endDate) => setDays({ beginDate, endDate })}
        />
      </View>
      <PagerList {...list} emptyText={EMPTY_LIST} footerTexts={RULED_FOOTER} renderItem={renderGoods} />
    </View>
  )
}

/** What one customer has bought through the user. */
export default function ClientDetail(client: ClientDetailParams) {
  const { headimg, nickname, createdTime } = client
  return (
    <Page title="客户详情" back scroll={false}>
      <ProfileInfo headimg={headimg} nickname={nickname} note={createdTime ? format(createdTime) : ''} />
      <BoughtGoods {...client} />
    </Page>
  )
}

const styles = StyleSheet.create({
  heading: { ...type.heading, marginTop: w1(14), marginHorizontal: pageMargin },
  time: { ...type.tiny, color: colors.hint },
})
