import CircleCheck from 'lucide-react-native/icons/circle-check'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type as text } from '../../component/theme'
import { isLost, whyFailed } from '../../core/answer'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { ScannedCode } from '../../core/native/types'
import { goBackKeyOf } from '../../core/routing/open'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { lineCodes } from '../../core/utils/orderAmounts'
import { DetailCard } from '../blocks/DetailCard'
import { OrderUserBlock } from '../blocks/OrderUserBlock'
import { hasHappened } from '../commands/hasHappened'
import { hasMoved } from '../commands/orderCommands'
import { getOrderStatusStr } from '../orderStatusUtils'
import { memberOrderApi } from '../services/memberOrderApi'
import { storeOrderApi } from '../services/storeOrderApi'
import { canWriteOff } from './canWriteOff'
import { WriteOffOrder } from './WriteOffOrder'

export interface OrderNumberSubmitParams {
  /** 1 writes a voucher off. 0 sends the tracking number of `orderCode`. */
  type?: number
  editorData?: ScannedCode
  orderCode?: string
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
  /** Key of the scanner, which closes together with this screen. */
  go_back_key?: string
}

/** Whether the user can write an order off: for his own enterprise, or for another as its delegate. */
const mayWriteOff = (order: BatchOrder, permissionCode = ''): boolean => {
  const sides = [order.storeCode, order.onshelfStoreCode]
  const own = d.user?.merchantCode
  // Whoever acts for a brand may also be its agent, who can write off less.
  if (sides.includes(permissionCode) && canWriteOff(order, permissionCode)) return true
  if (own && sides.includes(own)) return canWriteOff(order, own)
  return order.user.id !== d.user?.id && sides.some(code => canWriteOff(order, code))
}

const stateOf = (order: BatchOrder): string =>
  order.status === orderStatus.completed
    ? '已完成核销'
    : getOrderStatusStr({ data: order, orderRoleType: 'merchant', merchantCode: d.user?.merchantCode })
        .orderStatusStr

/** Looks up the order of a scanned or typed voucher, and writes it off. */
export default function OrderNumberSubmit(params: OrderNumberSubmitParams) {
  const { type, editorData, orderCode, permissionCode } = params
  const { exitWith } = useScreen()
  const isVoucher = type === 1
  const title = isVoucher ? '核销券码' : '单号'
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [code, setCode] = useState(editorData?.data?.replaceAll('"', '') ?? '')
  const [order, setOrder] = useState<BatchOrder | null>(null)
  const [isDone, setDone] = useState(false)

  const ifNumber = (work: () => void) => {
    if (/^\d+$/.test(code)) work()
    else toast('请输入数字单号，且不包含其他非数字字符', LONG)
  }

  const lookUp = async () => {
    setStatus('loading')
    const { success, data } = await memberOrderApi.getUserOrderDetail({ orderCodes: code })
    setStatus('content')
    setOrder(success ? (data as BatchOrder | null) : null)
    if (!success) toast('订单查询出错，请确认订单号是否正确', LONG)
  }
  useMount(() => isVoucher && code && lookUp())

  const send = async (request: Promise<Answer<unknown>>, done: string, failed: string) => {
    setStatus('loading')
    const answer = await request
    // A refusal says that the voucher was used before. After a lost answer only the order tells.
    const isSent =
      answer.success ||
      (isVoucher &&
        isLost(answer) &&
        (await hasHappened(answer, code, ({ status }) => status === orderStatus.completed)))
    setStatus('content')
    setDone(isSent)
    if (!isSent) {
      // Whoever has used the voucher, it buys nothing more: the order says so.
      if (isVoucher && hasMoved(answer)) lookUp()
      return toast(`${failed}，${whyFailed(answer.message)}`)
    }
    emit('taskMerchantManage')
    toast(done, LONG)
  }

  const writeOff = () => {
    const orderCodes = lineCodes([order!])
    send(memberOrderApi.customer_order_finish({ orderCodes }), '单号验证成功并使用', '单号验证失败')
  }

  const sendTrackingNumber = () => {
    const trackingNumber = code.trim()
    if (!orderCode || !trackingNumber) return toast('参数不对')
    send(
      storeOrderApi.submitTrackingNumber({ orderCodes: orderCode, trackingNumber }),
      '提交物流单号成功',
      '提交物流单号失败',
    )
  }

  return (
    <Page back title={title} status={status} contentStyle={styles.content}>
      {isDone && (
        <>
          <View style={styles.done}>
            <CircleCheck size={w1(72)} color={colors.success} strokeWidth={1.4} />
            <AppText style={text.heading}>提交验证成功</AppText>
          </View>
          <BigButton label="返回" onPress={() => exitWith(goBackKeyOf(params))} />
        </>
      )}
      {!isDone && order && (
        <>
          <WriteOffOrder order={order} />
          {mayWriteOff(order, permissionCode) ? (
            <>
              <OrderUserBlock data={order} role="merchant" />
              <BigButton label="提交核销" onPress={() => ifNumber(writeOff)} />
            </>
          ) : (
            <BigButton label={stateOf(order)} backgroundColor={colors.line} textColor={colors.muted} />
          )}
        </>
      )}
      {!isDone && !order && (
        <>
          <DetailCard>
            <AppTextInput
              value={code}
              onChangeText={setCode}
              placeholder={`请输入${title}`}
              keyboardType={isVoucher ? 'number-pad' : 'default'}
              style={styles.input}
            />
          </DetailCard>
          {isVoucher ? (
            <BigButton label="提交确认" onPress={() => ifNumber(lookUp)} />
          ) : (
            <BigButton label="提交物流单号" onPress={sendTrackingNumber} />
          )}
        </>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { gap: w1(12), paddingVertical: w1(12) },
  done: { alignItems: 'center', gap: w1(16), paddingTop: w1(72), paddingBottom: w1(32) },
  input: {
    height: w1(48),
    paddingHorizontal: w1(12),
    fontSize: 16,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
  },
})
