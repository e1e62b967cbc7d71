import { type RefObject, useRef } from 'react'
import type { Capturable } from '../../../core/native/types'
import { openView } from '../../../core/routing/open'
import { withSign } from '../../../core/routing/slowOpening'
import { startOpening } from '../../../core/routing/startOpening'
import { pictureOf } from '../../../core/share/pictureOf'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { CardPage } from '../CardPage'
import { mayShare } from '../cardDetailHelpers'
import { getCoverOfShare, getTitleOfShare } from '../cardFacts'
import type { Signature } from '../signature/Signature'
import type { SignatureNote } from '../signature/SignContextController'
import type { WorkCardData } from './WorkCardData'

const captureConfig = () => ({ format: 'png', quality: 0, width: 200, height: 160 }) as const

/** Shares a business card with a picture of it, and with its signature as the title. */
export function useCardShare(page: CardPage, data: WorkCardData, signature: RefObject<Signature | null>) {
  /** The view that is captured as the picture. */
  const snapshot = useRef<Capturable>(null)
  const hasSkin = useRef(false)
  const picture = useRef('')

  const openShare = ({ content, ...note }: SignatureNote) =>
    page.set({
      panel: 'share',
      share: {
        ...note,
        title: content || getTitleOfShare(page.card),
        picture: picture.current,
        withPoster: data.state.layout.hasProduct,
      },
    })

  const share = async () => {
    if (!page.mayContact() || !mayShare(page.card)) return
    if (!d.user) return openView('Login')
    if (!hasSkin.current) return toast('请重新编辑该名片。')
    const isWanted = startOpening(snapshot)
    const captured = await withSign(pictureOf(snapshot, captureConfig()), isWanted).catch(() => '')
    if (!isWanted()) return
    picture.current = captured || getCoverOfShare(page.card)
    if (signature.current) signature.current.share()
    else if (captured) openShare({ noteId: null, content: '', switchStatus: 0 })
    else toast('网络状态有问题，请稍后再试！')
  }

  const skinLoaded = () => {
    hasSkin.current = true
  }
  return { snapshot, skinLoaded, openShare, share }
}
