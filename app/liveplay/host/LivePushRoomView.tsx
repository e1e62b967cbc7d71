import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Power from 'lucide-react-native/icons/power'
import Share2 from 'lucide-react-native/icons/share-2'
import { Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { AboveKeyboard } from '../../component/layout/AboveKeyboard'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { DataLibraryPanel } from '../files/filePanels'
import { FileCard } from '../files/fileRows'
import { ExplainingGoodsCard } from '../goods/goodsViews'
import { openGoods, withGoods } from '../goods/openGoods'
import { LiveAnchorHeader } from '../header/LiveAnchorHeader'
import { CameraPicture } from '../native/LivePictures'
import { jsToJava } from '../native/liveModule'
import { LiveMorePanel, type MoreItem } from '../room/LiveMorePanel'
import { LiveShare } from '../room/LiveShare'
import { QualityPicker } from '../room/QualityPicker'
import { RoomButton } from '../room/RoomButton'
import { RoomOverlay } from '../room/RoomOverlay'
import type { Panel } from '../room/RoomScreen'
import { RoomStage } from '../room/RoomStage'
import { RoomVideo } from '../room/RoomVideo'
import { merchanChange } from '../rules/merchanChange'
import { pushFacts } from '../rules/pushState'
import { roomCover, roomTitle } from '../rules/roomTitles'
import { HostRoomControls } from './HostRoomControls'
import { hostAlerts } from './hostAlerts'
import { ExitView, HostBottomBar, HostGoodsPanel, PushNotice } from './hostViews'
import { LiveBeautyPanel } from './LiveBeautyPanel'

const NOTICES = {
  idle: '点击下方按钮开始直播',
  requested: '正在连接...',
  paused: '直播已暂停',
  pushing: '',
  failed: '',
}

/** The room in which an enterprise broadcasts. */
export default class LivePushRoomView extends HostRoomControls {
  private get liveTitle() {
    return roomTitle(this.room, this.state.infodata)
  }

  private get liveImage() {
    return roomCover(this.room, this.state.infodata)
  }

  /** What the screens of recordings need to know of this room. */
  private get handover() {
    const { beginToLivePlay } = this.push.facts
    return {
      chatroomId: this.room.id,
      beginToLivePlay,
      liveType: 'push' as const,
      merchantCode: this.merchantCode,
    }
  }

  private clickEnterTheStore = () =>
    this.openView('LiveForDetails', {
      ...this.handover,
      userId: this.room.owner,
      code: this.merchantCode,
      isLiveStatus: true,
      liveWH: this.liveWH,
      watchPeopleNumber: this.header.current?.state.numberCount,
      liveTitle: this.liveTitle,
      liveImage: this.liveImage,
      // The page closes the broadcast only to watch a recording; none takes over the room.
      pageCallback: event => this.recorder.pageCallback(event.type === 'down' ? { type: 'check' } : event),
    })

  private setTitle = () =>
    this.openView('LiveInfoEditor', {
      typePage: 'editor',
      chatroomId: this.room.id,
      data: { ...this.room, description: this.liveTitle, bgUrl: this.liveImage },
      newSuccessCallback: () => this.checkRoomInfo(),
    })

  private clickBanned = () => {
    const merchantType = this.state.infodata?.merchantType
    if (merchantType && merchantType !== '365') this.update({ panels: ['files'] })
    else toast('升级到品牌店开放使用')
  }

  private selectedOnPress = (goods: GoodsEvent) =>
    openGoods(goods, { sceneDT: this.merchantCode, liveWH: this.liveWH })

  private withdraw = () => this.update({ merchanData: null, filedata: null })

  private clickMorePress = ({ type }: MoreItem) => {
    const chatroomData = this.room
    const actions: Record<string, () => unknown> = {
      audio: () =>
        this.openView('LiveRecordedList', { ...this.handover, pageCallback: this.recorder.pageCallback }),
      skin: () => this.openPanel('beauty'),
      rotating: this.turn,
      permissions: () => this.openView('LivePermissionManage', { chatroomData }),
      wallet: () => this.openView('MineWallet'),
      clear: () => this.openPanel('quality'),
      connection: () => this.push.copylink(),
      set: () => this.openView('LiveRoomPasswordSet', { chatroomData }),
    }
    this.closePanel('more')
    actions[type]()
  }

  private renderPanel(panel: Panel): ReactNode {
    const { merchanData, filedata, resolutionType } = this.state
    const close = () => this.closePanel(panel)
    switch (panel) {
      case 'goods':
        return (
          <HostGoodsPanel
            code={this.merchantCode}
            pushed={merchanData}
            selectedOnPress={this.selectedOnPress}
            sendOnPress={this.sendOnPress}
            onPush={goods => this.onSsendFolder(merchanChange(goods)!, 'merchandise')}
            cancelProductPush={this.withdraw}
            onClose={close}
          />
        )
      case 'files':
        return (
          <DataLibraryPanel
            userId={this.room.owner}
            topViewList={filedata ? [filedata] : []}
            onSsendFolder={this.onSsendFolder}
            onMapViewPress={this.showPlace}
            onClose={this.withdraw}
            onCancel={close}
          />
        )
      case 'more':
        return <LiveMorePanel typeView="push" clickOnPress={this.clickMorePress} cancelMore={close} />
      case 'quality':
        return <QualityPicker chosen={resolutionType} onPick={this.push.setQuality} onClose={close} />
      case 'beauty':
        return <LiveBeautyPanel callBack={beauty => jsToJava('setBeautyFilter', beauty)} onClose={close} />
      case 'exit':
        return <ExitView onExit={this.directlyOutOf} onClose={close} />
      default:
        return this.renderSharedPanel(panel)
    }
  }

  private renderHeader() {
    const { infodata, phase, recordNumber, recordingData, stage } = this.state
    const recording = {
      recordNumber,
      recordingData,
      recordingTheCallback: this.recorder.recordingTheCallback,
      startOverAgainCallback: () => this.showAlert(hostAlerts.startOverAgain),
      turned: stage.isTurned,
    }
    return (
      <LiveAnchorHeader
        ref={this.header}
        liveType="push"
        infodata={infodata}
        chatroomData={this.room}
        eventType={pushFacts(phase).eventType}
        recording={phase === 'pushing' || phase === 'paused' ? recording : undefined}
        clickEnterTheStore={this.clickEnterTheStore}
        setTitle={this.setTitle}
      />
    )
  }

  private renderCard() {
    const { merchanData, filedata } = this.state
    if (filedata) return <FileCard data={filedata} onPress={this.openPushedFile} onClose={this.withdraw} />
    return (
      merchanData && (
        <ExplainingGoodsCard
          data={merchanData}
          selectedOnPress={({ code }) => withGoods(code, this.selectedOnPress)}
          cancelShow={this.withdraw}
        />
      )
    )
  }

  render() {
    const {
      stage,
      panels,
      phase,
      hasCamera,
      loadingHint,
      infodata,
      isCovered,
      alertData,
      showAlert,
      bShowPoster,
    } = this.state
    const { startPlay, liveToText } = pushFacts(phase)
    const { id, recordingUrl } = this.room
    const notice = !recordingUrl && !loadingHint && (liveToText || NOTICES[phase])
    return (
      <RoomStage stage={stage} onSize={this.resize}>
        {recordingUrl ? <RoomVideo uri={recordingUrl} paused={isCovered} /> : hasCamera && <CameraPicture />}
        {notice ? <PushNotice text={notice} /> : null}
        <View style={StyleSheet.absoluteFill}>
          <AboveKeyboard>
            <RoomOverlay
              chat={this.chat}
              header={this.renderHeader()}
              tools={
                <>
                  <RoomButton icon={Share2} label="分享" size={32} data="share" onPress={this.openPanel} />
                  {!stage.isLandscape && (
                    <RoomButton icon={Ellipsis} label="更多" size={32} data="more" onPress={this.openPanel} />
                  )}
                  <RoomButton
                    icon={Power}
                    label="关闭直播间"
                    size={32}
                    data="exit"
                    onPress={this.openPanel}
                  />
                </>
              }
              card={this.renderCard()}
              bar={
                <HostBottomBar
                  startPlay={startPlay}
                  beginToLive={this.beginToLive}
                  preSowingManage={() => this.openView('LivePrecastList', { chatroomId: id, infodata })}
                  clickBanned={this.clickBanned}
                  openPanel={this.openPanel}
                />
              }
              isChatOpen={this.isOpen('chat')}
              onGoods={this.clickLivegoods}
            />
            {panels.map(panel => (
              <Fragment key={panel}>{this.renderPanel(panel)}</Fragment>
            ))}
          </AboveKeyboard>
        </View>
        {Boolean(loadingHint) && (
          <View style={StyleSheet.absoluteFill}>
            <LoadingStateView loadingHint={loadingHint} width={190} />
          </View>
        )}
        {infodata && (
          <LiveShare
            type="pushLive"
            isStaff={2}
            roomId={id}
            enterprise={infodata}
            title={this.liveTitle}
            cover={this.liveImage}
            bShowPoster={bShowPoster}
            isShow={this.isOpen('share')}
            cancle={() => this.closePanel('share')}
          />
        )}
        <LiveAlertDialog
          turned={stage.isTurned}
          alertData={alertData}
          showAlert={showAlert}
          onPressSure={this.alertOnPressSure}
          onPressCancel={this.alertOnPressCancel}
          cancelView={this.closeAlert}
        />
      </RoomStage>
    )
  }
}
