import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { Centred, Link, type LoadStatus, Note, Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { catalogueCalls } from '../../core/calls/catalogue'
import { enterpriseCalls } from '../../core/calls/enterprise'
import { copyText } from '../../core/copyText'
import { emit } from '../../core/events'
import { useDeadline, useListen, useMount } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useScreen } from '../../core/hooks/useScreen'
import { merchantPayApi } from '../../core/merchantPayApi'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { PayStepInfo } from '../../core/types/fees'
import { FEE_PAID } from '../../core/types/pushes'
import { AlertDialog } from '../../core/utils/alerts'
import { DAY } from '../../core/utils/dates'
import { jsonParse } from '../../core/utils/json'
import { AmountLine } from '../fees/FeeLines'
import { deadlineText } from '../fees/feeRules'

const { getVariableconfig, merchantInfoAuditEvent } = service({ ...catalogueCalls, ...enterpriseCalls })

const loadBankLines = async (): Promise<string[]> => {
  const { success, data } = await getVariableconfig({ variable: 'biz.user.merchant.checkin.bank.info' })
  const lines = success && jsonParse(data)
  return Array.isArray(lines) ? lines.map(String) : []
}

/** An order ends by itself when its money has not arrived by then. */
const TRANSFER_PERIOD = 7 * DAY

export interface TransferParams {
  /** Key of a screen further down, which closes together with this one once the user has cancelled the transfer. */
  go_back_key?: string
}

/** How to pay a fee by bank transfer. As a tab (`isSubTab`) it has no title bar. */
export default gated(function CorporateAccountInformation({
  isSubTab,
  go_back_key,
}: TransferParams & { isSubTab?: boolean }) {
  const { exitWith } = useScreen()
  const [status, setStatus] = useState<LoadStatus>('loading')
  const [order, setOrder] = useState<PayStepInfo | null>(null)
  const [isOrderLost, setOrderLost] = useState(false)
  /** Empty after a failure. */
  const [bankLines, setBankLines] = useState<string[]>()
  const enterprise = useAnswer(() => merchantInfoAuditEvent())
  /** What became of the order that was shown here, once it has gone. */
  const [ending, setEnding] = useState<string | null>(null)

  /**
   * After a failure the former order stays only if nothing tells that it has changed. `reason` is what the user reads if
   * it has gone.
   */
  const loadOrder = async (
    mayHaveChanged = true,
    reason = '订单已结束，请勿再转账，结果请到消息中心查看',
  ) => {
    const answer = await merchantPayApi.merchantPayStepInfo({})
    if (answer.success) {
      setEnding(answer.data ? null : (ending ?? (order && reason)))
      setOrder(answer.data)
    }
    if (answer.success || mayHaveChanged) setOrderLost(!answer.success)
    return answer
  }
  const showBankLines = async () => setBankLines(await loadBankLines())

  useMount(async () => {
    showBankLines()
    await loadOrder()
    setStatus('content')
  })
  useListen(FEE_PAID, () => loadOrder(true, '订单已付清，无需再转账'))
  // Tells of a check-in that is paid, but also of an order that was cancelled.
  useListen('merchantCheckIn', () => loadOrder())
  useListen('pushesMissed', () => loadOrder(false))
  useDeadline(order && order.createdTime + TRANSFER_PERIOD, () =>
    loadOrder(true, '7日转账期限已过，订单已结束，请勿再转账'),
  )

  /** Loads again all that has failed. */
  const reload = () => {
    if (!bankLines?.length) showBankLines()
    if (enterprise.status === 'error') enterprise.refresh()
    if (isOrderLost) loadOrder()
  }
  const reloadLink = (
    <Centred>
      <Link label="加载失败，点击重新加载" onPress={reload} />
    </Centred>
  )

  const copy = async () => {
    const lines = bankLines?.length ? bankLines : await loadBankLines()
    setBankLines(lines)
    if (lines.length) copyText(lines.join('\n'), '已复制！')
    else toast('账号信息加载失败，请稍后再试')
  }

  const cancel = async () => {
    setStatus('loading')
    const { success, message } = await merchantPayApi.merchantPayOfflineCancel({})
    setStatus('content')
    toast(message)
    emit('mainMineUserInfo')
    // Only the answer may have been lost. Then nothing is left to transfer.
    if (!success) return void loadOrder()
    setOrder(null)
    if (!isSubTab) exitWith(go_back_key)
  }

  const canCancel = !isOrderLost && order?.stepType === 'stepOfflineOnce'
  const bar = isSubTab ? {} : { title: '对公账号信息', back: true }
  return (
    <FormPage {...bar} status={status}>
      <Section title="对公转账">
        <AppText style={type.body}>请在对公转账时填入以下全部信息</AppText>
        <View style={styles.box}>
          {bankLines?.length === 0 && reloadLink}
          {bankLines?.map(line => (
            <AppText key={line} selectable style={type.body}>
              {line}
            </AppText>
          ))}
        </View>
        <AppText style={type.body}>务必在转账备注中填入以下信息以便核对转账身份</AppText>
        <Note>*核对码请妥善保管，作为核对信息凭证</Note>
        <View style={styles.box}>
          {enterprise.status === 'error' ? (
            reloadLink
          ) : (
            <AppText selectable style={styles.code}>
              {enterprise.data?.id}
            </AppText>
          )}
        </View>
        {enterprise.status === 'content' && !enterprise.data && (
          <Note color={colors.danger}>核对码在提交缴费订单后生成，请届时再转账</Note>
        )}
      </Section>
      {ending && <Note color={colors.danger}>{ending}</Note>}
      {isOrderLost && <Section title="缴费金额">{reloadLink}</Section>}
      {order && !isOrderLost && (
        <Section title="缴费金额">
          {order.list?.map((line, place) => (
            <AmountLine key={place} {...line} />
          ))}
          <AmountLine name="总计" fee={order.fee} text={order.text} />
          <AmountLine name="已缴纳" fee={order.feePay} />
          <AmountLine name="对公转账需缴纳" fee={order.feeUnpay} />
          <Note>{deadlineText(order)}</Note>
        </Section>
      )}
      <View style={styles.buttons}>
        <BigButton type={canCancel ? 'middle' : 'supLarge'} label="复制账号信息" onPress={copy} />
        {canCancel && (
          <BigButton
            type="middle"
            label="取消支付"
            backgroundColor={colors.surface}
            textColor={colors.text}
            onPress={() => AlertDialog('提示', '是否确定取消支付', cancel)}
          />
        )}
      </View>
    </FormPage>
  )
})

const styles = StyleSheet.create({
  box: {
    minHeight: w1(56),
    marginVertical: w1(12),
    padding: w1(12),
    gap: w1(6),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  code: { ...type.display, textAlign: 'center', color: colors.danger },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
})
