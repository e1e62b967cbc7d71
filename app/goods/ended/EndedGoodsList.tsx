import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { UpdateCountBanner } from '../../component/lists/UpdateCountBanner'
import { goodsCalls } from '../../core/calls/goods'
import { useListen } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { type ActingParams, actingCode, actingRecord } from '../acting'
import { shelfCalls } from '../calls'
import { deleteGoods } from '../goodsCommands'
import { PagedRows, usePages } from '../list/PagedRows'
import { useEnterprise } from '../useEnterprise'
import { EndedGoodsItem } from './EndedGoodsItem'
import { sourceTrouble } from './endedFacts'

const { eventStorePage, eventUpdateTimeOutReaded } = service({ ...goodsCalls, ...shelfCalls })

/** The goods of an enterprise whose time has run out, its own and those that it sold as an agent. */
export default function EndedGoodsList(params: ActingParams) {
  const [storeCode] = useState(() => actingCode(params))
  const [opened, setOpened] = useState<string[]>([])
  const [isBusy, setBusy] = useState(false)
  const [enterprise, loadEnterprise] = useEnterprise(storeCode)
  const merchantData = useLatest(enterprise)
  const pages = usePages(
    async pageIndex =>
      storeCode ? eventStorePage({ pageIndex, pageLimit: 10, statuses: '[3]', storeCode }) : null,
    { firstIndex: 0 },
  )
  useListen('ActivityEditSuccess', () => pages.pager.renew())

  const openGoods = (data: GoodsEvent) => {
    setOpened([...opened, data.code])
    eventUpdateTimeOutReaded(data.code, messageReq)
    openView('MerchantProduct', { data })
  }

  const republish = (goods: GoodsEvent) => {
    const trouble = sourceTrouble(goods)
    if (trouble) return toast(`该商品的${trouble}`)
    openView('ActivityTypeSelect', {
      onChosen: (activityType, go_back_key) =>
        openView('ProductActivityNew', {
          go_back_key,
          merchantData: merchantData.current ?? actingRecord(params),
          activityType,
          productData: goods.product,
        }),
    })
  }

  return (
    <Page
      {...(params.showTitle && { title: '已结束', back: true })}
      header={<UpdateCountBanner count={d.msgCenter_unread_sellEndCount} />}
      status={isBusy ? 'loading' : 'content'}
      scroll={false}
    >
      <PagedRows
        {...pages}
        onPull={loadEnterprise}
        renderItem={goods => (
          <EndedGoodsItem
            data={goods}
            isRead={goods.isTimeoutReaded !== 0 || opened.includes(goods.code)}
            onPress={() => openGoods(goods)}
            onRepublish={() => republish(goods)}
            onDelete={() =>
              deleteGoods(
                goods,
                () => setBusy(true),
                () => pages.pager.renew().then(() => setBusy(false)),
              )
            }
          />
        )}
      />
    </Page>
  )
}
