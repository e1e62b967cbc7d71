import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { dial } from '../../core/routing/phone'
import { type AnyOrder, firstLine } from '../../core/utils/orderLines'
import { getTypeCodeType } from '../../core/utils/productLabels'
import { CardActions } from './CardActions'
import { DetailCard } from './DetailCard'

/** Whom the other side can call: for estate the seller, else who ordered. */
export const contactOf = (order: AnyOrder): { name: string; phone: string } | null => {
  const line = firstLine(order)
  const { user, onshelfStore, linkman, phone } = order
  const isVirtual = getTypeCodeType(line?.productTypeCode) === 'VirtualProduct'
  const found =
    line?.typeCode === 'estate'
      ? { name: onshelfStore?.userNickname, phone: onshelfStore?.userPhone }
      : isVirtual
        ? { name: linkman, phone }
        : { name: user?.nickname, phone: user?.phone }
  return found.name && found.phone ? { name: found.name, phone: found.phone } : null
}

export function OrderUserBlock({ data }: { data: AnyOrder }) {
  const contact = contactOf(data)
  if (!contact) return null
  const text = `${contact.name} ${contact.phone}`
  return (
    <DetailCard title="订单用户">
      <AppText numberOfLines={1} style={type.body}>
        {text}
      </AppText>
      <CardActions
        actions={[
          { text: '电话联系', onPress: () => dial(contact.phone) },
          { text: '一键复制', onPress: () => copyText(text) },
        ]}
      />
    </DetailCard>
  )
}
