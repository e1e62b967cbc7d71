import { View } from 'react-native'
import { PENDING, TEMPORARY } from '../../../card/detail/cardFacts'
import { TemporaryMark } from '../../../card/detail/parts/OwnCardChooser'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { SHARED_PARTNER } from '../../../core/types/card'
import { navClerkDetail } from '../parts/addressBookUtils'
import { common } from '../parts/common'
import { GreyLine, NameText } from '../parts/marks'

/** A card, or a record that holds one under `clerk`. */
export type FoundCard = ClerkCard & { clerk?: ClerkCard }

export function ClerkSearchItem({ item }: { item: FoundCard }) {
  const card = item.clerk ?? item
  return (
    <Press data={item} onPress={navClerkDetail} style={[common.card, common.beside]}>
      <Portrait address={card.headimg} size={60} />
      <View style={common.texts}>
        <View style={common.line}>
          <NameText>{card.name}</NameText>
          {item.userId === d.user?.id && <Tag text="我的" />}
        </View>
        <GreyLine>{card.position}</GreyLine>
        <GreyLine>{`${card.role === SHARED_PARTNER ? '共享合伙人' : '事业合伙人'}｜团队人数：${card.memberCount ?? 0}`}</GreyLine>
        <View style={common.line}>
          <GreyLine>{card.merchantCode === TEMPORARY ? card.company : card.merchantName}</GreyLine>
          {card.status === PENDING && <AppText style={[type.note, { color: colors.danger }]}>审核中</AppText>}
        </View>
      </View>
      <TemporaryMark merchantCode={item.clerk?.merchantCode} />
    </Press>
  )
}
