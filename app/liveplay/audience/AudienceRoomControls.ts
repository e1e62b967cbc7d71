import { isLost, succeeded } from '../../core/answer'
import { feedCalls } from '../../core/calls/feeds'
import { collectApi } from '../../core/favourites'
import { followVisit } from '../../core/followVisit'
import type { Screen } from '../../core/hooks/useScreen'
import { joinGroup, leaveGroup, netSocket } from '../../core/native/netSocket'
import { radarCollect } from '../../core/radar'
import { service } from '../../core/service'
import { d, load } from '../../core/state'
import { toast } from '../../core/toast'
import type { LiveChatroom } from '../../core/types/live'
import { wholeList } from '../../core/wholeList'
import { liveApi, storeApi } from '../api'
import { RoomChat } from '../chat/RoomChat'
import { loadRelations, NO_RELATIONS, type Store } from '../goods/relatedStores'
import { firstRoomState, LiveRoom } from '../room/LiveRoom'
import type { LiveRoomCommand } from '../rules/commands'
import { neighbour } from '../rules/swipe'
import type { AudienceParams, AudienceRoom, AudienceState } from './audienceRoom'
import { Playback } from './Playback'
import type { SwipePagesHandle } from './SwipePages'

const { merchantLiveListAsync } = service(feedCalls)

const REREAD_DELAY = 5000
const SETTLING = 500
/** Milliseconds that a viewer waits for his shops. */
const PATIENCE = 8000
/** How many of the hottest rooms a viewer can swipe through. */
const MOST_ROOMS = 100

interface Entry {
  userId?: string
  code?: string
}

const BANNED = { type: 'stop', title: '通知', content: '该直播间因违反规定已被禁播', sureText: '退出直播间' }

/** The part of the state that belongs to one room. A swipe to another room resets it. */
const UNKNOWN_ROOM = {
  chatroom: null,
  enterprise: null,
  pushedGoods: null,
  pushedFile: null,
  lockedOwner: null,
  lacksEnterprise: false,
  isCollected: false,
  isAdmin: false,
  storeUserCode: '',
  relations: NO_RELATIONS,
  showing: 'nothing',
  hasBarrage: true,
  isWaiting: false,
} as const

/**
 * The state of the viewer's live room, which `LivePalyRoomView` draws: entering a room, its commands, and swiping
 * to the next one.
 */
export class AudienceRoomControls extends LiveRoom<AudienceState> implements AudienceRoom {
  readonly chat: RoomChat = new RoomChat({
    busyText: '操作过于频繁',
    // Those who join a full room would hold up the comments for minutes.
    flies: ({ type, from }) =>
      this.state.stage.isLandscape &&
      (type === 'redPer' ? Boolean(from) : this.state.hasBarrage && type !== 'joinUser'),
    merchantCode: () => this.state.code,
  })
  readonly playback: Playback = new Playback(this)
  readonly pages: { current: SwipePagesHandle | null } = { current: null }
  /** True while a finger is on the chat messages: then a drag scrolls them and swipes to no other room. */
  isChatTouched = false
  /** The rooms that the viewer can swipe through, beginning with the one that was opened. */
  private rooms: Entry[]
  private roomIndex = 0
  private visits = 0
  /** The passwords that the platform has accepted, by the user id of the room's owner. */
  private passwords: Map<string | undefined, string | undefined>
  private cancelReread?: () => void
  /** The viewer's own shops are not known, or that of whoever has shared the room. */
  private lacksStores = true
  /** Unset unless the enterprise and the shops are on their way. */
  private enterpriseLoading?: Promise<void>
  /** The request on which he has waited in vain. He does not wait for it again. */
  private lateLoading?: Promise<void>
  private storeUserLoading = Promise.resolve()

  constructor(
    screen: Screen,
    readonly params: AudienceParams,
  ) {
    const { userId, code, password } = params
    super(screen, {
      ...firstRoomState(),
      ...UNKNOWN_ROOM,
      code: code ?? '',
      isSwitching: false,
      isPaying: false,
    })
    this.rooms = [{ userId, code }]
    this.passwords = new Map([[userId, password]])
  }

  private get userId() {
    return this.rooms[this.roomIndex].userId
  }

  get password(): string | undefined {
    return this.passwords.get(this.userId)
  }

  open(): void {
    this.enter()
    this.loadLiveList()
    load('liveDemandCacheList')
  }

  override close(): void {
    super.close()
    radarCollect.cancelRadarCollect()
    this.playback.close()
    this.params.onClosed?.()
  }

  protected override dissolved(): void {
    toast('聊天室已解散')
    this.leave()
  }

  async ofThisRoom<T>(request: Promise<T>, topic: string): Promise<T | null> {
    const { visits } = this
    const answer = await this.screen.latest(request, topic)
    return visits === this.visits ? answer : null
  }

  enter = () => {
    const { code } = this.state
    const sharerCode = code === this.params.code ? this.params.data?.userCode : undefined
    if (code)
      followVisit(
        'live',
        {},
        {
          merchantCode: code,
          channelCode: code,
          userId: d.user?.id,
          higherLevelCode: sharerCode ?? '',
          pageDescribe: '直播间',
          progress: 100,
        },
      )
    this.readRoom()
    // A guest who signs in here may have shops.
    this.lacksStores = true
    this.loadEnterprise()
  }

  private async loadLiveList() {
    const answer = await this.screen.latest(
      wholeList(async skip =>
        skip < MOST_ROOMS
          ? merchantLiveListAsync({ skip, limit: MOST_ROOMS, orderBy: 'hot' })
          : succeeded([], '', ''),
      ),
      'rooms',
    )
    if (!answer?.success) return
    const rooms = answer.data.map(({ owner, merchantCode }) => ({ userId: owner, code: merchantCode }))
    const place = rooms.findIndex(({ userId }) => userId === this.params.userId)
    this.rooms.push(...rooms.slice(place + 1), ...rooms.slice(0, Math.max(0, place)))
  }

  retry = (): void => {
    this.readRoom()
    this.loadMissing()
  }

  /** Loads what has found no network when the room was opened. */
  private loadMissing() {
    if (!this.state.enterprise || this.lacksStores) this.loadEnterprise()
    if (this.rooms.length === 1) this.loadLiveList()
  }

  /**
   * Answers whether the viewer has waited until the end, and opened nothing else meanwhile. He waits for one thing at a
   * time.
   */
  private async waitFor(load: () => Promise<void>) {
    const { isWaiting, panels } = this.state
    if (isWaiting) return false
    this.update({ isWaiting: true })
    const hasWaited = await this.ofThisRoom(
      load().then(() => true),
      'wait',
    )
    if (hasWaited) this.update({ isWaiting: false })
    const { isCovered, panels: open } = this.state
    return Boolean(hasWaited) && !isCovered && open.every(panel => panels.includes(panel))
  }

  /**
   * Waits for the shops, and asks again if they could not be loaded, because others are credited without them. If they
   * do not come either, the viewer goes on all the same. False when he has left meanwhile.
   */
  needStores = async (): Promise<boolean> => {
    if (!d.user && !this.params.shareData) return true
    const underWay = this.enterpriseLoading
    if (!this.lacksStores || (underWay && underWay === this.lateLoading)) return true
    return this.waitFor(async () => {
      // Another request would drop the answer of the one that is under way.
      const loading = underWay ?? this.loadEnterprise()
      const late = new Promise<true>(done => this.screen.after(PATIENCE, () => done(true)))
      if (await Promise.race([loading, late])) this.lateLoading = loading
    })
  }

  /** The same for the user who is credited with a purchase. */
  needStoreUser = async (): Promise<boolean> => {
    const { storeUserCode, relations } = this.state
    const { selected } = relations
    if (!selected || storeUserCode) return true
    return this.waitFor(() =>
      this.screen.isAsking('store') ? this.storeUserLoading : this.loadStoreUserCode(selected),
    )
  }

  share = async (): Promise<void> => {
    if (await this.needStores()) this.openPanel(this.state.relations.stores.length > 1 ? 'stores' : 'share')
  }

  override openGoods = async (): Promise<void> => {
    if (await this.needStores()) this.openPanel('goods')
  }

  readRoom = async (): Promise<void> => {
    const { userId, password } = this
    const answer = userId
      ? await this.ofThisRoom(liveApi.ImChatroomInfo(userId, password), 'room')
      : undefined
    if (answer === null) return
    if (answer?.success && answer.data) return this.admit(answer.data)
    if (answer && !answer.success) toast(answer.message)
    if (answer && isLost(answer)) this.playback.breakOff()
    else this.playback.showEnd()
    this.settle()
  }

  private async admit(room: LiveChatroom) {
    // Only the owner's own record of a room holds its password. The one that a viewer has entered may have changed
    // since.
    const password = room.password ?? this.password
    const check =
      room.isPrivate === 1 && password
        ? await this.ofThisRoom(liveApi.checkChatroomPassword({ userId: room.owner, password }), 'room')
        : undefined
    if (check === null) return
    if (room.isPrivate === 1 && !check?.success) {
      this.playback.stop()
      this.chat.leave()
      this.turnUpright()
      this.update({ lockedOwner: room.owner, showing: 'nothing' })
      return this.settle()
    }
    this.passwords.set(room.owner, password)
    joinGroup(room.id, password)
    this.chat.join(room.id)
    if (d.user) this.chat.announceJoin(d.user.id, d.user.nickname)
    this.update({ chatroom: { ...room, chatroomId: room.id }, showAlert: false })
    this.figures.load()
    this.playback.choose(room)
    if (d.user) this.loadAdmins(room)
  }

  private async loadAdmins({ id }: LiveChatroom) {
    const answer = await this.ofThisRoom(liveApi.chatroomAdminsList(id), 'admins')
    if (answer?.success) this.update({ isAdmin: answer.data.some(({ userId }) => userId === d.user?.id) })
  }

  /** Reads the room again with the password, because the platform names a private room's recording only then. */
  unlock = (password: string): void => {
    this.passwords.set(this.userId, password)
    this.update({ lockedOwner: null })
    this.readRoom()
  }

  loadEnterprise = (): Promise<void> => {
    const loading = this.readEnterprise().finally(() => {
      if (this.enterpriseLoading === loading) this.enterpriseLoading = undefined
    })
    this.enterpriseLoading = loading
    return loading
  }

  private async readEnterprise() {
    const { code } = this.state
    if (!code) return
    const { shareData } = this.params
    const sellerCode = code === this.params.code ? shareData?.channelCode : undefined
    const [home, relations, seller] = await Promise.all([
      this.ofThisRoom(storeApi.merchantInfoEvent({ merchantCode: code, userId: d.user?.id }), 'enterprise'),
      this.ofThisRoom(loadRelations(code), 'relations'),
      sellerCode && sellerCode !== code
        ? this.ofThisRoom(storeApi.merchantInfoEvent({ merchantCode: sellerCode }), 'seller')
        : undefined,
    ])
    if (!home || !relations || code !== this.state.code) return
    this.lacksStores = !relations.stores || Boolean(seller && isLost(seller))
    this.update({ lacksEnterprise: isLost(home) && !this.state.enterprise })
    // The answer lacks `merchant` when the enterprise was taken off the platform.
    if (home.success && home.data.merchant)
      this.update({
        enterprise: home.data.merchant,
        isCollected: home.data.merchant.isFavorites === 1,
        storeUserCode: home.data.userCode,
      })
    const known = { ...this.state.relations, ...relations }
    const selected = (seller?.success && seller.data.merchant) || known.selected
    this.update({ relations: { ...known, selected } })
    if (selected) this.loadStoreUserCode(selected)
  }

  /** The viewer may have collected the enterprise on another screen. The shop that he has chosen stays. */
  loadCollected = async (): Promise<void> => {
    const query = { merchantCode: this.state.code, userId: d.user?.id }
    const home = await this.ofThisRoom(storeApi.merchantInfoEvent(query), 'collected')
    if (home?.success) this.update({ isCollected: home.data.merchant?.isFavorites === 1 })
  }

  private loadStoreUserCode({ code }: Store) {
    // The owner of the shop before is not credited with what this one sells.
    this.update({ storeUserCode: '' })
    const asked = this.ofThisRoom(storeApi.merchantInfoEvent({ merchantCode: code }), 'store')
    this.storeUserLoading = asked.then(answer => {
      if (answer?.success) this.update({ storeUserCode: answer.data.userCode })
    })
    return this.storeUserLoading
  }

  selectStore = (store: Store): void => {
    this.lacksStores = false
    this.update({ relations: { ...this.state.relations, selected: store } })
    this.loadStoreUserCode(store)
  }

  collect = async (): Promise<void> => {
    const answer = await this.ofThisRoom(
      collectApi.addToMyCollect({ type: 'company', contentCode: this.state.code }),
      'collected',
    )
    if (!answer?.success) return
    toast('收藏成功')
    this.update({ isCollected: true })
  }

  onNetworkStatus = (status: number | string) => {
    if (Number(status) !== 0) return
    const room = this.state.chatroom
    if (room) {
      joinGroup(room.id, this.password)
      this.chat.rejoin()
    }
    this.loadMissing()
    this.playback.onNetworkBack()
  }

  protected coverChanged(isCovered: boolean) {
    this.playback.coverChanged(isCovered)
    // A room that lay over this one has taken its place on the push channel.
    if (!isCovered) netSocket.getConnetStatus(this.onNetworkStatus)
  }

  protected obey(command: LiveRoomCommand) {
    if (command.typeCode !== 'recorded') return
    this.dropReread()
    if (command.pushType === 'banned') {
      this.playback.showEnd()
      this.showAlert(BANNED)
    } else
      this.cancelReread = this.screen.after(REREAD_DELAY, () => {
        this.dropReread()
        this.readRoom()
      })
  }

  private dropReread() {
    this.cancelReread?.()
    this.cancelReread = undefined
  }

  get awaitsReread(): boolean {
    return Boolean(this.cancelReread)
  }

  countRooms = (): number => this.rooms.length

  /** Whether a drag may swipe to another room now. */
  isFree = (): boolean => !this.state.panels.length && !this.playback.isAsking && !this.isChatTouched

  setBarrage = (hasBarrage: boolean): void => this.update({ hasBarrage })

  changeQuality = (quality: number): void => {
    this.update({ quality, panels: [] })
    this.playback.reload()
  }

  /** Switches to the next room (1) or the previous one (-1). */
  swipe = (step: number): void => {
    this.visits++
    this.roomIndex = neighbour(this.roomIndex, step, this.rooms.length)
    this.dropReread()
    this.playback.stop()
    this.chat.clear()
    this.chat.overlay.current?.welcome()
    this.figures.clear()
    leaveGroup()
    this.update({
      ...UNKNOWN_ROOM,
      code: this.rooms[this.roomIndex].code ?? this.state.code,
      isSwitching: true,
    })
    this.enter()
  }

  settle(): void {
    if (!this.state.isSwitching) return
    this.screen.after(SETTLING, () => this.pages.current?.springBack())
    this.screen.after(2 * SETTLING, () => this.update({ isSwitching: false }))
  }
}
