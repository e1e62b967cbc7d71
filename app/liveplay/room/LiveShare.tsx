import { type Ref, useEffect, useState } from 'react'
import {
  SharePanel,
  type SharePanelHandle,
  type SharePanelProps,
} from '../../component/shareModule/SharePanel'
import { DEFAULT_PICTURE } from '../../core/config'
import type { Enterprise } from '../../core/types/enterprise'
import { storeApi } from '../api'

/** Whether the platform's configuration allows posters of live rooms. */
export const usePosterSwitch = (): boolean => {
  const [isOn, setOn] = useState(false)
  useEffect(() => {
    storeApi
      .getVariableconfig({ variable: 'LiveRoomPosterShow' })
      .then(({ success, data }) => setOn(success && Number(data) === 1))
  }, [])
  return isOn
}

interface Props extends Pick<SharePanelProps, 'isShow' | 'onClose' | 'isStaff'> {
  type: 'pushLive' | 'pullLive'
  roomId: string
  enterprise: Enterprise
  title: string
  cover: string
  bShowPoster: boolean
  watchNumber?: number
  /** The enterprise on whose behalf the viewer shares the room. */
  store?: { code: string; name: string } | null
  ref?: Ref<SharePanelHandle>
}

/** The share panel of a room, for its host or a viewer. */
export function LiveShare({
  roomId,
  enterprise,
  title,
  cover,
  bShowPoster,
  watchNumber = 0,
  store,
  ...panel
}: Props) {
  const { code, name, headimg, bgUrls, userId } = enterprise
  const room = {
    roomId,
    chatroomId: roomId,
    bShowPoster,
    merchantCode: code,
    merchantUserId: userId,
    channelCode: store?.code ?? code,
    watchNumber,
    chatRoomBgUrl: cover,
    chatRoomName: title,
    enterpriseName: name || '企业',
    merchantHeadimg: headimg || bgUrls?.[0] || DEFAULT_PICTURE,
  }
  return (
    <SharePanel
      {...panel}
      titleString={`${title}的直播间，快来看!`}
      imgUrl={cover}
      merchantCode={code}
      data={panel.type === 'pushLive' ? enterprise : room}
      extraData={{ ...room, itemString: `分享${store?.name ?? name}的直播间` }}
      relationSelectStore={store}
      bottomArray={[...(bShowPoster ? ['海报'] : []), '微信', '朋友圈', '链接']}
    />
  )
}
