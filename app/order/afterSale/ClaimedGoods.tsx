import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { miniProgramUrls } from '../../core/share/miniProgramUrls'
import type { BatchOrder, OrderItem } from '../../core/types/order'
import { format } from '../../core/utils/dates'
import { goodsCover } from '../../core/utils/goodsMedia'
import { DetailCard } from '../blocks/DetailCard'
import { OrderLineRow } from '../lines/OrderLineRow'
import { openEnterprise } from '../openPlace'
import { PartyName } from '../PartyName'

const NO_PICTURE = JSON.stringify({ illustration: [miniProgramUrls.DEFAULT_IMAGE] })

interface Props {
  order: BatchOrder
  line: OrderItem
}

/** The goods that an after-sale is about, and who sold them. */
export function ClaimedGoods({ order, line }: Props) {
  const { onshelfStore, createdTime, variables } = order
  const files = line.productFileUrls || line.eventFileUrls
  const title = variables?.find(({ keyName }) => keyName === 'event_title')?.value
  return (
    <DetailCard>
      {onshelfStore && (
        <PartyName
          name={onshelfStore.name}
          picture={onshelfStore.bgUrls?.[0]}
          onPress={() => openEnterprise(onshelfStore.code)}
        />
      )}
      <OrderLineRow
        order={order}
        line={{
          ...line,
          eventTitle: title || line.eventTitle,
          eventFileUrls: goodsCover(files) ? files : NO_PICTURE,
        }}
        tags={
          <AppText style={[type.note, { color: colors.hint }]}>
            创建日期：{createdTime ? format(createdTime, 'YYYY年MM月DD日 HH:mm:ss') : ''}
          </AppText>
        }
      />
    </DetailCard>
  )
}
