import { useState } from 'react'
import { BackButton } from '../../component/bars/BackButton'
import { GoodsSharePanel } from '../../component/shareModule/GoodsSharePanel'
import { PageCover } from '../../component/states/PageCover'
import { cardCalls } from '../../core/calls/cards'
import { collectApi } from '../../core/favourites'
import { endVisit, followVisit, goodsVisit } from '../../core/followVisit'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useExitFrom } from '../../core/hooks/useExitFrom'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { goBackKeyOf, openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { eventAttend } from '../../core/share/eventAttend'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { MANAGEMENT } from '../../core/types/card'
import type { HouseType } from '../../core/types/estate'
import type { GoodsEvent } from '../../core/types/goods'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { productCalls } from '../../product/calls'
import { type ProductOpening, referralOf } from '../../product/detail/referral'
import { contactsOf } from '../blocks/ProjectContactsButton'
import { getGoodDetail } from '../estateApi'
import { DepositPurchase } from './DepositPurchase'
import { EstateGoodPage } from './EstateGoodPage'

const calls = service({ ...cardCalls, ...productCalls })

/** A house or project that is sold against a deposit. */
export default function RealEstateGoodDetail(params: ProductOpening) {
  const eventCode = params.eventCode ?? params.data?.code ?? ''
  const { latest, isAsking } = useScreen()
  const [referral] = useState(() => referralOf(params))
  const [event, setEvent] = useState<GoodsEvent | null>(null)
  const [failure, setFailure] = useState<string | null>(null)
  /** The viewer's role in the selling enterprise; a share asks for it while it is not known. */
  const [isStaff, setStaff] = useState<number>()
  const [isCollected, setCollected] = useState(false)
  const [isSharing, setSharing] = useState(false)

  const load = async (): Promise<GoodsEvent | undefined> => {
    setFailure(null)
    const answer = await latest(getGoodDetail(eventCode, params.typeCode))
    if (!answer) return
    if (!answer.success) return void setFailure(answer.message)
    setEvent(answer.data)
    setCollected(answer.data.isFavorites === 1)
    return answer.data
  }

  const visit = async () => {
    const visited = await load()
    if (!visited) return
    const { tagCode: catalog, tagName: catalogName, title, code, merchant } = visited
    if (catalog && catalogName && title && code)
      calls.addStoreBrowRecord({ catalog, catalogName, title, eventCode: code })
    followVisit('goods', referral, goodsVisit(visited, referral.userCode))
    if (!d.user || !merchant?.code) return
    if (d.user.merchantCode === merchant.code) return setStaff(MANAGEMENT)
    const { success, data } = await calls.clerk_apply_check_status(merchant.code, d.user.id)
    if (success) setStaff(data)
  }
  useMount(visit)
  useListen('onLoginSuccess', visit)
  // He may have shared a house type, which brings the discount too.
  useReturn(() => !isAsking() && load())
  useUnmount(() => {
    endVisit()
    params.onClosed?.()
  })
  useExitFrom(goBackKeyOf(params))

  const toggleCollected = async () => {
    const change = isCollected ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ contentCode: eventCode, type: 'event' })
    if (!success) return
    setCollected(!isCollected)
    toast(isCollected ? '取消成功' : '收藏成功')
  }

  /** Takes part in the offer, which can lower the deposit. The panel may report one share twice. */
  const attend = async () => {
    const answer = event && (await eventAttend(event))
    if (answer?.success) load()
  }

  if (!event) return <PageCover failure={failure} back={<BackButton />} onRetry={visit} />

  const openHouseType = (estateUnitInfo: HouseType) =>
    openView('LayoutDetail', {
      estateUnitInfo,
      phoneLinkManData: contactsOf(event.merchant),
      shareData: { isMineClerk: params.isMineClerk, goodInfoData: event, isStaff, eventCode },
    })
  return (
    <>
      <DepositPurchase event={event} clerk_code={referral.clerk_code} onStale={load}>
        {(form, status) => (
          <EstateGoodPage
            event={event}
            status={status}
            isCollected={isCollected}
            onCollect={toggleCollected}
            onShare={() => setSharing(true)}
            onHouseType={openHouseType}
          >
            {form}
          </EstateGoodPage>
        )}
      </DepositPurchase>
      <GoodsSharePanel
        goods={isSharing ? event : null}
        type="estateProject"
        isMineClerk={params.isMineClerk}
        isStaff={isStaff}
        onPressShareSuccess={attend}
        onClose={() => setSharing(false)}
      />
      <RedEnvelopeHost messageData={params.data?.messageData} />
    </>
  )
}
