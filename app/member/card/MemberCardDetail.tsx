import Store from 'lucide-react-native/icons/store'
import Ticket from 'lucide-react-native/icons/ticket'
import Wallet from 'lucide-react-native/icons/wallet'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { hasPersisionMemberRecharge } from '../../core/merchantTypes'
import { openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { MemberCardRecord } from '../../core/types/member'
import { UNKNOWN } from '../../core/utils/money'
import { vipApi } from '../vipApi'
import { MemberCardFace } from './MemberCardFace'
import { enterpriseRefusal, themeOf } from './memberCardRules'

export interface MemberCardDetailParams {
  data: MemberCardRecord
}

const actionsOf = ({ storeCode, name, merchantType }: MemberCardRecord) => [
  { label: '我的券', Icon: Ticket, run: () => openView('MineCouponManager', { storeCode }) },
  { label: '进店逛逛', Icon: Store, run: () => touchRouterWechat(storeCode, 'home', { code: storeCode }) },
  ...(hasPersisionMemberRecharge(merchantType)
    ? [
        {
          label: '去充值',
          Icon: Wallet,
          run: () => openView('MemberBalanceRecharge', { merchantCode: storeCode, name }),
        },
      ]
    : []),
]

/** One member card, and what it leads to. */
export default function MemberCardDetail({ data }: MemberCardDetailParams) {
  const { latest } = useScreen()
  const [card, setCard] = useState(data)
  const [isRefreshing, setRefreshing] = useState(false)

  const load = async () => {
    if (!d.user) return
    setRefreshing(true)
    const answer = await latest(
      vipApi.vip_store_card_user_info({ userCode: d.user.code, vipStoreCode: card.vipStoreCode }),
    )
    if (!answer) return
    setRefreshing(false)
    if (answer.success && answer.data) setCard(answer.data)
    return answer.success
  }
  useMount(load)
  // An enterprise that closes pays the balance back.
  useListen('type_refund', () => load())
  useReturn(async () => {
    // The member may have charged or spent money, which the former balance lacks.
    if ((await load()) === false) setCard(now => ({ ...now, balanceYuan: UNKNOWN }))
  })

  const act = (run: () => void) => {
    if (!card.storeCode) return
    const refusal = enterpriseRefusal(card)
    if (refusal) toast(refusal)
    else run()
  }

  const { titleBarColor, ground } = themeOf(card)
  const isLight = titleBarColor === colors.onMain
  return (
    <Page
      back={<BackButton white={isLight} />}
      title="会员卡"
      barProps={{ backgroundColor: ground[1], titleColor: titleBarColor, statusBarIsWhite: isLight }}
      refreshing={isRefreshing}
      onRefresh={load}
    >
      <View style={[styles.band, { backgroundColor: ground[1] }]} />
      <MemberCardFace card={card} />
      <View style={styles.actions}>
        {actionsOf(card).map(({ label, Icon, run }) => (
          <Press key={label} onPress={() => act(run)} style={styles.action}>
            <Icon size={w1(26)} color={colors.text} strokeWidth={1.5} />
            <AppText style={type.body}>{label}</AppText>
          </Press>
        ))}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  band: { height: w1(100), marginBottom: -w1(88) },
  actions: {
    flexDirection: 'row',
    margin: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  action: { flex: 1, alignItems: 'center', gap: w1(8), paddingVertical: w1(20) },
})
