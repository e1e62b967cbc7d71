import { useState } from 'react'
import { View } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { Field } from '../component/form/Field'
import { Card } from '../component/form/FormPage'
import { Page, PageFoot } from '../component/layout/Page'
import { w1 } from '../component/screenScale'
import { pageMargin } from '../component/theme'
import { whyFailed } from '../core/answer'
import { emit } from '../core/events'
import { useAskBeforeLeaving } from '../core/hooks/useAskBeforeLeaving'
import { useFields } from '../core/hooks/useFields'
import { useScreen } from '../core/hooks/useScreen'
import { d } from '../core/state'
import { toast } from '../core/toast'
import { type AnyOrder, afterSaleLine, afterSaleOf, afterSaleWith } from '../core/utils/orderLines'
import { isPhone, suggestedName } from '../core/utils/texts'
import { replyOf } from './afterSale/replies'
import { DetailCard } from './blocks/DetailCard'
import { hasHappened } from './commands/hasHappened'
import { hasMoved } from './commands/orderCommands'
import { replyToClaim } from './commands/storeCommands'
import { OrderLineRow } from './lines/OrderLineRow'
import { IsHaveAgentStore } from './orderParties'

export interface MerchantReturnLogisticsAgreeParams {
  data: AnyOrder
}

/** Returned goods go to their supplier. The order holds the contact of the seller only. */
const returnAddressOf = (order?: AnyOrder) => {
  const owner = !order || IsHaveAgentStore(order) ? undefined : order.onshelfStore
  return {
    linkman: suggestedName(owner?.userNickname || d.user?.nickname),
    phone: owner?.userPhone || d.user?.phone || '',
    address: order?.store?.addr ?? '',
  }
}

/** Agrees to a return, and tells where the goods are to go. */
export default function MerchantReturnLogisticsAgree({ data: order }: MerchantReturnLogisticsAgreeParams) {
  const { exitView } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [form, change] = useFields(() => returnAddressOf(order))
  const [start] = useState(form)
  const leave = useAskBeforeLeaving({ isEdited: form !== start })

  const submit = async () => {
    const [linkman, phone, address] = [form.linkman, form.phone, form.address].map(text => text.trim())
    if (!order) return toast('获取订单详情失败')
    if (!linkman) return toast('请填写收货人')
    if (!isPhone(phone, true)) return toast('请填写正确的联系电话')
    if (!address) return toast('请填写退货地址')
    setStatus('loading')
    const answer = await replyToClaim(order, 'store_agree', { linkman, phone, address })
    const isAgreed = await hasHappened(
      answer,
      order.code,
      now => replyOf(afterSaleWith(now, afterSaleOf(order)?.code), 'store_agree')?.address === address,
    )
    setStatus('content')
    toast(isAgreed ? '已同意退货' : `操作失败，${whyFailed(answer.message)}`)
    if (!isAgreed && !hasMoved(answer)) return
    emit('taskMerchantManage')
    exitView()
  }

  const line = order && afterSaleLine(order)
  return (
    <Page
      back={leave}
      title="同意退货"
      status={status}
      contentStyle={{ gap: w1(12), paddingVertical: w1(12) }}
      foot={
        <PageFoot>
          <BigButton label="同意并发送退货地址" onPress={submit} />
        </PageFoot>
      }
    >
      {order && line && (
        <DetailCard title="退回商品">
          <OrderLineRow order={order} line={line} />
        </DetailCard>
      )}
      <View style={{ marginHorizontal: pageMargin }}>
        <Card>
          <Field
            label="收货人"
            placeholder="请填写收货人"
            maxLength={20}
            value={form.linkman}
            onChangeText={linkman => change({ linkman })}
          />
          <Field
            label="联系电话"
            placeholder="请填写联系电话"
            isPhone
            keyboardType="phone-pad"
            value={form.phone}
            onChangeText={phone => change({ phone })}
          />
          <Field
            label="退货地址"
            placeholder="请填写退货地址"
            maxLength={100}
            value={form.address}
            onChangeText={address => change({ address })}
          />
        </Card>
      </View>
    </Page>
  )
}
