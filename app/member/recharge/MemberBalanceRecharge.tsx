import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { useRef, useState } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { merchantCalls } from '../../core/calls/merchants'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { LONG, toast } from '../../core/toast'
import type { MemberBalance } from '../../core/types/member'
import { useCashier } from '../../wallet/pay/Cashier'
import { vipApi } from '../vipApi'
import { PayModePanel } from './PayModePanel'
import { amountOf, couponOf, Recharge } from './Recharge'
import { RechargeAmounts } from './RechargeAmounts'
import { RechargeHead } from './RechargeHead'
import { RechargeRow, RechargeRows } from './RechargeRow'
import { chooseWechat } from './rechargeChannel'
import { couponGain, OWN_AMOUNT } from './rechargeRules'

export interface MemberBalanceRechargeParams {
  merchantCode?: string
  /** The enterprise's name. It is loaded where the caller does not know it. */
  name?: string
  /** Key of the screen that closes together with this one after a payment. */
  go_back_key?: string
}

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })

const NOTHING: Partial<MemberBalance> = { total: 0, balance: 0 }

const explain = () =>
  ask({
    title: '预充值说明',
    description:
      '充值后可用于购买支付该商家的商品，如出现充值后需退款的问题，用户需与商家沟通并进行线下退款。',
    buttons: [{ label: '我知道了' }],
    onDismiss: () => {},
  })

const help = (
  <BarButton label="预充值说明" onPress={explain}>
    <CircleQuestionMark size={w1(20)} color={colors.onMain} />
  </BarButton>
)

/** Charges a member's balance with one enterprise. */
export default gated(function MemberBalanceRecharge({
  merchantCode = '',
  name: given,
  go_back_key,
}: MemberBalanceRechargeParams) {
  const screen = useScreen()
  const [state, recharge] = useModel(() => new Recharge(screen, merchantCode))
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [name, setName] = useState(given)
  const [figures, setFigures] = useState(NOTHING)
  const input = useRef<AppTextInputHandle>(null)

  const loadName = async () => {
    if (name || !merchantCode) return
    const answer = await merchantInfo(merchantCode)
    if (answer.success) setName(answer.data.name)
    else toast(answer.message)
  }

  const loadFigures = async () => {
    if (!merchantCode) return
    const answer = await vipApi.getMemberBalance({ merchantCode })
    if (answer.success) return setFigures(answer.data ?? NOTHING)
    toast(answer.message)
    setFigures(now => (now === NOTHING ? {} : now))
  }

  useMount(() => {
    const keyboard = Keyboard.addListener('keyboardDidHide', recharge.finishTyping)
    screen.hold(() => keyboard.remove())
    if (merchantCode) recharge.recommendCoupon()
    loadName()
    loadFigures()
  })

  const chooseCoupon = async () => {
    if (!merchantCode) return
    if (!recharge.checkAmount()) return input.current?.setFocus()
    const amount = amountOf(state)
    const choice = await openFor('BalanceRechargeCouponSelect', {
      storeCode: merchantCode,
      priceYuan: amount / 100,
      defSelectCouponCode: couponOf(state)?.code,
    })
    if (choice) recharge.chooseCoupon(choice.coupon, amount)
  }

  const finish = () => {
    setStatus('content')
    toast('预充值成功', LONG)
    emit('memberPayRechargeSuccess')
    screen.exitWith(go_back_key)
  }
  const cashier = useCashier({
    routeName: 'MemberBalanceRecharge',
    successCallback: finish,
    errorCallback: () => setStatus('content'),
    setLoadStatus: setStatus,
    chooseChannel: chooseWechat,
  })

  const refresh = () => {
    loadName()
    loadFigures()
    // Loading the channels also chooses WeChat, in place of a card that the member has chosen.
    if (cashier.state.selection?.selectType !== 'card') cashier.loadChannels()
  }

  const pay = async () => {
    if (!(await cashier.ensureChannel())) return
    const amount = amountOf(recharge.state)
    const couponCode = couponOf(recharge.state)?.code
    cashier.setPrice(amount)
    cashier.paySubmit('memberRecharge', { merchantCode, couponCode, amount })
  }

  const submit = async () => {
    if (state.selected === OWN_AMOUNT && !state.ownAmount) return toast('请选择充值的金额！')
    if (!recharge.checkAmount()) return input.current?.setFocus()
    setStatus('loading')
    const isKnown = await recharge.ensureCoupon()
    setStatus('content')
    if (!isKnown || !screen.isOnTop) return
    const isAgreed = await openFor('BalanceRechargeRule', { sureText: '下一步' })
    if (isAgreed && !screen.isGone) await pay()
  }

  const coupon = couponOf(state)
  return (
    <Page
      back={<BackButton white />}
      title="预充值"
      right={help}
      barProps={{ backgroundColor: colors.main, titleColor: colors.onMain, statusBarIsWhite: true }}
      status={status}
      onRefresh={refresh}
    >
      <AppText numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <RechargeHead {...figures} />
      <RechargeAmounts
        selected={state.selected}
        ownAmount={state.ownAmount}
        input={input}
        onSelect={recharge.select}
        onChangeText={recharge.type}
        onBlur={recharge.finishTyping}
      />
      <RechargeRows>
        <RechargeRow label="我的券" onPress={chooseCoupon}>
          <AppText style={styles.coupon}>{coupon ? coupon.couponName : '不使用优惠'}</AppText>
          {coupon && <AppText style={styles.gain}>{couponGain(coupon)}</AppText>}
        </RechargeRow>
      </RechargeRows>
      <PayModePanel cashier={cashier} />
      <BigButton label="充值" onPress={submit} />
    </Page>
  )
})

const styles = StyleSheet.create({
  // It has its height before the name is there, so that nothing moves.
  name: {
    ...type.strong,
    minHeight: type.strong.lineHeight,
    paddingHorizontal: w1(16),
    textAlign: 'center',
    color: colors.onMain,
    backgroundColor: colors.main,
  },
  coupon: { ...type.body, color: colors.muted },
  gain: { ...type.strong, color: colors.price },
})
