import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { AboveKeyboard } from '../../component/layout/AboveKeyboard'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { useAppState, useListen, useListenToHost } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { netSocket } from '../../core/native/netSocket'
import type { GoodsEvent } from '../../core/types/goods'
import { openGoods } from '../goods/openGoods'
import { StreamPicture } from '../native/LivePictures'
import { LiveRoomPasswordDialog } from '../password/LiveRoomPasswordDialog'
import { LiveShare, usePosterSwitch } from '../room/LiveShare'
import { look } from '../room/look'
import { RoomStage } from '../room/RoomStage'
import { RoomVideo } from '../room/RoomVideo'
import { useLiveRoom } from '../room/useLiveRoom'
import { roomCover, roomTitle } from '../rules/roomTitles'
import { AudienceOverlay } from './AudienceOverlay'
import { AudiencePanel } from './AudiencePanel'
import { AudienceRoomControls } from './AudienceRoomControls'
import type { AudienceParams } from './audienceRoom'
import { LiveEndedView } from './LiveEndedView'
import { LiveGiftPicker } from './LiveGiftPicker'
import { SwipePages } from './SwipePages'

function Picture({ viewer }: { viewer: AudienceRoomControls }) {
  const [{ showing, isCovered }] = useModel(viewer)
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
      onProgress={viewer.playback.onProgress}
      onError={viewer.playback.breakOff}
    />
  )
}

/** The live room as a viewer sees it. */
export default function LivePalyRoomView(params: AudienceParams) {
  const screen = useScreen()
  const [state, viewer] = useModel(() => new AudienceRoomControls(screen, params))
  const { stage, panels, isSwitching, enterprise, chatroom, relations, lockedOwner } = state
  const bShowPoster = usePosterSwitch()
  const isGiving = panels.includes('gift')
  /** The gift picker and its cashier are mounted when the viewer first opens them. */
  const [wantsGifts, setWantsGifts] = useState(false)
  if (isGiving && !wantsGifts) setWantsGifts(true)

  useListenToHost('onPlayEvent', viewer.playback.onPlayEvent)
  useListenToHost('NetStatusEvent', viewer.onNetworkStatus)
  useListenToHost('NetworkMonitoring', () => netSocket.getConnetStatus(viewer.onNetworkStatus))
  useListen('MerchantClerkEdit', viewer.loadEnterprise)
  // A guest who signs in here joins the chat room.
  useListen('onLoginSuccess', viewer.enter)
  useReturn(viewer.loadCollected)
  useAppState('background', () => viewer.playback.coverChanged(true))
  useAppState('active', () => {
    viewer.playback.coverChanged(viewer.state.isCovered)
    viewer.figures.countViewers()
  })
  useLiveRoom(viewer)

  const selectGoods = async (goods: GoodsEvent, addShoppingCarAuto?: boolean) => {
    const { code } = viewer.state
    const sharer = code === params.code ? params.shareData?.clerk_code : undefined
    if (!sharer && !(await viewer.needStoreUser())) return
    openGoods(goods, {
      sceneDT: code,
      clerk_node: sharer || viewer.state.storeUserCode,
      liveWH: viewer.liveWH,
      addShoppingCarAuto,
    })
  }

  return (
    <RoomStage stage={stage} onSize={viewer.resize}>
      <SwipePages
        ref={viewer.pages}
        stage={stage}
        isSwitching={isSwitching}
        isFree={viewer.isFree}
        countRooms={viewer.countRooms}
        onSwipe={viewer.swipe}
        onBarrage={viewer.setBarrage}
      >
        <Picture viewer={viewer} />
        <View style={[StyleSheet.absoluteFill, look.passThrough]}>
          <AboveKeyboard style={look.passThrough}>
            <AudienceOverlay viewer={viewer} onGoods={selectGoods} />
            {panels.map(panel => (
              <AudiencePanel key={panel} viewer={viewer} panel={panel} onGoods={selectGoods} />
            ))}
          </AboveKeyboard>
        </View>
        {state.showing === 'ended' && (
          <LiveEndedView
            chatroom={chatroom}
            enterprise={enterprise}
            onRetry={viewer.retry}
            onLeave={viewer.leave}
          />
        )}
      </SwipePages>
      {wantsGifts && (
        <LiveGiftPicker
          visible={isGiving}
          hostId={chatroom?.owner}
          roomId={chatroom?.id}
          setLoading={status => viewer.update({ isPaying: status === 'loading' })}
          onClose={() => viewer.closePanel('gift')}
        />
      )}
      {(state.isPaying || state.isWaiting) && (
        <View style={StyleSheet.absoluteFill} pointerEvents={state.isPaying ? 'auto' : 'none'}>
          <LoadingStateView />
        </View>
      )}
      {enterprise && chatroom && (
        <LiveShare
          type="pullLive"
          // A role that is not known yet is asked for by the share.
          isStaff={relations.role >= 0 ? relations.role : undefined}
          roomId={chatroom.id}
          enterprise={enterprise}
          store={relations.selected}
          title={roomTitle(chatroom, enterprise)}
          cover={roomCover(chatroom, enterprise)}
          watchNumber={viewer.figures.state.viewers}
          bShowPoster={bShowPoster}
          isShow={panels.includes('share')}
          onClose={() => viewer.closePanel('share')}
        />
      )}
      {lockedOwner && (
        <LiveRoomPasswordDialog
          userId={lockedOwner}
          visible={!state.isCovered}
          onAccepted={viewer.unlock}
          onCancel={viewer.leave}
        />
      )}
      <LiveAlertDialog
        turned={stage.isTurned}
        alertData={state.alertData}
        showAlert={state.showAlert}
        onPressSure={viewer.leave}
        onPressCancel={viewer.closeAlert}
      />
    </RoomStage>
  )
}
