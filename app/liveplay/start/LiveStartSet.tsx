import Clock from 'lucide-react-native/icons/clock'
import X from 'lucide-react-native/icons/x'
import { Keyboard, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { fittedFont, w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { statusBarHeight } from '../../core/native/insets'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { BaseScreen } from '../../shell/BaseScreen'
import { liveApi, storeApi } from '../api'
import { look, onVideo } from '../room/look'
import { RoomButton } from '../room/RoomButton'
import { firstValues, LONGEST_TITLE, NO_TITLE } from '../rules/roomTitles'
import { remainingTimeBroadcastRoom } from '../rules/timeTexts'
import { CoverTile } from './CoverTile'
import { LiveInviteBlock } from './LiveInviteBlock'
import { type Draft, StartLock, saveRoom } from './roomDraft'

interface State {
  status: 'init' | 'loading' | 'content'
  room: LiveChatroom | null
  enterprise: Enterprise | null
  draft: Draft
  /** What the field shows. While it is empty, the draft keeps the last title. */
  typed: string
}

/** Where an enterprise prepares its room before it goes on air. */
export default class LiveStartSet extends BaseScreen<object, State> {
  state: State = { status: 'init', room: null, enterprise: null, draft: { title: '', cover: '' }, typed: '' }
  private lock: StartLock = new StartLock(this, room => this.take(room))

  componentDidMount() {
    this.load()
    this.listen('pastDuePay', this.load)
  }

  private load = async () => {
    const merchantCode = d.user?.merchantCode
    const enterprise = merchantCode ? await storeApi.merchantInfo(merchantCode) : null
    const request = { name: enterprise?.data?.name, description: NO_TITLE, maxusers: 5000, merchantCode }
    const room = enterprise?.success ? await this.ownRoom(JSON.stringify(request)) : null
    if (room?.success && room.data) {
      const { data } = room
      this.setState({ enterprise: enterprise!.data }, () => this.take(data))
    } else toast((room ?? enterprise)?.message)
    this.setState({ status: 'content' })
  }

  /** A platform may answer the new room only when it is asked for it. */
  private async ownRoom(request: string) {
    const made = await liveApi.ImCreateChatroom(request)
    return made.success && !made.data ? liveApi.ImChatroomInfo(d.user!.id) : made
  }

  /** What the host has entered stays, unless the room's own title or cover has changed meanwhile. */
  private take(room: LiveChatroom) {
    const { room: former, enterprise } = this.state
    const { title, cover } = firstValues(room, enterprise)
    const before = former && firstValues(former, enterprise)
    if (before?.title === title && before.cover === cover) this.setState({ room })
    else this.setState({ room, draft: { title, cover }, typed: title })
  }

  private type = (typed: string) =>
    this.setState(({ draft }) => ({ typed, draft: typed.trim() ? { ...draft, title: typed } : draft }))

  private start = async () => {
    const { room, enterprise, draft } = this.state
    if (!this.lock.isFree()) return
    this.setState({ status: 'loading' })
    const isSaved = await this.latest(saveRoom(room!.id, draft, firstValues(room!, enterprise)))
    this.setState({ status: 'content' })
    if (isSaved) this.openHostRoom({ ...room!, description: draft.title })
  }

  private skip = () => {
    if (this.lock.isFree()) this.openHostRoom(this.state.room!)
  }

  private openHostRoom(data: LiveChatroom) {
    this.openView('LivePushRoomView', {
      data,
      infodata: this.state.enterprise!,
      goBackKey: this.props.route?.key,
      selectDoctorCallBack: wasOnAir => this.lock.roomClosed(data, wasOnAir),
    })
  }

  private renderForm() {
    const { room, enterprise, draft, typed } = this.state
    if (!room || !enterprise)
      return (
        <>
          <EmptyView />
          <BigButton type="middle" label="刷新" onPress={this.load} />
        </>
      )
    const remaining = remainingTimeBroadcastRoom(room)
    const isNewCover = draft.cover !== firstValues(room, enterprise).cover
    return (
      <>
        <View style={[look.row, styles.card]}>
          <CoverTile
            cover={draft.cover}
            auditStatus={isNewCover ? 1 : room.auditStatus}
            onChange={cover => this.setState({ draft: { ...this.state.draft, cover } })}
          />
          <AppTextInput
            value={typed}
            onChangeText={this.type}
            maxLength={LONGEST_TITLE}
            placeholder="在这里输入新标题噢..."
            returnKeyType="done"
            onSubmitEditing={Keyboard.dismiss}
            style={styles.title}
          />
        </View>
        {Boolean(remaining) && (
          <View style={[look.row, styles.card]}>
            <Clock size={w1(18)} color={onVideo.gold} />
            <AppText style={look.body}>剩余时长</AppText>
            <AppText style={[look.title, look.fill]}>{remaining}</AppText>
            <TextButton
              label="充值"
              margin={0}
              labelStyle={styles.buy}
              onPress={() =>
                this.openView('MerchantAddServices', { defSelectServicesCode: ['merchant.live.time'] })
              }
            />
          </View>
        )}
        <View style={look.fill} />
        <BigButton
          type="large"
          height={w1(48)}
          borderRadius={radius.pill}
          label="开始直播"
          backgroundColor={colors.price}
          onPress={this.start}
        />
        <TextButton
          label="跳过设置直接开播将使用历史选项"
          margin={0}
          labelStyle={[look.faint, styles.skip]}
          onPress={this.skip}
        />
        <LiveInviteBlock roomId={room.id} enterprise={enterprise} draft={draft} />
      </>
    )
  }

  render() {
    const close = (
      <View style={styles.bar}>
        <RoomButton icon={X} label="关闭" ground={onVideo.raised} onPress={this.exitView} />
      </View>
    )
    return (
      <View style={look.fill}>
        <GradientGround from={onVideo.night} to={onVideo.ground} />
        <Page
          backgroundColor="transparent"
          header={close}
          status={this.state.status}
          contentStyle={styles.content}
        >
          {() => this.renderForm()}
        </Page>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', padding: w1(16), paddingTop: statusBarHeight() + w1(12) },
  content: { flexGrow: 1 },
  card: {
    gap: w1(12),
    marginHorizontal: w1(16),
    marginBottom: w1(12),
    padding: w1(14),
    borderRadius: radius.card,
    backgroundColor: onVideo.raised,
  },
  title: { flex: 1, minWidth: 0, height: w1(44), fontSize: fittedFont(16), color: colors.onMain },
  buy: { color: onVideo.gold },
  skip: { textAlign: 'center' },
})
