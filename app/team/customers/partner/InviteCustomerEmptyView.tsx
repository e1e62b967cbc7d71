import SquarePlus from 'lucide-react-native/icons/square-plus'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { emptyKind, emptyTypes } from '../../../component/states/emptyTypes'
import { StatePicture } from '../../../component/states/StatePicture'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { cardCalls } from '../../../core/calls/cards'
import { useMount } from '../../../core/hooks/lifetime'
import { service } from '../../../core/service'
import type { ClerkCard } from '../../../core/types/card'
import { ownStoreCode } from '../../lists'
import { partnerKind } from '../../roles'
import { InviteCustomers } from './InviteCustomers'

const { get_clerk_mine_info } = service(cardCalls)

/** Whoever has a card of his own enterprise invites customers with it; others may apply to become a partner. */
export function InviteCustomerEmptyView({ onApply }: { onApply: () => void }) {
  const [card, setCard] = useState<ClerkCard | null>(null)
  useMount(async () => {
    if (!ownStoreCode()) return
    const { success, data } = await get_clerk_mine_info(ownStoreCode())
    if (success && data?.id) setCard(data)
  })
  return (
    <View style={styles.view}>
      <StatePicture source={emptyKind(emptyTypes.EMPTY_NOMAL).picture} size={w1(170)} />
      {card ? (
        <>
          <AppText style={styles.text}>你暂时还没有客户哦</AppText>
          <InviteCustomers card={{ ...card, position: partnerKind(card.role) }} />
        </>
      ) : (
        <Press onPress={onApply} style={styles.apply}>
          <SquarePlus size={w1(40)} strokeWidth={1.2} color={colors.main} />
          <AppText style={styles.text}>你暂时没有客户哦</AppText>
          <AppText style={[type.body, { color: colors.main }]}>点击申请共享合伙人</AppText>
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: w1(16), paddingBottom: w1(80) },
  apply: { alignItems: 'center', gap: w1(6) },
  text: { ...type.body, color: colors.muted },
})
