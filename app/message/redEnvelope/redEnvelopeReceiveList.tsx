import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import {
  type RedEnvelopeClaim,
  type RedEnvelopeClaimSummary,
  redEnvelopeCalls,
} from '../../core/calls/redEnvelopes'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { RedEnvelopeMessage, RedEnvelopeStatus } from '../../core/types/im'
import { fen2yuan } from '../../core/utils/money'
import { CYList } from '../../large_list/CYList'
import { formatDate } from '../timeLabels'
import { isRunning, summaryLine } from './claimSummary'
import { DEFAULT_GREETING, redColors } from './look'

export interface ClaimsParams {
  data: RedEnvelopeMessage
}

const { group_pay_income_status, group_pay_income_page } = service(redEnvelopeCalls)

const renderClaim = ({ item }: { item: RedEnvelopeClaim }) => (
  <View testID="claim" style={styles.claim}>
    <Portrait address={item.toUserheadImg} size={40} />
    <View style={styles.fill}>
      <AppText numberOfLines={1} style={type.body}>
        {item.toUserName}
      </AppText>
      {Boolean(item.modifiedTime) && <AppText style={styles.note}>{formatDate(item.modifiedTime)}</AppText>}
    </View>
    <AppText style={type.strong}>{`${fen2yuan(item.amount)}元`}</AppText>
  </View>
)

interface HeaderProps {
  message: RedEnvelopeMessage
  own: RedEnvelopeStatus | null
  summary: RedEnvelopeClaimSummary
  isSender: boolean
}

function ClaimsHeader({ message, own, summary, isSender }: HeaderProps) {
  const { userName = '', headimg, contentText, redStatus, whetherStatus } = message
  const prefix = !redStatus ? '' : whetherStatus ? '来自 ' : '已领取 '
  const amount = own?.status === 2 && own.data?.amount
  const missed = own?.status === 3 ? '红包已过期' : own?.status === 2 && !amount && '红包已被领完'
  return (
    <>
      <View style={styles.card}>
        <View style={styles.band} />
        <View>
          <Portrait address={headimg} size={56} round />
        </View>
        <AppText numberOfLines={2} style={type.title}>{`${prefix}${userName} 的红包`}</AppText>
        {amount ? (
          <AppText style={styles.amount}>
            {fen2yuan(amount)}
            <AppText style={styles.unit}>元</AppText>
          </AppText>
        ) : null}
        <AppText style={styles.greeting}>{contentText || DEFAULT_GREETING}</AppText>
        {missed && <AppText style={styles.greeting}>{missed}</AppText>}
      </View>
      {(isSender || summary.numReceived > 0) && (
        <AppText style={[styles.note, styles.line]}>{summaryLine(summary, isSender)}</AppText>
      )}
    </>
  )
}

/** The list of people who have claimed a part of a red envelope. */
export default function RedEnvelopeReceiveList({ data: message }: ClaimsParams) {
  const { relationCode = '' } = message
  const isSender = message.from === d.user?.id
  const [own, setOwn] = useState<RedEnvelopeStatus | null>(null)
  const [summary, setSummary] = useState<RedEnvelopeClaimSummary | null>(null)

  const loadOwn = useCallback(async () => {
    if (!relationCode || !d.user) return
    const answer = await group_pay_income_status(relationCode, d.user.id)
    if (answer.success) setOwn(answer.data)
  }, [relationCode])

  const loadPage = useCallback(
    async (index: number, limit: number) => {
      if (index === 1) loadOwn()
      const { success, data } = await group_pay_income_page({ index, limit, relationCode })
      if (!success) return null
      setSummary(data.extend)
      return data.list
    },
    [relationCode, loadOwn],
  )

  const awaitsRefund =
    isSender && Boolean(own?.status) && own?.status !== 3 && summary && isRunning(summary, Date.now())
  return (
    <Page
      back
      title="红包领取概况"
      scroll={false}
      foot={
        awaitsRefund && (
          <AppText style={[styles.note, styles.line, styles.centred]}>
            未领取的红包，将于24小时后发起退款
          </AppText>
        )
      }
    >
      <CYList
        type="largeList"
        requestNetworkData={loadPage}
        renderIndexPath={renderClaim}
        renderHeader={() =>
          summary && <ClaimsHeader message={message} own={own} summary={summary} isSender={isSender} />
        }
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: {
    alignItems: 'center',
    gap: w1(8),
    paddingTop: w1(28),
    paddingBottom: w1(24),
    paddingHorizontal: w1(24),
    backgroundColor: colors.surface,
  },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: w1(56),
    borderBottomLeftRadius: w1(56),
    borderBottomRightRadius: w1(56),
    backgroundColor: redColors.body,
  },
  amount: { fontSize: 44, lineHeight: 54, fontWeight: '700', color: redColors.body },
  unit: { ...type.body, color: redColors.body },
  greeting: { ...type.body, color: colors.muted },
  note: { ...type.note, color: colors.hint },
  line: { paddingHorizontal: w1(16), paddingVertical: w1(12) },
  centred: { textAlign: 'center' },
  claim: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    height: w1(64),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
})
