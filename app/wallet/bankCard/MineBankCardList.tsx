import SquarePlus from 'lucide-react-native/icons/square-plus'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Link } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { payOrders } from '../../core/payOrders'
import { openView } from '../../core/routing/open'
import type { BankCardRecord } from '../../core/types/payment'
import { BankCardTile } from './BankCardTile'

export interface MineBankCardListParams {
  /** A tap on a card answers it. Without it the tap opens the card's own page. */
  isPicker?: boolean
}

/** The user's bank cards. */
export default gated(function MineBankCardList({ isPicker }: MineBankCardListParams) {
  const { latest } = useScreen()
  const reply = useReply<'MineBankCardList'>()
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const [cards, setCards] = useState<BankCardRecord[]>([])
  const [isLost, setLost] = useState(false)

  const load = async () => {
    setStatus('loading')
    const answer = await latest(payOrders.bankerCard_list())
    if (!answer) return
    setStatus('content')
    setLost(!answer.success)
    if (answer.success && answer.data) setCards(answer.data)
  }
  useMount(load)
  useListen('bankCardReload', load)
  useListen('rechargeReload', load)

  const manage = (data: BankCardRecord) => openView('MineBankCardManager', { data })

  return (
    <Page back title="银行卡" status={status} contentStyle={styles.list}>
      {isLost ? (
        <Link label="银行卡加载失败，点击重新加载" onPress={load} />
      ) : (
        cards.map(card => <BankCardTile key={card.id} data={card} onPress={isPicker ? reply : manage} />)
      )}
      <Press guard={2000} onPress={() => openView('BankCardNew')} style={styles.add}>
        <SquarePlus size={w1(22)} color={colors.main} />
        <AppText style={styles.label}>添加银行卡</AppText>
        <AppText style={styles.note}>个人储蓄</AppText>
      </Press>
    </Page>
  )
})

const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: w1(12), paddingVertical: w1(16) },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    width: w1(315),
    height: w1(64),
    paddingHorizontal: w1(18),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  label: { ...type.label, flex: 1 },
  note: { ...type.note, color: colors.hint },
})
