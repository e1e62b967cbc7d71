import SquarePlus from 'lucide-react-native/icons/square-plus'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { payOrders } from '../../core/payOrders'
import { d } from '../../core/state'
import type { BankCardRecord } from '../../core/types/payment'
import { BaseScreen } from '../../shell/BaseScreen'
import { BankCardTile } from './BankCardTile'

export interface MineBankCardListParams {
  /** Makes the list a chooser: it receives the tapped card. */
  onPressItem?: (card: BankCardRecord) => void
}

interface State {
  status: 'loading' | 'content'
  cards: BankCardRecord[]
}

/** The user's bank cards. */
export default class MineBankCardList extends BaseScreen<MineBankCardListParams, State> {
  state: State = { status: 'content', cards: [] }

  componentDidMount() {
    for (const event of ['bankCardReload', 'rechargeReload', 'onLoginSuccess'] as const)
      this.listen(event, this.load)
    if (d.user) this.load()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(payOrders.bankerCard_list())
    if (answer)
      this.setState({ status: 'content', cards: (answer.success && answer.data) || this.state.cards })
  }

  private choose = (data: BankCardRecord) => {
    const { onPressItem } = this.params
    if (!onPressItem) return this.openView('MineBankCardManager', { data })
    onPressItem(data)
    this.exitView()
  }

  private renderPage = () => (
    <Page back={this.getBackView()} title="银行卡" status={this.state.status} contentStyle={styles.list}>
      {this.state.cards.map(card => (
        <BankCardTile key={card.id} data={card} onPress={this.choose} />
      ))}
      <Press guard={2000} onPress={() => this.openView('BankCardNew')} style={styles.add}>
        <SquarePlus size={w1(22)} color={colors.main} />
        <AppText style={styles.label}>添加银行卡</AppText>
        <AppText style={styles.note}>个人储蓄</AppText>
      </Press>
    </Page>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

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
