/*
 * Walks through a payment from password to result. The button opens PayPasswordSheet, which hands
 * a checked pin to pay; pay creates the order and opens the cashier page, and report reads the
 * order's state once that page closes. A wrong pin leads to the error dialog instead, from which
 * the user can try again or go to reset the password. The sheet also drives the loading state of
 * the screen through setStatus.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { encryPt } from '../../core/account/serverKey'
import { PAGES } from '../../core/config'
import { payOrders } from '../../core/payOrders'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { BigButton } from '../buttons/BigButton'
import { PayPasswordErrorDialog, type PayPasswordErrorDialogHandle } from '../pay/PayPasswordErrorDialog'
import { PayPasswordSheet, type PayPasswordSheetHandle } from '../pay/PayPasswordSheet'
import { w1 } from '../screenScale'
import { MultiStateView } from '../states/MultiStateView'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { payDemoCalls } from './payDemoCalls'

/**
 * In fen, the hundredth of a yuan: 1250 is 12.5 yuan. The sheet and the server call get this
 * integer, and only the display converts it.
 */
const AMOUNT = 1250
/**
 * Order statuses that settle the payment one way or the other. Any status not listed is shown as
 * 未支付.
 */
const RESULTS: Record<number, string> = { 4: '支付成功', 5: '支付失败' }

const { galleryPay } = service(payDemoCalls)

/** A paying screen as features build them: pay password, pay page, result. */
export default function PayDemo() {
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [result, setResult] = useState('待支付')
  const sheet = useRef<PayPasswordSheetHandle>(null)
  const dialog = useRef<PayPasswordErrorDialogHandle>(null)

  // Asks the server for the outcome, since closing the cashier says nothing about whether the user
  // paid. A missing order counts as status 0, which is not in RESULTS, so it reads 未支付 just like
  // an order still open.
  const report = async (orderNo: string) => {
    const { data: order } = await payOrders.biz_user_settlement_info(orderNo)
    setResult(RESULTS[order?.status ?? 0] ?? '未支付')
  }

  // Runs only after the sheet reports the pin as correct. The pin passes through encryPt before it
  // goes into the request.
  const pay = async (pin: string) => {
    const { success, message, data } = await galleryPay(AMOUNT, encryPt(pin))
    // Without an order there is no token for the cashier address, so a failure stops here with the
    // server's message and leaves the shown result unchanged.
    if (!success) return toast(message)
    const { orderNo, token } = data
    openView('HtmlContent', {
      content: { title: '收银台', url: `${PAGES}/cashier/${token}`, orderNum: orderNo },
      // orderNo is captured from this payment, so the report concerns the order just created even
      // if another is started later.
      onClosed: () => report(orderNo),
    })
  }

  // Deals with the dialog first, then returns to the sheet for another attempt. No order exists
  // yet at this point, because pay runs only after a correct pin.
  const tryAgain = () => {
    dialog.current?.showPopup()
    sheet.current?.touchOnPress()
  }

  // Calls the dialog in the same way as tryAgain but leaves for the reset screen instead of going
  // back to the sheet.
  const reset = () => {
    dialog.current?.showPopup()
    openView('MineResetPayPassword')
  }

  // The sheet and the dialog are siblings of MultiStateView, so they stay mounted, and their refs
  // stay valid, while the status switches between content and loading.
  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="支付" />
      <MultiStateView
        status={status}
        renderContentView={() => (
          <View style={styles.order}>
            <AppText style={type.display}>¥{fen2yuan(AMOUNT)}</AppText>
            <AppText style={styles.result}>{result}</AppText>
            <BigButton label="确认支付" onPress={() => sheet.current?.InputPassWordOnly(AMOUNT)} />
          </View>
        )}
      />
      <PayPasswordSheet
        ref={sheet}
        payType="汀岚云集"
        scenesRouteName="PayDemo"
        onPressSetState={setStatus}
        onPressCheckPinSuccess={pay}
        onPressPswErr={() => dialog.current?.showPopup()}
      />
      <PayPasswordErrorDialog ref={dialog} onPressAngain={tryAgain} onPressReset={reset} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  order: { alignItems: 'center', marginTop: w1(64) },
  result: { ...type.body, color: colors.muted, marginVertical: w1(12) },
})
