import { useCallback, useState } from 'react'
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
import { choiceRefusal, goodsRefusal, MOST_GOODS } from './attachedGoods'

const { eventStorePage } = service({ eventStorePage: goodsCalls.eventStorePage })

export interface NewsGoodsSelectParams {
  permissionCode?: string
  /** The goods that are chosen already. */
  selectEventList?: GoodsEvent[]
}

const goodsPage = async (storeCode: string | undefined, page: number) => {
  if (!storeCode) return []
  const { success, data } = await eventStorePage({
    pageIndex: page === 1 ? 0 : page,
    pageLimit: 20,
    statuses: '[1]',
    productStatus: '[1]',
    excludedTypeCodes: '["inreward"]',
    storeCode,
  })
  return success ? data.list : null
}

/** Chooses the goods that go with a post. */
export default gated(function NewsGoodsSelect({
  permissionCode,
  selectEventList = [],
}: NewsGoodsSelectParams) {
  const reply = useReply<'NewsGoodsSelect'>()
  const [chosen, setChosen] = useState(() => deepCopy(selectEventList))
  const load = useCallback(
    (page: number) => goodsPage(permissionCode ?? d.user?.merchantCode, page),
    [permissionCode],
  )

  const confirm = () => {
    const refusal = choiceRefusal(chosen)
    if (refusal) toast(refusal)
    else reply(chosen)
  }

  return (
    <Page back title="选择附带商品" right={<BarButton onPress={confirm}>确定</BarButton>} scroll={false}>
      <GoodsChooser
        load={load}
        chosen={chosen}
        onChange={setChosen}
        most={MOST_GOODS}
        tooManyText={`最多选择${MOST_GOODS}个商品`}
        refusalOf={goodsRefusal}
      />
    </Page>
  )
})
