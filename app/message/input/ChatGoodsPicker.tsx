import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { GoodsChooser } from '../../component/goods/GoodsChooser'
import { Page } from '../../component/layout/Page'
import { goodsCalls } from '../../core/calls/goods'
import { useReply } from '../../core/hooks/useReply'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { quietPage } from '../../large_list/paging'

const { eventFastPage } = service(goodsCalls)

const MOST = 5
const PAGE = 10

/** Chooses goods of an enterprise to send in a chat. */
export default function ChatGoodsPicker({ merchantCode }: { merchantCode: string }) {
  const reply = useReply<'ChatGoodsPicker'>()
  const [chosen, setChosen] = useState<GoodsEvent[]>([])

  const loadPage = async (index: number) =>
    quietPage(await eventFastPage({ storeCode: merchantCode, index, limit: PAGE }))

  const send = () => (chosen.length ? reply(chosen) : toast('请选择一个商品'))

  return (
    <Page
      back
      title="选择宝贝"
      right={<BarButton onPress={send}>{`发送(${chosen.length})`}</BarButton>}
      scroll={false}
    >
      <GoodsChooser loadPage={loadPage} chosen={chosen} most={MOST} onChange={setChosen} />
    </Page>
  )
}
