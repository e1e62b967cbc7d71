import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { AboveKeyboard } from '../../component/layout/AboveKeyboard'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { useAppState, useEveryInView, useListen, useListenToHost } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useNetworkBack } from '../../core/hooks/useNetworkBack'
import { useScreen } from '../../core/hooks/useScreen'
import { stayAwake } from '../../core/stayAwake'
import type { GoodsEvent } from '../../core/types/goods'
import { FEE_PAID } from '../../core/types/pushes'
import { openGoods } from '../goods/openGoods'
import { CameraPicture } from '../native/LivePictures'
import { LiveShare, usePosterSwitch } from '../room/LiveShare'
import { look } from '../room/look'
import { RoomStage } from '../room/RoomStage'
import { RoomVideo } from '../room/RoomVideo'
import { useLiveRoom } from '../room/useLiveRoom'
import { pushFacts } from '../rules/pushState'
import { HostOverlay } from './HostOverlay'
import { HostPanel } from './HostPanel'
import { HostRoomControls } from './HostRoomControls'
import { facadeOf } from './hostOpenings'
import type { HostParams } from './hostRoom'
import { PushNotice } from './hostViews'

const NOTICES = {
  idle: '点击下方按钮开始直播',
  requested: '正在连接...',
  paused: '直播已暂停',
  pushing: '',
  failed: '',
}

/** The recording that plays in the room. One that has lost the network comes back with it. */
function Recording(video: { uri: string; paused: boolean }) {
  const [isBroken, setBroken] = useState(false)
  useNetworkBack(isBroken, () => setBroken(false))
  return isBroken ? null : <RoomVideo {...video} onError={() => setBroken(true)} />
}

/** Milliseconds between two looks at whether a new cover has passed its review. */
const REVIEW_PAUSE = 30_000
const IN_REVIEW = 0

/** The live room as its host sees it. */
export default function LivePushRoomView(params: HostParams) {
  const screen = useScreen()
  const [state, host] = useModel(() => new HostRoomControls(screen, params))
  const { stage, phase, loadingHint, enterprise } = state
  const { push, recorder } = host
  const bShowPoster = usePosterSwitch()

  useAppState('background', push.rest)
  useAppState('active', push.wake)
  useListenToHost('onPushEvent', push.onPushEvent)
  useListenToHost('onNetStatusEventPush', push.onPushNetwork)
  useListenToHost('NetStatusEvent', host.onNetworkStatus)
  useListenToHost('NetworkMonitoring', host.figures.countViewers)
  useListen('ChangeLivePassword', host.readRoom)
  useListen('liveClose', recorder.onRecordingsEvent)
  useListen(FEE_PAID, host.servicesPaid)
  useLiveRoom(host)
  // Nothing tells the host that his new cover shows now, which he also shares.
  useEveryInView(state.chatroom!.auditStatus === IN_REVIEW ? REVIEW_PAUSE : null, host.readRoom)

  // A broadcast goes on while another screen covers the room, and ends when the phone falls asleep.
  const broadcasts = phase !== 'idle'
  useLayoutEffect(() => (broadcasts ? stayAwake() : undefined), [broadcasts])

  const selectGoods = (goods: GoodsEvent) =>
    openGoods(goods, { sceneDT: host.merchantCode, liveWH: host.liveWH })

  const { id, recordingUrl } = state.chatroom!
  const notice = !recordingUrl && !loadingHint && (pushFacts(phase).notice || NOTICES[phase])
  return (
    <RoomStage stage={stage} onSize={host.resize}>
      {recordingUrl ? (
        <Recording key={recordingUrl} uri={recordingUrl} paused={state.isCovered} />
      ) : (
        state.hasCamera && <CameraPicture />
      )}
      {notice ? <PushNotice text={notice} /> : null}
      <View style={[StyleSheet.absoluteFill, look.passThrough]}>
        <AboveKeyboard style={look.passThrough}>
          <HostOverlay host={host} onGoods={selectGoods} />
          {state.panels.map(panel => (
            <HostPanel key={panel} host={host} panel={panel} onGoods={selectGoods} />
          ))}
        </AboveKeyboard>
      </View>
      {Boolean(loadingHint) && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingStateView loadingHint={loadingHint} width={190} />
        </View>
      )}
      {enterprise && (
        <LiveShare
          type="pushLive"
          isStaff={2}
          roomId={id}
          enterprise={enterprise}
          {...facadeOf(state)}
          bShowPoster={bShowPoster}
          isShow={state.panels.includes('share')}
          onClose={() => host.closePanel('share')}
        />
      )}
      <LiveAlertDialog
        turned={stage.isTurned}
        alertData={state.alertData}
        showAlert={state.showAlert}
        onPressSure={host.confirmAlert}
        onPressCancel={host.cancelAlert}
        cancelView={host.closeAlert}
      />
    </RoomStage>
  )
}
