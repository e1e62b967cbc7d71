import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { dial } from '../../core/routing/phone'
import type { OrderRole } from '../../core/types/order'
import { type AnyOrder, firstLine } from '../../core/utils/orderLines'
import { getTypeCodeType } from '../../core/utils/productLabels'
import { CardActions } from './CardActions'
import { DetailCard } from './DetailCard'

/** Whom the viewer can call: the seller for the buyer of estate, else who ordered. */
const contactOf = (order: AnyOrder, callsSeller: boolean): { name: string; phone: string } | null => {
  const line = firstLine(order)
  const { user, onshelfStore, linkman, phone } = order
  const isVirtual = getTypeCodeType(line?.productTypeCode) === 'VirtualProduct'
  const found = callsSeller
    ? { name: onshelfStore?.userNickname, phone: onshelfStore?.userPhone }
    : isVirtual
      ? { name: linkman, phone }
      : { name: user?.nickname, phone: user?.phone }
  return found.name && found.phone ? { name: found.name, phone: found.phone } : null
}

export function OrderUserBlock({ data, role = 'customer' }: { data: AnyOrder; role?: OrderRole }) {
  const callsSeller = role === 'customer' && firstLine(data)?.typeCode === 'estate'
  const contact = contactOf(data, callsSeller)
  if (!contact) return null
  const text = `${contact.name} ${contact.phone}`
  // The buyer finds himself here, and would call his own number.
  const isOwn = role === 'customer' && !callsSeller
  const number = isOwn ? data.onshelfStore?.userPhone : contact.phone
  const copy = { text: '一键复制', onPress: () => copyText(text) }
  return (
    <DetailCard title={callsSeller ? '卖家信息' : '订单用户'}>
      <AppText numberOfLines={1} style={type.body}>
        {text}
      </AppText>
      <CardActions
        actions={
          number ? [{ text: isOwn ? '致电卖家' : '电话联系', onPress: () => dial(number) }, copy] : [copy]
        }
      />
    </DetailCard>
  )
}
