import ScanLine from 'lucide-react-native/icons/scan-line'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { Press } from '../component/buttons/Press'
import { AppTextInput } from '../component/inputs/AppTextInput'
import { Page } from '../component/layout/Page'
import { MediaGridEditor } from '../component/media/MediaGridEditor'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, pageMargin, radius, type as texts } from '../component/theme'
import { whyFailed } from '../core/answer'
import type { Answer } from '../core/call'
import { emit } from '../core/events'
import { useAskBeforeLeaving } from '../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../core/hooks/useScreen'
import { orders } from '../core/orders'
import { openFor } from '../core/routing/openFor'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { BatchOrder } from '../core/types/order'
import {
  type AnyOrder,
  afterSaleLine,
  afterSaleWith,
  isRefunded,
  linesOf,
  trackingNumberOf,
} from '../core/utils/orderLines'
import { replyOf, returnPhotos } from './afterSale/replies'
import { DetailCard } from './blocks/DetailCard'
import { Delivery } from './blocks/OrderAddressBlock'
import { OrderReturnAddressBlock } from './blocks/OrderReturnAddressBlock'
import { hasHappened } from './commands/hasHappened'
import { isSentByOthers } from './commands/isSentByOthers'
import { OrderLineRow } from './lines/OrderLineRow'
import { storeOrderApi } from './services/storeOrderApi'

export interface SubmitLogisticsNumberParams {
  orderData?: AnyOrder
  orderCode?: string
  /** 0: the seller sends the goods. 1: they go back, by the order's after-sale. */
  type: 0 | 1
}

/** Takes the tracking number of a parcel, and the receipt of one that goes back. */
export default function SubmitLogisticsNumber({
  orderData,
  orderCode = '',
  type,
}: SubmitLogisticsNumberParams) {
  const { exitView } = useScreen()
  const line = type === 1 && orderData ? afterSaleLine(orderData) : undefined
  const claim = line?.afterSale
  const sentCode = orderData?.code ?? orderCode
  /** What has to be sent: refunded goods stay where they are. */
  const goods = type === 0 && orderData ? linesOf(orderData).filter(one => !isRefunded(one)) : []
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [number, setNumber] = useState(() => replyOf(claim, 'upload_return_info')?.trackingNumber ?? '')
  const [photos, setPhotos] = useState(() => returnPhotos(claim))

  const url = JSON.stringify(photos)
  const leave = useAskBeforeLeaving({ isEdited: url !== JSON.stringify(returnPhotos(claim)) })
  const send = (trackingNumber: string): Promise<Answer<unknown>> =>
    claim
      ? orders.after_sale_reply({
          afterSaleCode: claim.code,
          typeCode: 'upload_return_info',
          content: JSON.stringify({ trackingNumber }),
          userCode: d.user?.code,
          url,
        })
      : storeOrderApi.submitTrackingNumber({ orderCodes: sentCode, trackingNumber })

  /** Whether the number has arrived; of a corrected receipt its photos too. */
  const isThere = (order: BatchOrder, trackingNumber: string) => {
    if (!claim) return trackingNumberOf(order) === trackingNumber
    const present = afterSaleWith(order, claim.code)
    const hasPhotos = JSON.stringify(returnPhotos(present)) === url
    return hasPhotos && replyOf(present, 'upload_return_info')?.trackingNumber === trackingNumber
  }

  const submit = async () => {
    const typed = number.trim()
    if (!typed) return toast('请填写单号')
    setStatus('loading')
    if (!claim && orderData && (await isSentByOthers(orderData, typed))) {
      toast('该订单已发货')
      emit('taskMerchantManage')
      return exitView()
    }
    const answer = await send(typed)
    const isSent = await hasHappened(answer, sentCode, order => isThere(order, typed))
    setStatus('content')
    if (!isSent) return toast(`提交失败，${whyFailed(answer.message)}`)
    toast('提交成功')
    emit('taskMerchantManage')
    exitView()
  }

  const scan = async () => {
    const code = await openFor('LogisticsCodeScan')
    if (code) setNumber(code)
  }

  return (
    <Page back={leave} title={type === 1 ? '寄回商品' : '发货'} status={status} contentStyle={styles.cards}>
      {goods.length > 0 && (
        <DetailCard title="待发商品">
          {goods.map(one => (
            <OrderLineRow key={one.code} order={orderData!} line={one} />
          ))}
        </DetailCard>
      )}
      {type === 0 && orderData && <Delivery data={orderData} role="merchant" />}
      {line && (
        <>
          <DetailCard title="退回商品">
            <OrderLineRow order={orderData!} line={line} />
          </DetailCard>
          <OrderReturnAddressBlock data={line} />
        </>
      )}
      <DetailCard title="物流单号">
        <View>
          <AppTextInput
            value={number}
            onChangeText={setNumber}
            placeholder="请输入物流单号"
            autoCapitalize="characters"
            maxLength={40}
            style={styles.input}
          />
          <Press onPress={scan} accessibilityLabel="扫描物流码" style={styles.scan}>
            <ScanLine size={w1(20)} color={colors.main} />
          </Press>
        </View>
        {type === 0 && (
          <AppText style={styles.note}>
            每个订单只能填一个单号，提交前请核对。分几件寄出时，其余单号请发给收货人。
          </AppText>
        )}
      </DetailCard>
      {claim && (
        <DetailCard title="寄回凭证">
          <MediaGridEditor
            data={photos}
            size={3}
            off={2 * (pageMargin + w1(14))}
            mediaType="image"
            onSave={setPhotos}
          />
        </DetailCard>
      )}
      <BigButton label="提交" onPress={submit} />
    </Page>
  )
}

const styles = StyleSheet.create({
  cards: { gap: w1(12), paddingVertical: w1(12) },
  scan: { position: 'absolute', right: 0, padding: w1(12) },
  note: { ...texts.note, color: colors.muted },
  input: {
    height: w1(44),
    paddingLeft: w1(12),
    paddingRight: w1(44),
    fontSize: 15,
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
