import { useRef, useState } from 'react'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { miniProgramCode } from '../../core/share/miniProgramCode'
import { sendView } from '../../core/share/viewPictures'
import { wechatScene } from '../../core/share/wechatSender'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { getBatchShare } from '../../core/utils/batchShare'
import { fallbackScene, type Invitation, invitationRecord } from './invitations'

/** A poster that can be saved or sent. One with an `invitation` carries the user's mini-program code for it. */
export function usePoster(invitation?: Invitation) {
  const { latest } = useScreen()
  const view = useRef<Capturable>(null)
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  /** The address of the code's picture. */
  const [qrCode, setQrCode] = useState('')
  const [isSheetOpen, setSheetOpen] = useState(false)

  const loadCode = async () => {
    const { user } = d
    if (!invitation || !user?.code || !user.promoterCode) return
    const inviter = { code: user.code, promoterCode: user.promoterCode }
    setStatus('loading')
    const code = await latest(
      miniProgramCode({
        appId: invitation.appId,
        page: invitation.page,
        merchantCode: null,
        record: invitationRecord(invitation, inviter, getBatchShare({ userId: user.id })),
        scene: fallbackScene(invitation, inviter),
        alwaysFallBack: true,
      }),
    )
    if (!code) return
    setStatus('content')
    setQrCode(code.image)
    if (!code.image) toast('获取二维码失败！')
  }
  useMount(loadCode)

  /** Sends the poster's picture to Moments for the channel "PYQ", else into a chat. */
  const send = (channel: string) => {
    setSheetOpen(false)
    sendView(wechatScene(channel), view)
  }

  return { view, status, setStatus, qrCode, loadCode, isSheetOpen, setSheetOpen, send }
}
