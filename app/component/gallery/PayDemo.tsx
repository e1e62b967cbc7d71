import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { encryPt } from '../../core/account/serverKey'
import { PAGES } from '../../core/config'
import { payOrders } from '../../core/payOrders'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../bars/NavBar'
import { BigButton } from '../buttons/BigButton'
import { PayPasswordErrorDialog, type PayPasswordErrorDialogHandle } from '../pay/PayPasswordErrorDialog'
import { PayPasswordSheet, type PayPasswordSheetHandle } from '../pay/PayPasswordSheet'
import { w1 } from '../screenScale'
import { MultiStateView } from '../states/MultiStateView'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { payDemoCalls } from './payDemoCalls'

const AMOUNT = 1250
const RESULTS: Record<number, string> = { 4: '支付成功', 5: '支付失败' }

const { galleryPay } = service(payDemoCalls)

interface State {
  status: 'content' | 'loading'
  result: string
}

/** A paying screen as features build them: pay password, pay page, result. */
export default class PayDemo extends BaseScreen<object, State> {
  state: State = { status: 'content', result: '待支付' }
  private sheet = createRef<PayPasswordSheetHandle>()
  private dialog = createRef<PayPasswordErrorDialogHandle>()

  private pay = async (pin: string) => {
    const { success, message, data } = await galleryPay(AMOUNT, encryPt(pin))
    if (!success) return toast(message)
    const { orderNo, token } = data
    this.openView('HtmlContent', {
      content: { title: '收银台', url: `${PAGES}/cashier/${token}`, orderNum: orderNo },
      callback: () => this.report(orderNo),
    })
  }

  private report(orderNo: string) {
    payOrders.biz_user_settlement_info(orderNo, (_status, _code, _message, order) => {
      this.setState({ result: RESULTS[order?.status ?? 0] ?? '未支付' })
    })
  }

  private tryAgain = () => {
    this.dialog.current?.showPopup()
    this.sheet.current?.touchOnPress()
  }

  private reset = () => {
    this.dialog.current?.showPopup()
    this.openView('MineResetPayPassword')
  }

  renderContentView() {
    const { status, result } = this.state
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="支付" />
        <MultiStateView
          status={status}
          renderContentView={() => (
            <View style={styles.order}>
              <AppText style={type.display}>¥{fen2yuan(AMOUNT)}</AppText>
              <AppText style={styles.result}>{result}</AppText>
              <BigButton label="确认支付" onPress={() => this.sheet.current?.InputPassWordOnly(AMOUNT)} />
            </View>
          )}
        />
        <PayPasswordSheet
          ref={this.sheet}
          payType="汀岚云集"
          scenesRouteName="PayDemo"
          onPressSetState={next => this.setState({ status: next })}
          onPressCheckPinSuccess={this.pay}
          onPressPswErr={() => this.dialog.current?.showPopup()}
        />
        <PayPasswordErrorDialog ref={this.dialog} onPressAngain={this.tryAgain} onPressReset={this.reset} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  order: { alignItems: 'center', marginTop: w1(64) },
  result: { ...type.body, color: colors.muted, marginVertical: w1(12) },
})
