import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { tabsOf } from '../../../component/tabs/TopTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { format } from '../../../core/utils/dates'
import { look } from '../../look'
import { yuanOrZero } from '../../ranking/partnerRows'
import { GoodsPicture } from '../../sales/GoodsPicture'
import type { TeamCountRecord } from '../../types'
import { teamUserApi } from '../api'
import { listLook } from '../listLook'
import type { CreditedPurchase, RankedStore } from '../types'
import { TeamUserList } from './TeamUserList'

const TABS = tabsOf(['商家排行', '购买记录'])

const dayOf = (time?: number) => (time ? format(time) : '')

function Row({ cells, children }: { cells: (string | number)[]; children: ReactNode }) {
  return (
    <View style={[listLook.line, styles.row]}>
      <View style={[look.row, styles.first]}>{children}</View>
      {cells.map((cell, place) => (
        <AppText key={place} style={styles.cell}>
          {cell}
        </AppText>
      ))}
    </View>
  )
}

const titles = (...cells: string[]) => (
  <Row cells={cells}>
    <AppText style={styles.note}>商家名称</AppText>
  </Row>
)

const renderStore = (store: RankedStore) => (
  <Row cells={[store.productNum ?? 0, `￥${yuanOrZero(store.totalPrice)}`, `￥${yuanOrZero(store.bonus)}`]}>
    <Portrait address={store.onshelfStoreFileUrl?.[0]} size={48} />
    <View style={[listLook.texts, styles.start]}>
      <AppText numberOfLines={1} style={type.note}>
        {store.onshelfStoreName}
      </AppText>
      <Tag text="已绑定" />
      <AppText style={styles.note}>{dayOf(store.createdTime)}</AppText>
    </View>
  </Row>
)

const renderPurchase = (purchase: CreditedPurchase) => (
  <Row cells={[dayOf(purchase.beginTime), purchase.num ?? 0, `￥${yuanOrZero(purchase.totalPrice)}`]}>
    <GoodsPicture media={purchase.productFileUrl} size={48} />
    <View style={listLook.texts}>
      <AppText numberOfLines={1} style={type.note}>
        {purchase.productName || '商品名称'}
      </AppText>
      <AppText numberOfLines={2} style={styles.note}>
        {purchase.onshelfStoreName || '企业名称'}
      </AppText>
    </View>
  </Row>
)

function TeamUserAgentStoreRank({ shareUserId = '' }) {
  return (
    <TeamUserList
      load={page => teamUserApi.rebate_list_store_rank_by_share_user({ ...page, shareUserId })}
      header={titles('商品数量', '消费总数', '佣金金额')}
      renderItem={renderStore}
    />
  )
}

function TeamUserAgentCuBuy({ userCode = '' }) {
  return (
    <TeamUserList
      load={page => teamUserApi.rebate_list_customer_buy_user({ ...page, userCode })}
      header={titles('关联时间', '商品数量', '消费金额')}
      emptyText="您旗下还未有共享合伙人"
      renderItem={renderPurchase}
    />
  )
}

/** What was bought through one partner, by store and by goods. */
export default function TeamUserAgentBank({ data: { clerk } }: { data: TeamCountRecord }) {
  return (
    <Page title="客户排行" back scroll={false}>
      <TopTabs
        tabs={TABS}
        renderPage={tab =>
          tab === 0 ? (
            <TeamUserAgentStoreRank shareUserId={clerk?.userId} />
          ) : (
            <TeamUserAgentCuBuy userCode={clerk?.userCode} />
          )
        }
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 0 },
  first: { width: w1(136) },
  start: { alignItems: 'flex-start' },
  cell: { flex: 1, fontSize: 11, textAlign: 'center', color: colors.text },
  note: { fontSize: 11, color: colors.muted },
})
