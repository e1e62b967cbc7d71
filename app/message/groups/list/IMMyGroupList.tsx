import Plus from 'lucide-react-native/icons/plus'
import { View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import { defaultGroupImage } from '../../../core/appConstants'
import { enterpriseGroupOf, foundGroup } from '../../../core/groups/founding'
import { ImGroupType } from '../../../core/groups/groupRights'
import { d, load } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { pinyin } from '../../../core/utils/pinyin'
import { LongList } from '../../../large_list/LongList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { GroupBadge } from '../../GroupBadge'
import { groupPayApi } from '../api'
import { dataOrToast } from '../picker/candidates'
import { PLAIN_ROW_HEIGHT, plainRow } from '../picker/rowStyles'
import { SearchBand } from '../picker/SearchBand'
import { CreateMenuPopup } from './CreateMenuPopup'
import { type Founder, loadFounder } from './createMenu'

interface State {
  status: PageState
  groupsListData: ImGroup[]
  founder: Founder
  text: string
  showAdd: boolean
  isRefreshing: boolean
}

const rowHeight = () => PLAIN_ROW_HEIGHT

const isNamed = ({ name }: ImGroup, text: string) =>
  name.includes(text) || pinyin(name).join('').includes(text.toLowerCase())

/** The groups that the user is in, and the way to found one. */
export default class IMMyGroupList extends BaseScreen<object, State> {
  state: State = {
    status: 'init',
    groupsListData: [],
    founder: { entries: [] },
    text: '',
    showAdd: false,
    isRefreshing: false,
  }

  componentDidMount() {
    this.listen('GroupCreatedSuccessfully', this.loadGroups)
    this.listen('groupNameChange', this.loadGroups)
    this.load()
  }

  private loadGroups = async () => {
    const answer = await this.latest(groupPayApi.huanXinImGroupJoinedgroups(d.user?.id ?? ''))
    if (answer?.success) this.setState({ status: 'content', groupsListData: answer.data })
    else if (answer && this.state.status === 'content') toast(answer.message)
    else if (answer) this.setState({ status: 'error' })
  }

  private load = () =>
    Promise.all([this.loadGroups(), loadFounder().then(founder => this.setState({ founder }))])

  private refresh = async () => {
    this.setState({ isRefreshing: true })
    await this.load()
    this.setState({ isRefreshing: false })
  }

  private async openGroup(data: ImGroup) {
    const merchantData = dataOrToast(await groupPayApi.HuanXinImUserInfo(data.owner ?? ''))
    if (!merchantData) return
    this.openView('IMGroupChatPage', {
      data,
      merchantData,
      checkListArr: await load(`groupId${data.groupId}`),
      selectDoctorCallBack: this.loadGroups,
      inGroupCallBack: this.loadGroups,
    })
  }

  private foundOwnGroup = async () => {
    const { enterprise } = this.state.founder
    const joined = dataOrToast(await groupPayApi.huanXinImGroupJoinedgroups(d.user?.id ?? ''))
    if (!joined || !enterprise) return
    if (enterpriseGroupOf(joined, d.user?.id)) return toast('已有企业群，暂且只能创建一个')
    const { name, bgUrls } = enterprise
    const groupId = await foundGroup({ name, type: ImGroupType.enterprise, headimg: bgUrls?.[0] })
    if (!groupId) return
    toast('创建群成功')
    this.openView('IMGroupChatPage', {
      data: { groupId, name },
      MerchantData: enterprise,
      selectDoctorCallBack: this.loadGroups,
    })
  }

  private renderRow = (group: ImGroup) => (
    <Press onPress={() => this.openGroup(group)} style={plainRow.row}>
      <Portrait address={group.headimg || defaultGroupImage} size={48} />
      <AppText numberOfLines={2} style={plainRow.name}>
        {group.name}
      </AppText>
      <GroupBadge groupType={group.type ?? -1} isOwn={group.owner === d.user?.id} />
    </Press>
  )

  private renderEmpty() {
    const { groupsListData, founder } = this.state
    return (
      <View>
        <EmptyView noticeString="抱歉，没有找到哦～" height={w1(300)} />
        {!groupsListData.length && founder.enterprise && (
          <BigButton label="一键创建企业群" onPress={this.foundOwnGroup} />
        )}
      </View>
    )
  }

  renderContentView() {
    const { status, groupsListData, founder, text, showAdd, isRefreshing } = this.state
    const add = (
      <Press
        accessibilityLabel="创建群聊"
        onPress={() => this.setState({ showAdd: true })}
        style={{ padding: w1(11) }}
      >
        <Plus size={w1(22)} color={colors.title} />
      </Press>
    )
    return (
      <>
        <Page
          title="我的群聊"
          back={this.getBackView()}
          right={add}
          header={
            <SearchBand
              value={text}
              placeholder="搜索群名称"
              onChangeText={text => this.setState({ text })}
            />
          }
          status={status}
          onRetry={this.load}
          scroll={false}
        >
          <LongList
            items={groupsListData.filter(group => isNamed(group, text.trim()))}
            heightOf={rowHeight}
            drawItem={this.renderRow}
            empty={this.renderEmpty()}
            refreshing={isRefreshing}
            onRefresh={this.refresh}
          />
        </Page>
        <CreateMenuPopup
          visible={showAdd}
          entries={founder.entries}
          onClose={() => this.setState({ showAdd: false })}
        />
      </>
    )
  }
}
