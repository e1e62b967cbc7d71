import CircleX from 'lucide-react-native/icons/circle-x'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import { fen2yuan } from '../../core/utils/money'
import { EnvelopeFace, faceStyles, OpenButton } from './EnvelopeFace'
import type { EnvelopeOpening } from './EnvelopeOpening'
import { DEFAULT_GREETING, redColors } from './look'

interface Props {
  opening: EnvelopeOpening
  redPackageScreenH?: number
}

/** The amount that the user has received, or why there was nothing. */
function Result({ opening }: Pick<Props, 'opening'>) {
  const [{ message, result }] = useModel(opening)
  const amount = result.status === 2 && result.data?.amount ? fen2yuan(result.data.amount) : undefined
  const reason = result.status === 3 ? '红包已过期' : '手慢了，红包派发完了'
  const showClaims = () => {
    openView('redEnvelopeReceiveList', {
      data: { ...message, amount, redStatus: result.status, whetherStatus: !amount },
    })
    opening.close()
  }
  return (
    <>
      <EnvelopeFace
        message={message}
        title={`${amount ? '您已领取' : '来自'} ${message.userName ?? ''} 的红包`}
        news={amount ? `${amount}元` : reason}
        foot={
          <Press onPress={showClaims} style={faceStyles.link}>
            <AppText style={faceStyles.text}>{amount ? '看看大家的手气 ›' : '查看红包领取状态 ›'}</AppText>
          </Press>
        }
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
          <AppText style={faceStyles.large}>{reason}</AppText>
        )}
      </EnvelopeFace>
      <Press accessibilityLabel="关闭" onPress={opening.close} style={styles.close}>
        <CircleX size={w1(34)} strokeWidth={1.2} color={redColors.gold} />
      </Press>
    </>
  )
}

/** The red envelope that is being opened. It must be the last child of its screen. */
export function RedEnvelopePopup({ opening, redPackageScreenH }: Props) {
  const [{ phase, message }] = useModel(opening)
  if (phase === 'closed') return null
  const isEnvelope = phase !== 'loading' && phase !== 'result'
  return (
    <Press
      accessibilityRole="none"
      accessible={false}
      tabIndex={-1}
      activeOpacity={1}
      guard={0}
      onPress={() => isEnvelope || opening.close()}
      style={[styles.layer, { height: redPackageScreenH ?? '100%' }, phase !== 'loading' && styles.dimmed]}
    >
      <BackKey onPress={opening.close} />
      {phase === 'loading' && <LoadingStateView loadingHint="加载中" width={w1(150)} height={w1(150)} />}
      {phase === 'result' && <Result opening={opening} />}
      {isEnvelope && (
        <EnvelopeFace
          message={message}
          title={`来自 ${message.userName ?? ''} 的红包`}
          foot={
            phase !== 'opening' && (
              <OpenButton isClaiming={phase === 'claiming'} onPress={opening.press} onPulse={opening.claim} />
            )
          }
          isOpening={phase === 'opening'}
        >
          <AppText style={faceStyles.large}>{message.contentText || DEFAULT_GREETING}</AppText>
        </EnvelopeFace>
      )}
    </Press>
  )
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
  dimmed: { backgroundColor: `${colors.title}80` },
  close: { marginTop: w1(20) },
})
