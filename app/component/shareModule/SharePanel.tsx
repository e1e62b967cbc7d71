import { type Ref, useImperativeHandle, useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { shareCalls } from '../../core/calls/share'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { service } from '../../core/service'
import { creditedCode } from '../../core/share/creditedCode'
import { miniProgramUrls } from '../../core/share/miniProgramUrls'
import { openPoster } from '../../core/share/openPoster'
import { ownMiniProgram } from '../../core/share/ownMiniProgram'
import { pictureOf } from '../../core/share/pictureOf'
import { shareContentToWx } from '../../core/share/shareContentToWx'
import { sharedMessage } from '../../core/share/sharedMessage'
import { sharedRecord } from '../../core/share/sharedRecord'
import { sharerParams } from '../../core/share/sharer'
import { shareStatistic } from '../../core/share/shareStatistic'
import { shareToIm } from '../../core/share/shareToIm'
import { toast } from '../../core/toast'
import type { Share, ShareChannel, ShareOptions } from '../../core/types/share'
import { BottomPopup } from '../dialogs/BottomPopup'
import { COVER, ShareCover } from './ShareCover'
import { ShareHeader } from './ShareHeader'
import { ShareSheetView } from './ShareSheetView'
import { offeredTargets } from './shareTargets'

const veilColor = '#40404070'

export interface SharePanelProps extends Omit<ShareOptions, 'type'> {
  type?: ShareOptions['type']
  /** `mainHandle` also works while the panel is hidden. */
  isShow?: boolean
  /** Labels of the channels: 名片商城, 海报, 微信, 朋友圈, 链接, 短信. */
  bottomArray?: string[]
  /** Leaves out the channel 企业群. */
  tempHiddenGround?: boolean
  /** The sharer holds a card of the goods' enterprise. */
  isMineClerk?: boolean
  /** A card in a chat shows `imgUrl` as it is. */
  isAlone?: boolean
  /** Draws the panel inside the screen, not in a modal layer. `height` is then that of its backdrop. */
  isTouch?: boolean
  height?: number | `${number}%`
  /** Key of the screen to which the user returns after sharing into a chat. */
  goBackKey?: string
  /** Sends the text message of the channel 短信, which credits a user code. Resolves to false when it was not sent. */
  sendMessage?: (userCode: string) => Promise<boolean>
  /** Called when the user has chosen a channel. */
  callBack?: () => void
  /** Closes the panel. */
  onClose?: () => void
  /** Called when the share is handed over, and again when WeChat says that it went out. */
  onPressShareSuccess?: () => void
  /** Called before the poster of a live room opens. */
  openJumptoShare?: () => void
}

const { getBatchId, getCollectShareData } = service({
  getBatchId: shareCalls.getBatchId,
  getCollectShareData: shareCalls.getCollectShareData,
})

const contentOf = (props: SharePanelProps): ShareOptions => ({ ...props, type: props.type ?? 'merchant' })

const count = (share: Share) => {
  const statistic = shareStatistic(share)
  if (statistic) getCollectShareData(statistic)
}

export interface SharePanelHandle {
  /** Shares through a channel. One share is prepared at a time: further taps are ignored meanwhile. */
  mainHandle(channel?: ShareChannel): Promise<void>
}

/** The one panel through which screens share what they show. */
export function SharePanel({ ref, ...panel }: SharePanelProps & { ref?: Ref<SharePanelHandle> }) {
  const screen = useScreen()
  const cover = useRef<Capturable>(null)
  const isSharing = useRef(false)
  const shown = useLatest(panel.isShow)

  const handOver = async (share: Share, batchId: string, isCancelled: () => unknown) => {
    const hasCover = share.channel === 'Friend' && share.props.type !== 'invite' && !panel.isAlone
    const picture = hasCover && cover.current ? await pictureOf(cover, COVER).catch(() => '') : ''
    // The panel itself has closed before a poster.
    if (share.channel !== 'poster' && isCancelled()) return
    const message = sharedMessage(share, batchId, picture)
    if (!message.thumbImage) toast('没有获取到必要的图片，已使用默认图片')
    await shareContentToWx({
      ...message,
      thumbImage: message.thumbImage || miniProgramUrls.DEFAULT_IMAGE,
      close: panel.onClose,
      onHandOver: () => {
        panel.onPressShareSuccess?.()
        count(share)
      },
      onAnswer: sent => {
        if (screen.isGone) return
        if (sent) panel.onPressShareSuccess?.()
        panel.onClose?.()
      },
    })
  }

  const share = async (channel: ShareChannel) => {
    /** The user has closed the panel while the share was prepared, or has left the screen. */
    const isCancelled = () => screen.isGone || (panel.isShow && !shown.current)
    panel.callBack?.()
    const props = contentOf(panel)
    const program = await ownMiniProgram(props.merchantCode)
    const userCode = await creditedCode(props)
    if (userCode === null || isCancelled()) return
    const shared = { channel, props, program, userCode, sharer: sharerParams(props.userId) }
    if (channel === 'IM') return shareToIm(shared, panel.onClose)
    if (channel === 'message' && panel.sendMessage) {
      panel.onClose?.()
      if (await panel.sendMessage(userCode)) count(shared)
      return
    }
    if (channel === 'poster') {
      openPoster(shared, panel.openJumptoShare)
      // Otherwise the panel would cover the poster's screen until the share is counted.
      panel.onClose?.()
    }
    const record = sharedRecord(shared)
    if (!record) return
    const { success, data: batchId } = await getBatchId(record)
    if (success && batchId) await handOver(shared, batchId, isCancelled)
    else toast('分享失败，请稍后再试！')
  }

  const mainHandle = async (channel: ShareChannel = 'Friend') => {
    if (isSharing.current) return
    isSharing.current = true
    try {
      await share(channel)
    } finally {
      isSharing.current = false
    }
  }
  useImperativeHandle(ref, () => ({ mainHandle }))

  const { isShow = false, isTouch = false, height = '100%', onClose = () => {} } = panel
  const content = contentOf(panel)
  const sheet = (
    <>
      <ShareSheetView
        floating
        atTouch
        header={<ShareHeader content={content} isMineClerk={panel.isMineClerk} />}
        targets={offeredTargets(panel.bottomArray ?? [], panel.tempHiddenGround && !isTouch)}
        onChannel={mainHandle}
        onCancel={onClose}
      />
      <ShareCover view={cover} content={content} />
    </>
  )
  if (!isTouch)
    return (
      <BottomPopup visible={isShow} onClose={onClose}>
        {sheet}
      </BottomPopup>
    )
  return isShow ? (
    <Pressable onPress={onClose} style={[styles.backdrop, { height }]}>
      {sheet}
    </Pressable>
  ) : null
}

const styles = StyleSheet.create({
  backdrop: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: '100%',
    justifyContent: 'flex-end',
    backgroundColor: veilColor,
  },
})
