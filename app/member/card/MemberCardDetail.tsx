import Store from 'lucide-react-native/icons/store'
import Ticket from 'lucide-react-native/icons/ticket'
import Wallet from 'lucide-react-native/icons/wallet'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { hasPersisionMemberRecharge } from '../../core/merchantTypes'
import { open } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { MemberCardRecord } from '../../core/types/member'
import { BaseScreen } from '../../shell/BaseScreen'
import { vipApi } from '../vipApi'
import { MemberCardFace } from './MemberCardFace'
import { enterpriseRefusal, themeOf } from './memberCardRules'

export interface MemberCardDetailParams {
  data: MemberCardRecord
}

interface State {
  card?: MemberCardRecord
  isRefreshing: boolean
}

const actionsOf = ({ storeCode, merchantType }: MemberCardRecord) => [
  { label: '我的券', Icon: Ticket, run: () => open('MineCouponManager', { storeCode }) },
  { label: '进店逛逛', Icon: Store, run: () => touchRouterWechat(storeCode, 'home', { code: storeCode }) },
  ...(hasPersisionMemberRecharge(merchantType)
    ? [
        {
          label: '去充值',
          Icon: Wallet,
          run: () => open('MemberBalanceRecharge', { merchantCode: storeCode }),
        },
      ]
    : []),
]

/** One member card, and what it leads to. */
export default class MemberCardDetail extends BaseScreen<MemberCardDetailParams, State> {
  state: State = { card: this.params.data, isRefreshing: false }

  componentDidMount() {
    this.listen('memberPayRechargeSuccess', this.load)
    this.load()
  }

  private load = async () => {
    const { card } = this.state
    if (!d.user || !card) return
    this.setState({ isRefreshing: true })
    const answer = await this.latest(
      vipApi.vip_store_card_user_info({ userCode: d.user.code, vipStoreCode: card.vipStoreCode }),
    )
    if (answer) this.setState({ isRefreshing: false, card: (answer.success && answer.data) || card })
  }

  private act(run: () => void) {
    const { card } = this.state
    if (!card?.storeCode) return
    const refusal = enterpriseRefusal(card)
    if (refusal) toast(refusal)
    else run()
  }

  renderContentView() {
    const { card, isRefreshing } = this.state
    if (!card) return <Page back={this.getBackView()} title="会员卡" />
    const { titleBarColor, ground } = themeOf(card)
    const isLight = titleBarColor === '#fff'
    return (
      <Page
        back={this.getBackView(isLight ? 'bgWhite' : undefined)}
        title="会员卡"
        barProps={{ backgroundColor: ground[1], titleColor: titleBarColor, statusBarIsWhite: isLight }}
        refreshing={isRefreshing}
        onRefresh={this.load}
      >
        <View style={[styles.band, { backgroundColor: ground[1] }]} />
        <MemberCardFace card={card} />
        <View style={styles.actions}>
          {actionsOf(card).map(({ label, Icon, run }) => (
            <Press key={label} onPress={() => this.act(run)} style={styles.action}>
              <Icon size={w1(26)} color={colors.text} strokeWidth={1.5} />
              <AppText style={type.body}>{label}</AppText>
            </Press>
          ))}
        </View>
      </Page>
    )
  }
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
