import { createRef } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { bankCardCalls } from '../../core/calls/bankCards'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { hiddenString } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { FactLines } from '../bills/FactLines'
import { BalancePassword } from '../pay/BalancePassword'
import { BankCardTile } from './BankCardTile'
import { PasswordQuestion } from './PasswordQuestion'

const { bankerCard_unbind } = service(bankCardCalls)

export interface MineBankCardManagerParams {
  data: BankCardRecord
}

interface State {
  status: 'loading' | 'content'
  card?: BankCardRecord
}

/** One of the user's cards, to change or to unbind. */
export default class MineBankCardManager extends BaseScreen<MineBankCardManagerParams, State> {
  state: State = { status: 'content', card: this.params.data }
  private password = createRef<BalancePassword>()

  private change = () => {
    const { card: data } = this.state
    const callback = (card: BankCardRecord) => this.setState({ card })
    this.openView(data?.isCompanyAccount ? 'BankCardNewCompany' : 'BankCardNewPersonal', { data, callback })
  }

  private unbind = async () => {
    this.setState({ status: 'loading' })
    const { success, message } = await bankerCard_unbind(this.state.card?.id ?? '')
    this.setState({ status: 'content' })
    toast(message)
    if (!success) return
    emit('bankCardReload')
    this.exitView()
  }

  renderContentView() {
    const { status, card } = this.state
    return (
      <>
        <Page
          back={this.getBackView()}
          title="管理银行卡"
          status={status}
          contentStyle={{ paddingTop: w1(16) }}
        >
          <BankCardTile data={card} />
          <FactLines
            lines={[
              [card?.isCompanyAccount ? '公司名称' : '持卡人', card?.name ?? ''],
              ['预留手机号', hiddenString(card?.phone, 3, 4)],
            ]}
          />
          <BigButton label="修改银行卡" onPress={this.change} />
          <BigButton
            label="解除绑定"
            backgroundColor={colors.surface}
            textColor={colors.danger}
            onPress={() => this.password.current?.ask()}
          />
        </Page>
        <BalancePassword
          ref={this.password}
          routeName="MineBankCardManager"
          setLoadStatus={next => this.setState({ status: next })}
          middleView={<PasswordQuestion title="解绑银行卡" />}
          onPassword={this.unbind}
        />
      </>
    )
  }
}
