import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { CountedTextInput } from '../component/inputs/CountedTextInput'
import { Page, PageFoot } from '../component/layout/Page'
import { MediaGridEditor } from '../component/media/MediaGridEditor'
import { w1 } from '../component/screenScale'
import { LoginGate } from '../component/states/LoginGate'
import { AppText } from '../component/text/AppText'
import { PriceText } from '../component/text/PriceText'
import { pageMargin, type } from '../component/theme'
import { isLost, whyFailed } from '../core/answer'
import { emit } from '../core/events'
import { useAskBeforeLeaving } from '../core/hooks/useAskBeforeLeaving'
import { useFields } from '../core/hooks/useFields'
import { useScreen } from '../core/hooks/useScreen'
import { orders } from '../core/orders'
import { goBackKeyOf } from '../core/routing/open'
import { toast } from '../core/toast'
import type { AfterSaleType, BatchOrder, OrderItem } from '../core/types/order'
import { fen2yuan } from '../core/utils/money'
import { refundAmount } from '../core/utils/orderAmounts'
import { isOpenClaim, linesOf } from '../core/utils/orderLines'
import { ClaimedGoods } from './afterSale/ClaimedGoods'
import { ReasonList } from './afterSale/ReasonList'
import { reasonsFor } from './afterSale/reasons'
import { DetailCard } from './blocks/DetailCard'
import { hasHappened } from './commands/hasHappened'

export interface ProductAfterServiceReturnParams {
  /** The line of the order that the after-sale is about. */
  data: OrderItem
  orderData: BatchOrder
  typeCode: AfterSaleType
  /** Key of the screen that closes together with this one once the application is sent. */
  go_back_key?: string
}

const PHOTOS = 6

/** The lines whose application was sent and never answered, so it may have arrived. */
const unanswered = new Set<string>()

/** The buyer applies for an after-sale of one line. */
export default function ProductAfterServiceReturn(params: ProductAfterServiceReturnParams) {
  const { data, orderData, typeCode } = params
  const { exitWith } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [{ reason, description, photos }, change] = useFields({
    reason: '',
    description: '',
    /** Web addresses of the uploaded photos. */
    photos: [] as string[],
  })
  const leave = useAskBeforeLeaving({ isEdited: Boolean(description.trim() || photos.length) })

  const submit = async () => {
    if (!reason) return toast('请选择理由')
    if (!data || !orderData || !typeCode) return
    setStatus('loading')
    const url = JSON.stringify(photos)
    const application = { orderCode: data.code, typeCode, title: reason, description, url }
    const answer = await orders.customer_order_complain(application)
    if (isLost(answer)) unanswered.add(data.code)
    const isThere = (order: BatchOrder) => {
      const claim = linesOf(order).find(({ code }) => code === data.code)?.afterSale
      return isOpenClaim(claim) && claim?.typeCode === typeCode && claim.title === reason
    }
    // After a refusal alone, what waits at the enterprise is an older application.
    const isClaimed =
      answer.success || (unanswered.has(data.code) && (await hasHappened(answer, orderData.code, isThere)))
    setStatus('content')
    if (!isClaimed) return toast(`提交失败，${whyFailed(answer.message)}`)
    unanswered.delete(data.code)
    toast('提交成功，请等待商家处理')
    emit('taskMerchantManage')
    exitWith(goBackKeyOf(params))
  }

  const hasOrder = Boolean(data && orderData)
  const renderPage = () => (
    <Page
      back={leave}
      title={typeCode === 'return_order' ? '申请退货退款' : '申请退款'}
      status={status}
      contentStyle={styles.cards}
      foot={
        hasOrder && (
          <PageFoot>
            <BigButton label="提交申请" onPress={submit} />
          </PageFoot>
        )
      }
    >
      {hasOrder && (
        <>
          <ClaimedGoods order={orderData} line={data} />
          <DetailCard row>
            <AppText style={styles.label}>
              {data.num > 1 ? `退款金额（全部${data.num}件）` : '退款金额'}
            </AppText>
            <PriceText yuan={fen2yuan(refundAmount(orderData, data))} size={20} />
          </DetailCard>
          <DetailCard title="申请理由">
            <ReasonList
              reasons={reasonsFor(data)}
              chosen={reason}
              onChoose={chosen => change({ reason: chosen })}
            />
          </DetailCard>
          <DetailCard title="补充说明">
            <CountedTextInput
              value={description}
              maxLength={200}
              placeholderString="选填，说明情况有助于商家更快处理"
              onPressChangeText={text => change({ description: text })}
            />
            <MediaGridEditor
              data={photos}
              size={PHOTOS}
              off={2 * (pageMargin + w1(14))}
              mediaType="image"
              onSave={list => change({ photos: list })}
            />
          </DetailCard>
        </>
      )}
    </Page>
  )
  return <LoginGate view={renderPage} />
}

const styles = StyleSheet.create({
  cards: { gap: w1(12), paddingVertical: w1(12) },
  label: { ...type.title, flex: 1 },
})
