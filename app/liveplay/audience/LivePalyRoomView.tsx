import Ellipsis from 'lucide-react-native/icons/ellipsis'
import FolderOpen from 'lucide-react-native/icons/folder-open'
import Share2 from 'lucide-react-native/icons/share-2'
import X from 'lucide-react-native/icons/x'
import { createRef, Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { AboveKeyboard } from '../../component/layout/AboveKeyboard'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import type { GoodsEvent } from '../../core/types/goods'
import { MaterialsPanel } from '../files/filePanels'
import { FileCard } from '../files/fileRows'
import { ExplainingGoodsCard } from '../goods/goodsViews'
import { LiveGoodsPanel } from '../goods/LiveGoodsPanel'
import { openGoods, withGoods } from '../goods/openGoods'
import { RelatedEnterprisePicker } from '../goods/RelatedEnterprisePicker'
import type { Store } from '../goods/relatedStores'
import { LiveAnchorHeader } from '../header/LiveAnchorHeader'
import { StreamPicture } from '../native/LivePictures'
import { LiveRoomPasswordDialog } from '../password/LiveRoomPasswordDialog'
import { LiveMorePanel, type MoreItem } from '../room/LiveMorePanel'
import { LiveShare } from '../room/LiveShare'
import { QualityPicker } from '../room/QualityPicker'
import { RoomButton } from '../room/RoomButton'
import { RoomOverlay } from '../room/RoomOverlay'
import type { Panel } from '../room/RoomScreen'
import { RoomSheet } from '../room/RoomSheet'
import { RoomStage } from '../room/RoomStage'
import { RoomVideo } from '../room/RoomVideo'
import { roomCover, roomTitle } from '../rules/roomTitles'
import { AudienceBottomBar } from './AudienceBottomBar'
import { AudienceRoomControls } from './AudienceRoomControls'
import { LiveEndedView } from './LiveEndedView'
import { LiveGiftPicker } from './LiveGiftPicker'
import { SwipePages } from './SwipePages'

/** The room in which a viewer watches. */
export default class LivePalyRoomView extends AudienceRoomControls {
  private pages = createRef<SwipePages>()
  private isChatTouched = false
  /** The picker and its cashier are mounted when they are first asked for. */
  private wantsGifts = false

  protected springBack() {
    this.pages.current?.springBack()
  }

  private isFree = () => !this.state.panels.length && !this.playback.presentState && !this.isChatTouched
  private setBarrage = (openBarrage: boolean) => this.update({ openBarrage })
  private hideCard = () => this.update({ merchanData: null, filedata: null })

  private openGoods = (goods: GoodsEvent, addShoppingCarAuto?: boolean) => {
    const { code, storeUserCode } = this.state
    const sharer = code === this.params.code ? this.params.shareData?.clerk_code : undefined
    openGoods(goods, {
      sceneDT: code,
      clerk_node: sharer || storeUserCode,
      liveWH: this.liveWH,
      addShoppingCarAuto,
    })
  }

  private clickEnterTheStore = () => {
    const { infodata, chatroomData } = this.state
    if (!infodata) return
    this.openView('LiveForDetails', {
      userId: infodata.userId,
      code: infodata.code,
      merchantData: infodata,
      isLiveStatus: true,
      liveWH: this.liveWH,
      chatroomId: chatroomData?.id,
      password: this.password,
      beginToLivePlay: 1,
      liveType: 'play',
      watchPeopleNumber: this.header.current?.state.numberCount,
      liveTitle: roomTitle(chatroomData, infodata),
      liveImage: roomCover(chatroomData, infodata),
      liveCallBack: this.loadEnterprise,
    })
  }

  private share = () => this.openPanel(this.state.relations.relationStoreList.length > 1 ? 'stores' : 'share')

  private shareFor = (store: Store) => {
    this.selectStore(store)
    this.closePanel('stores')
    this.openPanel('share')
  }

  private clickMorePress = ({ type }: MoreItem) => {
    this.closePanel('more')
    if (type === 'clarity') this.openPanel('quality')
    else this.openView('Comlpaints', { code: this.state.code, complaintType: 'live' })
  }

  private changeDefinition = (resolutionType: number) =>
    this.update({ resolutionType, panels: [] }, () => this.playback.changeDefinition())

  private renderPanel(panel: Panel): ReactNode {
    const { code, relations, infodata, showing, resolutionType } = this.state
    const close = () => this.closePanel(panel)
    switch (panel) {
      case 'goods':
        return (
          <LiveGoodsPanel
            code={code}
            relations={relations}
            onSelectStore={this.selectStore}
            onOpen={this.openGoods}
            sendOnPress={this.sendOnPress}
            cancelGoodsView={close}
          />
        )
      case 'files':
        return (
          infodata && (
            <MaterialsPanel
              userId={infodata.userId}
              password={this.password}
              onMapViewPress={this.showPlace}
              onCancel={close}
            />
          )
        )
      case 'more':
        return (
          <LiveMorePanel
            isPointPlay={typeof showing === 'object' && 'recordingUrl' in showing}
            clickOnPress={this.clickMorePress}
            cancelMore={close}
          />
        )
      case 'quality':
        return <QualityPicker chosen={resolutionType} onPick={this.changeDefinition} onClose={close} />
      case 'stores':
        return (
          <RoomSheet title="选择企业" part={0.5} onClose={close}>
            <RelatedEnterprisePicker
              list={relations.relationStoreList}
              curSelectMerchant={relations.curSelectRelationStore}
              onPressSelect={this.shareFor}
            />
          </RoomSheet>
        )
      default:
        return this.renderSharedPanel(panel)
    }
  }

  private renderPicture() {
    const { showing, isCovered } = this.state
    if (showing === 'ended') return null
    if (typeof showing === 'string') return <LoadingStateView />
    if ('url' in showing) return <StreamPicture stream={showing} />
    const { recordingUrl, startAt } = showing
    return (
      <RoomVideo
        key={recordingUrl}
        uri={recordingUrl}
        startAt={startAt}
        paused={isCovered}
        onProgress={this.playback.onProgress}
        onError={this.playback.showEnd}
      />
    )
  }

  private renderOverlay() {
    const { infodata, chatroomData, isFocus, openBarrage, merchanData, filedata } = this.state
    return (
      <RoomOverlay
        chat={this.chat}
        header={
          <LiveAnchorHeader
            ref={this.header}
            infodata={infodata}
            chatroomData={chatroomData}
            isFocus={isFocus}
            clickEnterTheStore={this.clickEnterTheStore}
            clickPayAttention={this.clickPayAttention}
            clickRefresh={this.readRoom}
          />
        }
        tools={
          <>
            <RoomButton icon={FolderOpen} label="资料" size={30} data="files" onPress={this.openPanel} />
            <RoomButton icon={Share2} label="分享" size={30} onPress={this.share} />
            <RoomButton icon={Ellipsis} label="更多" size={30} data="more" onPress={this.openPanel} />
            <RoomButton icon={X} label="关闭直播间" size={30} onPress={this.leave} />
          </>
        }
        card={
          filedata ? (
            <FileCard data={filedata} onPress={this.openPushedFile} onClose={this.hideCard} />
          ) : (
            merchanData && (
              <ExplainingGoodsCard
                data={merchanData}
                selectedOnPress={({ code }) => withGoods(code, this.openGoods)}
                cancelShow={this.hideCard}
              />
            )
          )
        }
        bar={
          <AudienceBottomBar
            openBarrage={openBarrage}
            onBarrage={this.setBarrage}
            onTurn={this.turn}
            openPanel={this.openPanel}
          />
        }
        openBarrage={openBarrage}
        isChatOpen={this.isOpen('chat')}
        isPermissions={this.state.isPermissions}
        onGoods={this.clickLivegoods}
        onChatTouch={isTouched => {
          this.isChatTouched = isTouched
        }}
      />
    )
  }

  render() {
    const {
      stage,
      panels,
      showing,
      liveLoding,
      infodata,
      chatroomData,
      relations,
      lockedOwner,
      isPaying,
      bShowPoster,
    } = this.state
    this.wantsGifts ||= this.isOpen('gift')
    return (
      <RoomStage stage={stage} onSize={this.resize}>
        <SwipePages
          ref={this.pages}
          stage={stage}
          liveLoding={liveLoding}
          isFree={this.isFree}
          countRooms={() => this.liveList.length}
          onSwipe={this.swipe}
          onBarrage={this.setBarrage}
        >
          {this.renderPicture()}
          <View style={StyleSheet.absoluteFill}>
            <AboveKeyboard>
              {this.renderOverlay()}
              {panels.map(panel => (
                <Fragment key={panel}>{this.renderPanel(panel)}</Fragment>
              ))}
            </AboveKeyboard>
          </View>
          {showing === 'ended' && (
            <LiveEndedView
              chatroomData={chatroomData}
              infoData={infodata}
              startLive={this.readRoom}
              stopLive={this.leave}
            />
          )}
        </SwipePages>
        {this.wantsGifts && (
          <LiveGiftPicker
            visible={this.isOpen('gift')}
            merchantUserId={chatroomData?.owner}
            relationCode={chatroomData?.id}
            setLoading={status => this.update({ isPaying: status === 'loading' })}
            onClose={() => this.closePanel('gift')}
          />
        )}
        {isPaying && (
          <View style={StyleSheet.absoluteFill}>
            <LoadingStateView />
          </View>
        )}
        {infodata && chatroomData && (
          <LiveShare
            type="pullLive"
            isStaff={relations.staffApply}
            roomId={chatroomData.id}
            enterprise={infodata}
            store={relations.curSelectRelationStore}
            title={roomTitle(chatroomData, infodata)}
            cover={roomCover(chatroomData, infodata)}
            watchNumber={this.header.current?.state.numberCount}
            bShowPoster={bShowPoster}
            isShow={this.isOpen('share')}
            cancle={() => this.closePanel('share')}
          />
        )}
        {lockedOwner && (
          <LiveRoomPasswordDialog
            userId={lockedOwner}
            visible={!this.state.isCovered}
            determine={this.determine}
            exitLive={this.leave}
          />
        )}
        <LiveAlertDialog
          turned={stage.isTurned}
          alertData={this.state.alertData}
          showAlert={this.state.showAlert}
          onPressSure={this.leave}
          onPressCancel={this.closeAlert}
        />
      </RoomStage>
    )
  }
}
