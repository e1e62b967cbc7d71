import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { BaseScreen } from '../../shell/BaseScreen'
import { promoterIncomeApi } from '../promoterIncomeApi'
import type { MerchantBankCard } from '../promoterIncomeCalls'
import { BankCardTile } from './BankCardTile'

interface State {
  status: 'loading' | 'content' | 'error'
  card: MerchantBankCard | null
}

/** The card to which the enterprise's promotion income is paid. It is entered with the qualification. */
export default class MineMerchantBankCard extends BaseScreen<object, State> {
  state: State = { status: 'loading', card: null }

  componentDidMount() {
    this.listen('IdCardCertSuccess', this.load)
    this.load()
  }

  private load = async () => {
    const answer = await this.latest(promoterIncomeApi.merchantBankCard())
    if (answer)
      this.setState(
        answer.success ? { status: 'content', card: answer.data } : { status: 'error', card: null },
      )
  }

  renderContentView() {
    const { status, card } = this.state
    return (
      <Page
        back={this.getBackView()}
        title="企业银行卡"
        status={status}
        onRetry={this.load}
        contentStyle={styles.content}
      >
        {card ? <BankCardTile data={card} /> : <EmptyView noticeString="还没有企业银行卡" />}
        <AppText style={styles.note}>企业的推广收益将提现到资质认证时填写的银行卡</AppText>
        <BigButton
          label={card ? '查看资质认证' : '前去认证'}
          onPress={() => this.openView('AuthcPromoterIdentity')}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  content: { gap: w1(12), paddingTop: w1(16) },
  note: { ...type.note, textAlign: 'center', color: colors.muted },
})
