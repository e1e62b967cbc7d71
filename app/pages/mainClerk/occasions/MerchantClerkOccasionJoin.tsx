import { StyleSheet, View } from 'react-native'
import { OwnCardChooser } from '../../../card/detail/parts/OwnCardChooser'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { LoginGate } from '../../../component/states/LoginGate'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { emit } from '../../../core/events'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { OccasionInfo } from '../../../core/types/occasion'
import { Pager } from '../../../large_list/Pager'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, PAGE_SIZE } from '../api'
import { JOIN_REPEAT } from '../calls'
import { common } from '../parts/common'
import { GreyLine } from '../parts/marks'
import { Heading } from './NameInput'
import { ownCardPages } from './ownCardPages'

interface State {
  paging: Paging<ClerkCard>
  info: OccasionInfo | null
  chosen: number
  isSending: boolean
}

const loadCards = ownCardPages(PAGE_SIZE, card => card.status === 1)

/** Who has scanned an occasion's code joins it here with one of his cards. */
export default class MerchantClerkOccasionJoin extends BaseScreen<{ id?: string }, State> {
  private pager = new Pager(loadCards, paging => this.setState({ paging }))

  state: State = { paging: this.pager.paging, info: null, chosen: 0, isSending: false }

  componentDidMount() {
    for (const event of ['ClerkListReload', 'MerchantClerkEdit', 'onLoginSuccess'] as const)
      this.listen(event, this.reload)
    this.reload()
  }

  private reload = async () => {
    if (!d.user) return
    this.pager.refresh()
    const answer = await this.latest(api.getOccasionInfo(this.params.id ?? ''))
    if (answer?.success) this.setState({ info: answer.data })
  }

  private join = async () => {
    const { paging, chosen, isSending } = this.state
    const { id: groupId = '' } = this.params
    if (!paging.items.length) return toast('请创建并选择名片')
    const card = paging.items[chosen]
    if (!card || isSending) return
    this.setState({ isSending: true })
    const answer = await api.addClerkToOccasion({
      userId: d.user?.id,
      groupId,
      merchantCode: card.merchantCode,
      clerkId: card.id,
    })
    this.setState({ isSending: false })
    if (!answer.success)
      return toast(answer.resultCode === JOIN_REPEAT ? '加入场合失败 重复加入' : '加入场合失败')
    emit('MerchantOccasionReLoad')
    this.whenOnTop(() => this.changeViewAuto('MerchantClerkOccasionDetail', { groupId }))
  }

  private renderHeader() {
    const { situation, count } = this.state.info ?? {}
    return (
      <>
        {situation?.clerk && Boolean(situation.groupName) && (
          <View style={[common.card, styles.occasion]}>
            <Portrait address={situation.clerk.headimg} size={70} />
            <AppText style={type.heading}>{situation.groupName}</AppText>
            <GreyLine>{`(共${count}人)`}</GreyLine>
          </View>
        )}
        <Heading>选择要加入的名片</Heading>
      </>
    )
  }

  private renderPage = () => {
    const { paging, chosen, isSending } = this.state
    const isBusy = isSending || (paging.running !== null && !paging.answered)
    return (
      <Page
        title="加入场合"
        back={this.getBackView()}
        scroll={false}
        status={isBusy ? 'loading' : 'content'}
        foot={
          <PageFoot>
            <BigButton label="加入场合" onPress={this.join} />
          </PageFoot>
        }
      >
        <OwnCardChooser
          isLarge
          pager={this.pager}
          paging={paging}
          header={this.renderHeader()}
          onRefresh={this.reload}
          isChosen={(_, place) => place === chosen}
          onChoose={(_, place) => this.setState({ chosen: place })}
          adding={{ label: '新增并使用临时名片', onPress: () => this.openView('MerchantClerkTempNew') }}
        />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

const styles = StyleSheet.create({ occasion: { alignItems: 'center', gap: w1(6), paddingVertical: w1(20) } })
