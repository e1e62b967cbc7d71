import { useState } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { FormPage } from '../../../component/form/FormPage'
import { EmptyView } from '../../../component/states/EmptyView'
import { link_playIntroduce } from '../../../core/appConstants'
import { goodsCalls } from '../../../core/calls/goods'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openPage } from '../../../core/routing/openPage'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { PlayTypeCard } from '../../publish/play/PlayTypeCard'
import { BARRED_TEXT, isBarred, PUBLISHED_PLAYS, type PublishedPlay } from '../../publish/play/playTypes'

const { eventStorePage } = service(goodsCalls)

export interface PlaySelectParams {
  /** `goBackKey` lets the form close this screen, or the one named by `go_back_key`, together with itself. */
  onChosen?: (play: PublishedPlay, goBackKey?: string) => void
  /** The source. Play types under which it is already sold are not offered. */
  data?: { code: string }
  /** "货源自卖" for an own source, "代理" for a brand's. */
  sendSourGoodType?: string
  /** The enterprise that publishes; the user's own by default. */
  storeCode?: string
  go_back_key?: string
}

/** Asks under which play type a source is published. */
export default function ActivityTypeSelect(params: PlaySelectParams) {
  const { data, sendSourGoodType, onChosen, go_back_key } = params
  const { key, latest } = useScreen()
  /** The play types on offer. Null until it is known under which the source is already sold. */
  const [plays, setPlays] = useState<readonly PublishedPlay[] | null>(data ? null : PUBLISHED_PLAYS)

  useMount(async () => {
    if (!data) return
    const { storeCode = d.user?.merchantCode } = params
    const whose =
      sendSourGoodType === '代理'
        ? { userId: d.user?.id, sortType: 'store', sourceType: 'agent', productStoreCodeExc: storeCode }
        : { productStoreCode: storeCode }
    const answer = await latest(
      eventStorePage({
        pageIndex: 1,
        pageLimit: 4,
        statuses: '[1,2,4]',
        storeCode,
        productCode: data.code,
        ...whose,
      }),
    )
    if (!answer) return
    const published = answer.success ? answer.data.list.map(goods => goods.typeCode) : []
    setPlays(PUBLISHED_PLAYS.filter(play => !published.includes(play)))
  })

  const choose = (play: PublishedPlay) => {
    if (isBarred(play, d.user)) return toast(BARRED_TEXT)
    onChosen?.(play, go_back_key ?? key)
  }

  return (
    <FormPage
      title="选择玩法"
      back
      right={<BarButton onPress={() => openPage(link_playIntroduce, '产品玩法说明')}>玩法说明</BarButton>}
      status={plays ? 'content' : 'loading'}
    >
      {(plays ?? PUBLISHED_PLAYS).map(play => (
        <PlayTypeCard key={play} play={play} privateBadge="私域流量" onPress={choose} />
      ))}
      {plays?.length === 0 && <EmptyView noticeString="该商品的三种玩法都已经发布了" />}
    </FormPage>
  )
}
