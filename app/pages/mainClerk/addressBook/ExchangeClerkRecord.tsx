import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { emit } from '../../../core/events'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { toast } from '../../../core/toast'
import { timeChangeDateWithHour } from '../../../core/utils/dates'
import { Pager } from '../../../large_list/Pager'
import { loadedOf, PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, PAGE_SIZE } from '../api'
import { type ExchangeApplication, exchangeAnswer } from '../calls'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'
import { openCard } from '../parts/openCard'

interface State {
  paging: Paging<ExchangeApplication>
  isSending: boolean
}

const OUTCOMES: Record<number, string> = {
  [exchangeAnswer.accepted]: '已同意',
  [exchangeAnswer.refused]: '已拒绝',
  [exchangeAnswer.expired]: '已过期',
}

/** The cards that others offer the user in exchange for his. */
export default class ExchangeClerkRecord extends BaseScreen<object, State> {
  private pager = new Pager<ExchangeApplication>(
    async index =>
      loadedOf(await api.getApplyList({ orderBy: 'desc', orderValue: 'time', index, limit: PAGE_SIZE })),
    paging => this.setState({ paging }),
  )

  state: State = { paging: this.pager.paging, isSending: false }

  componentDidMount() {
    this.show()
    this.listen('msgCenter_exchangeClerkApplyCount', count => count > 0 && this.after(0, this.show))
  }

  private show = () => {
    msgCenterClerkCount.exchangeClerkApplySetRead()
    this.pager.refresh()
  }

  private async answer(application: ExchangeApplication, status: number) {
    const { id, clerk, clerkId, merchantCode } = application
    this.setState({ isSending: true })
    const answer = await api.handleExchangeClerk({
      apply_clerkId: clerk.id,
      userId: clerk.userId,
      clerkId,
      merchantCode,
      status,
    })
    this.setState({ isSending: false })
    if (!answer.success) {
      toast(answer.message)
      return this.pager.refresh()
    }
    this.pager.setItems(this.pager.paging.items.map(one => (one.id === id ? { ...one, status } : one)))
    if (status === exchangeAnswer.accepted) emit('cardCollectionSuccess')
  }

  private renderItem = (application: ExchangeApplication) => {
    const { clerk, status, time } = application
    return (
      <View testID="exchange" style={[common.card, styles.card]}>
        <CardRow card={clerk} onPress={openCard} />
        <View style={[common.line, styles.foot]}>
          <AppText style={[common.grey, common.fill]}>{timeChangeDateWithHour(time)}</AppText>
          {status === exchangeAnswer.waiting ? (
            <>
              <Press onPress={() => this.answer(application, exchangeAnswer.refused)} style={styles.button}>
                <AppText style={type.body}>拒绝</AppText>
              </Press>
              <Press
                onPress={() => this.answer(application, exchangeAnswer.accepted)}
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

  renderContentView() {
    const { paging, isSending } = this.state
    return (
      <Page
        title="交换名片申请"
        back={this.getBackView()}
        scroll={false}
        status={isSending ? 'loading' : 'content'}
      >
        <PagerList
          pager={this.pager}
          paging={paging}
          renderItem={this.renderItem}
          renderEmpty={() => <EmptyView picture="card" noticeString="暂无交换名片申请" />}
        />
      </Page>
    )
  }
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
