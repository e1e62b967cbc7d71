import CircleX from 'lucide-react-native/icons/circle-x'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { AppText } from '../../component/text/AppText'
import { redEnvelopeCalls } from '../../core/calls/redEnvelopes'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { RedEnvelopeMessage, RedEnvelopeStatus } from '../../core/types/im'
import { fen2yuan } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { EnvelopeFace, faceStyles, OpenButton } from './EnvelopeFace'
import { DEFAULT_GREETING, redColors } from './look'
import { type StatusRecord, saveRedEnvelopeStatus } from './statusRecord'

const { group_pay_income_status, group_pay_callIncome } = service(redEnvelopeCalls)

interface Props {
  /** Gets the group's whole record after every change. */
  openRedPackageCallback?: (record: StatusRecord) => void
  redPackageScreenH?: number
}

interface State {
  phase: 'closed' | 'loading' | 'envelope' | 'claiming' | 'opening' | 'result'
  message: RedEnvelopeMessage
  result: RedEnvelopeStatus
}

const isFinal = ({ status }: RedEnvelopeStatus) => status === 2 || status === 3

/** Opens a red envelope. It stands last in its screen, which calls `openRedView`. */
export class RedEnvelopePopup extends BaseScreen<object, State, Props> {
  state: State = { phase: 'closed', message: { type: 'redEnvelope' }, result: {} }

  openRedView = async (message: RedEnvelopeMessage): Promise<void> => {
    if (!message.relationCode || !d.user) return
    this.setState({ phase: 'loading', message })
    const answer = await this.latest(group_pay_income_status(message.relationCode, d.user.id))
    if (!answer) return
    if (!answer.success || !answer.data?.status) {
      this.close()
      toast(answer.success ? '红包异常，打开失败' : '打开失败')
      if (!answer.success) this.checkRedEnvelopeAgain(message)
    } else if (isFinal(answer.data)) this.note(message, answer.data)
    else if (answer.data.status === 1)
      this.after(200, () => this.state.phase === 'loading' && this.setState({ phase: 'envelope' }))
  }

  private close = () => this.setState({ phase: 'closed' })

  private async note(message: RedEnvelopeMessage, result: RedEnvelopeStatus) {
    if (isFinal(result)) this.setState({ phase: 'result', message, result })
    this.props.openRedPackageCallback?.(
      await saveRedEnvelopeStatus(message.groupId, message.relationCode!, result),
    )
  }

  private async checkRedEnvelopeAgain(message: RedEnvelopeMessage): Promise<boolean> {
    const { success, data } = await group_pay_income_status(message.relationCode!, d.user?.id ?? '')
    if (success && data) this.note(message, data)
    return success && Boolean(data && isFinal(data))
  }

  private open = () => {
    if (this.state.phase === 'envelope') this.setState({ phase: 'claiming' })
    else toast('领取中，请稍候...')
  }

  private claim = async () => {
    const { message } = this.state
    const { relationCode = '', toUserName = '', toUserheadImg = '' } = message
    const answer = await group_pay_callIncome({
      relationCode,
      toUserId: d.user?.id ?? '',
      toUserName,
      toUserheadImg,
    })
    const amount = answer.success ? answer.data?.amount : undefined
    if (amount) this.setState({ phase: 'opening' })
    if (!answer.success) {
      this.close()
      toast(answer.message)
    }
    // The envelope cannot be dismissed, so without a second answer the claim's own one ends it.
    if (!(await this.checkRedEnvelopeAgain(message)) && answer.success)
      this.note(message, { status: 2, data: { amount } })
  }

  private renderResult() {
    const { message, result } = this.state
    const amount = result.status === 2 && result.data?.amount ? fen2yuan(result.data.amount) : undefined
    const showClaims = () => {
      this.openView('redEnvelopeReceiveList', {
        data: { ...message, amount, redStatus: result.status, whetherStatus: !amount },
      })
      this.close()
    }
    const foot = (
      <Press onPress={showClaims} style={faceStyles.link}>
        <AppText style={faceStyles.text}>{amount ? '看看大家的手气 ›' : '查看红包领取状态 ›'}</AppText>
      </Press>
    )
    return (
      <>
        <EnvelopeFace
          key="result"
          message={message}
          title={`${amount ? '您已领取' : '来自'} ${message.userName ?? ''} 的红包`}
          foot={foot}
        >
          {amount ? (
            <>
              <AppText style={faceStyles.amount}>
                {amount}
                <AppText style={faceStyles.text}>元</AppText>
              </AppText>
              <AppText style={faceStyles.text}>{message.contentText || DEFAULT_GREETING}</AppText>
            </>
          ) : (
            <AppText style={faceStyles.large}>
              {result.status === 3 ? '红包已过期' : '手慢了，红包派发完了'}
            </AppText>
          )}
        </EnvelopeFace>
        <Press accessibilityLabel="关闭" onPress={this.close} style={styles.close}>
          <CircleX size={w1(34)} strokeWidth={1.2} color={redColors.gold} />
        </Press>
      </>
    )
  }

  render() {
    const { phase, message } = this.state
    if (phase === 'closed') return null
    const isEnvelope = phase !== 'loading' && phase !== 'result'
    const button = phase !== 'opening' && (
      <OpenButton isClaiming={phase === 'claiming'} onPress={this.open} onPulse={this.claim} />
    )
    return (
      <Press
        accessibilityRole="none"
        activeOpacity={1}
        guard={0}
        onPress={() => isEnvelope || this.close()}
        style={[
          styles.layer,
          { height: this.props.redPackageScreenH ?? '100%' },
          phase !== 'loading' && styles.dimmed,
        ]}
      >
        <BackKey onPress={this.close} />
        {phase === 'loading' && <LoadingStateView loadingHint="加载中" width={w1(150)} height={w1(150)} />}
        {phase === 'result' && this.renderResult()}
        {isEnvelope && (
          <EnvelopeFace
            message={message}
            title={`来自 ${message.userName ?? ''} 的红包`}
            foot={button}
            isOpening={phase === 'opening'}
          >
            <AppText style={faceStyles.large}>{message.contentText || DEFAULT_GREETING}</AppText>
          </EnvelopeFace>
        )}
      </Press>
    )
  }
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { backgroundColor: 'rgba(39,41,43,0.5)' },
  close: { marginTop: w1(20) },
})
