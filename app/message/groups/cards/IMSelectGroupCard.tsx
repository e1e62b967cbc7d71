import ScanLine from 'lucide-react-native/icons/scan-line'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { TopTabBar } from '../../../component/tabs/TopTabBar'
import { colors } from '../../../component/theme'
import { myCardCalls } from '../../../core/calls/myCards'
import { isCheckedIn } from '../../../core/merchantTypes'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { ImGroup } from '../../../core/types/groups'
import { AlertDialog } from '../../../core/utils/alerts'
import { searchByName } from '../../../core/utils/searchByName'
import { LongList } from '../../../large_list/LongList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { groupPayApi } from '../api'
import { orderCards } from '../nameRules'
import { SearchBand } from '../picker/SearchBand'
import { EnterpriseCardRow } from './EnterpriseCardRow'

export interface SelectGroupCardParams {
  groupData: ImGroup
  onChosen?: () => void
}

interface State {
  status: PageState
  allList: ClerkCard[]
  /** Empty for all. */
  tagCode: string
  searchClerk: string
}

const { getClerkMineListByFilter } = service(myCardCalls)

/** Chooses the card whose name and portrait the user has in a group. */
export default class IMSelectGroupCard extends BaseScreen<SelectGroupCardParams, State> {
  state: State = { status: 'init', allList: [], tagCode: '', searchClerk: '' }

  componentDidMount() {
    this.listen('MerchantClerkEdit', this.load)
    this.listen('MerchantClerkDel', this.load)
    this.listen('EnterPriseClerkDelete', this.load)
    this.listen('onLoginSuccess', this.load)
    this.load()
  }

  private load = async () => {
    const answer = await this.latest(getClerkMineListByFilter({ filter: null }))
    if (!answer) return
    if (!answer.success) return this.setState({ status: 'error' })
    const allList = orderCards(answer.data ?? [], isCheckedIn() ? d.user?.merchantCode : null)
    this.setState({ status: allList.length ? 'content' : 'empty', allList, tagCode: '' })
  }

  private async take({ name: nickname, headimg }: ClerkCard) {
    const identity = { groupId: this.params.groupData?.groupId, userId: d.user?.id, nickname, headimg }
    const { success, message } = await groupPayApi.imGroupChangeNickName(JSON.stringify(identity))
    toast(success ? '设置成功' : message)
    if (!success) return
    this.params.onChosen?.()
    this.exitView()
  }

  private choose = (card: ClerkCard) =>
    AlertDialog('提示', '确定以此名片信息作为你在本群的头像与昵称吗？', () => this.take(card))

  renderContentView() {
    const { status, allList, tagCode, searchClerk } = this.state
    const tags = new Map([
      ['', '全部'],
      ...allList.filter(card => card.tagCode).map(card => [card.tagCode, card.tagName] as const),
    ])
    const list = searchClerk
      ? searchByName(allList, searchClerk, card => card.merchantName, { prefixesFirst: true })
      : allList.filter(card => !tagCode || card.tagCode === tagCode)
    const scan = (
      <Press
        accessibilityLabel="扫一扫"
        onPress={() => this.openView('Scan', { inputType: 1 })}
        style={{ padding: w1(11) }}
      >
        <ScanLine size={w1(22)} color={colors.title} />
      </Press>
    )
    return (
      <Page
        title="我在本群的名片"
        back={this.getBackView()}
        right={scan}
        status={status}
        onRetry={this.load}
        emptyText="你还没有名片"
        scroll={false}
      >
        <SearchBand
          value={searchClerk}
          placeholder="搜索企业名称"
          onChangeText={text => this.setState({ searchClerk: text })}
        />
        {!searchClerk && (
          <TopTabBar
            align="start"
            tabs={[...tags].map(([key, name]) => ({ key, name }))}
            selected={tagCode}
            onSelect={code => this.setState({ tagCode: code })}
          />
        )}
        <LongList
          items={list}
          drawItem={card => <EnterpriseCardRow data={card} onPress={this.choose} />}
          keyExtractor={({ id }) => id}
          empty={<EmptyView noticeString="抱歉，没有找到哦～" />}
        />
      </Page>
    )
  }
}
