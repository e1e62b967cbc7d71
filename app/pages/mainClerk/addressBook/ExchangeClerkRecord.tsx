import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { emit } from '../../../core/events'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { toast } from '../../../core/toast'
import { format } from '../../../core/utils/dates'
import { loadedOf, PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { api, PAGE_SIZE } from '../api'
import { type ExchangeApplication, exchangeAnswer } from '../calls'
import { navClerkDetail } from '../parts/addressBookUtils'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'

const OUTCOMES: Record<number, string> = {
  [exchangeAnswer.accepted]: '已同意',
  [exchangeAnswer.refused]: '已拒绝',
  [exchangeAnswer.expired]: '已过期',
}

interface RowProps {
  application: ExchangeApplication
  onAnswer: (application: ExchangeApplication, status: number) => void
}

function ExchangeRow({ application, onAnswer }: RowProps) {
  const { clerk, status, time } = application
  return (
    <View testID="exchange" style={[common.card, styles.card]}>
      <CardRow card={clerk} onPress={navClerkDetail} />
      <View style={[common.line, styles.foot]}>
        <AppText style={[common.grey, common.fill]}>{format(time, 'YYYY-MM-DD HH:mm')}</AppText>
        {status === exchangeAnswer.waiting ? (
          <>
            <Press once onPress={() => onAnswer(application, exchangeAnswer.refused)} style={styles.button}>
              <AppText style={type.body}>拒绝</AppText>
            </Press>
            <Press
              once
              onPress={() => onAnswer(application, exchangeAnswer.accepted)}
              style={[styles.button, styles.accept]}
            >
              <AppText style={[type.body, { color: colors.onMain }]}>同意</AppText>
            </Press>
          </>
        ) : (
          <AppText style={[type.body, { color: colors.muted }]}>{OUTCOMES[status]}</AppText>
        )}
      </View>
    </View>
  )
}

/** The cards that others offer the user in exchange for his. */
export default function ExchangeClerkRecord() {
  const { after } = useScreen()
  const [isSending, setSending] = useState(false)
  const { pager, paging } = usePager<ExchangeApplication>(async (page, isFirst) => {
    const index = isFirst ? 0 : page
    const loaded = loadedOf(
      await api.getApplyList({ orderBy: 'desc', orderValue: 'time', index, limit: PAGE_SIZE }),
    )
    // An offer that comes while the list is open counts until it shows.
    if (isFirst && msgCenterClerkCount.getExchangeClerkApplyCount())
      msgCenterClerkCount.exchangeClerkApplySetRead()
    return { ...loaded, rows: loaded.rows.filter(({ clerk }) => clerk) }
  })

  useMount(msgCenterClerkCount.exchangeClerkApplySetRead)
  useListen('msgCenter_exchangeClerkApplyCount', count => count > 0 && after(0, () => pager.follow()))

  const answerOffer = async (application: ExchangeApplication, status: number) => {
    const { id, clerk, clerkId, merchantCode } = application
    setSending(true)
    const answer = await api.handleExchangeClerk({
      apply_clerkId: clerk.id,
      userId: clerk.userId,
      clerkId,
      merchantCode,
      status,
    })
    setSending(false)
    if (!answer.success) {
      toast(answer.message)
      return pager.reload()
    }
    pager.setItems(pager.paging.items.map(one => (one.id === id ? { ...one, status } : one)))
    if (status === exchangeAnswer.accepted) emit('cardCollectionSuccess')
  }

  return (
    <Page title="交换名片申请" back scroll={false} status={isSending ? 'loading' : 'content'}>
      <PagerList
        pager={pager}
        paging={paging}
        renderItem={application => <ExchangeRow application={application} onAnswer={answerOffer} />}
        renderEmpty={() => <EmptyView picture="card" noticeString="暂无交换名片申请" />}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  card: { gap: w1(10) },
  foot: {
    gap: w1(10),
    paddingTop: w1(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  button: {
    paddingHorizontal: w1(20),
    paddingVertical: w1(5),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  accept: { backgroundColor: colors.main },
})
