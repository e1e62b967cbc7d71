import { useMemo, useState } from 'react'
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

/** The pages of an enterprise's goods. A platform may answer the first one, which is asked for as 0, as 0 or as 1. */
const goodsPages = (storeCode?: string) => {
  let firstIndex = 1
  return async (page: number) => {
    if (!storeCode) return []
    const { success, data } = await eventStorePage({
      pageIndex: page === 1 ? 0 : page - 1 + firstIndex,
      pageLimit: 20,
      statuses: '[1]',
      productStatus: '[1]',
      excludedTypeCodes: '["inreward"]',
      storeCode,
    })
    if (!success) return null
    if (page === 1) firstIndex = data.index === 0 ? 0 : 1
    return data.list
  }
}

/** Chooses the goods that go with a post. */
export default gated(function NewsGoodsSelect({
  permissionCode,
  selectEventList = [],
}: NewsGoodsSelectParams) {
  const reply = useReply<'NewsGoodsSelect'>()
  const [chosen, setChosen] = useState(() => deepCopy(selectEventList))
  const load = useMemo(() => goodsPages(permissionCode ?? d.user?.merchantCode), [permissionCode])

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
