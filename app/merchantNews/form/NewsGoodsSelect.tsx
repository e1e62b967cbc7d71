import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { GoodsChooser } from '../../component/goods/GoodsChooser'
import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { goodsCalls } from '../../core/calls/goods'
import { useReply } from '../../core/hooks/useReply'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { deepCopy } from '../../core/utils/json'
import { quietPage } from '../../large_list/paging'
import { choiceRefusal, goodsRefusal, MOST_GOODS } from './attachedGoods'

const { eventStorePage } = service({ eventStorePage: goodsCalls.eventStorePage })

export interface NewsGoodsSelectParams {
  permissionCode?: string
  /** The goods that are chosen already. */
  selectEventList?: GoodsEvent[]
}

/** Chooses the goods that go with a post. */
export default gated(function NewsGoodsSelect({
  permissionCode,
  selectEventList = [],
}: NewsGoodsSelectParams) {
  const reply = useReply<'NewsGoodsSelect'>()
  const [chosen, setChosen] = useState(() => deepCopy(selectEventList))
  const storeCode = permissionCode ?? d.user?.merchantCode

  const loadPage = async (page: number, isFirst: boolean) => {
    if (!storeCode) return { rows: [], last: true }
    return quietPage(
      await eventStorePage({
        pageIndex: isFirst ? 0 : page,
        pageLimit: 20,
        statuses: '[1]',
        productStatus: '[1]',
        excludedTypeCodes: '["inreward"]',
        storeCode,
      }),
    )
  }

  const confirm = () => {
    const refusal = choiceRefusal(chosen)
    if (refusal) toast(refusal)
    else reply(chosen)
  }

  return (
    <Page back title="选择附带商品" right={<BarButton onPress={confirm}>确定</BarButton>} scroll={false}>
      <GoodsChooser
        loadPage={loadPage}
        chosen={chosen}
        onChange={setChosen}
        most={MOST_GOODS}
        tooManyText={`最多选择${MOST_GOODS}个商品`}
        refusalOf={goodsRefusal}
      />
    </Page>
  )
})
