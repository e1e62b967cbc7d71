import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { service } from '../../core/service'
import type { MessageCenterRecord } from '../../core/types/messages'
import type { BilloutRecord, UserSettlement } from '../../core/types/settlement'
import { BaseScreen } from '../../shell/BaseScreen'
import { getBankIcon } from '../bankIcons'
import { billCalls } from '../calls'
import { BillIcon } from './BillIcon'
import { type BillSubject, billTexts, withdrawalTexts } from './billTexts'
import { FactLines } from './FactLines'

const { giftHistory, customer_order_fastorder_info, merchant_by_pay_code } = service(billCalls)

export interface WalletSettlementCardHistoryParams {
  data: UserSettlement | BilloutRecord | MessageCenterRecord
  /** The list or the kind that the record was opened from. */
  typeName?: string
}

/** One bill, or one withdrawal. */
export default class WalletSettlementCardHistory extends BaseScreen<
  WalletSettlementCardHistoryParams,
  BillSubject
> {
  state: BillSubject = {}

  private get bill(): UserSettlement | undefined {
    const { data } = this.params
    return data && 'amount' in data ? data : undefined
  }

  private get withdrawal(): BilloutRecord | undefined {
    const { data } = this.params
    return data && 'totalAmount' in data ? data : undefined
  }

  componentDidMount() {
    // The message centre's tip notice hands over a message, which is no money record.
    if (!this.bill && !this.withdrawal)
      return this.whenOnTop(() => this.changeView('WalletBillList', { typeName: '打赏' }))
    const { relationType, relationCode: code } = this.bill ?? {}
    if (!code) return
    if (relationType === 'relation_type_gift') giftHistory(code, (_s, _c, _m, tip) => this.setState({ tip }))
    if (relationType === 'relation_type_customer_order') {
      customer_order_fastorder_info(code, (_s, _c, _m, order) => this.setState({ order }))
    }
    if (relationType === 'relation_type_merchant_pay') {
      merchant_by_pay_code({ payCode: code }, (_s, _c, _m, merchant) => this.setState({ merchant }))
    }
  }

  renderContentView() {
    const { bill, withdrawal } = this
    const { typeName = '' } = this.params
    const texts = bill ? billTexts(bill, this.state, typeName) : withdrawal && withdrawalTexts(withdrawal)
    return (
      <Page back={this.getBackView()} title={`${typeName}详情`}>
        {texts && (
          <>
            <FactLines lines={[]}>
              <View style={styles.head}>
                {bill ? <BillIcon bill={bill} /> : getBankIcon(withdrawal?.bank, w1(40))}
                <AppText numberOfLines={3} style={styles.headline}>
                  {texts.headline}
                </AppText>
                <AppText style={type.display}>{texts.amount}</AppText>
                <AppText style={styles.kind}>{texts.kind}</AppText>
                {Boolean(texts.result) && (
                  <AppText numberOfLines={3} style={styles.result}>
                    {texts.result}
                  </AppText>
                )}
              </View>
            </FactLines>
            <FactLines lines={texts.lines} />
          </>
        )}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: w1(8), paddingVertical: w1(8) },
  headline: { ...type.body, textAlign: 'center' },
  kind: { ...type.note, color: colors.muted },
  result: { ...type.note, color: colors.danger },
})
