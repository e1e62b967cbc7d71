import Users from 'lucide-react-native/icons/users'
import { colors } from '../../component/theme'
import { emit } from '../../core/events'
import { loadSessions } from '../../core/messenger/sessions'
import { configureStore } from '../../core/store'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { connectAndLoad } from '../sessions/connect'
import { GroupsEntry } from '../sessions/SessionListItem'
import { isReadable } from '../sessions/sessionFacts'
import { type ForwardParams, ForwardPicker, pickerState } from './ForwardPicker'

export interface ForwardSessionParams extends ForwardParams {
  sessionInfo?: ImSession
}

const store = configureStore()

export default class IMForwardSessionPage extends ForwardPicker<
  ForwardSessionParams,
  { isRefreshing: boolean }
> {
  state = { ...pickerState, isRefreshing: false }
  protected texts = { none: '请选择至少一个会话', tooMany: '最多只能选择9个会话' }

  protected get source() {
    return this.params.sessionInfo
  }

  componentDidMount() {
    this.follow()
    this.hold(store.subscribe(this.follow))
    this.hold(() => emit('MessageCallbackRefresh'))
    this.listen('ringLetterLoginSuccess', () => loadSessions())
    connectAndLoad()
  }

  /** Rows keep their places, or a message that arrives would move another target under the finger. */
  private follow = () =>
    this.setState(({ targets }) => {
      const places = new Map(targets.map(({ userId }, i) => [userId, i]))
      const placeOf = ({ userId }: ImSession) => places.get(userId) ?? targets.length
      return {
        targets: store
          .getState()
          .ImSessionReducer.filter(isReadable)
          .sort((a, b) => placeOf(a) - placeOf(b)),
      }
    })

  private refresh = async () => {
    this.change({ isRefreshing: true })
    await connectAndLoad({ rebuild: true })
    this.change({ isRefreshing: false })
  }

  private openGroups = () => {
    const { messageData, sessionInfo: groupData, ownGroupMessagesCallback } = this.params
    this.openView('IMForwardingGroupList', { messageData: messageData!, groupData, ownGroupMessagesCallback })
  }

  renderContentView() {
    const header = (
      <GroupsEntry icon={<Users color={colors.onMain} />} title="群组" onPress={this.openGroups} />
    )
    return this.renderPicker(
      <LongList
        items={this.state.targets}
        drawItem={this.renderTarget}
        extraData={this.state}
        header={header}
        refreshing={this.state.isRefreshing}
        onRefresh={this.refresh}
      />,
    )
  }
}
