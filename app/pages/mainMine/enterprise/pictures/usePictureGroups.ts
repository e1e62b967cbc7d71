import { useRef, useState } from 'react'
import { whyFailed } from '../../../../core/answer'
import { emit } from '../../../../core/events'
import { useMount } from '../../../../core/hooks/lifetime'
import { useScreen } from '../../../../core/hooks/useScreen'
import { d } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import { type GroupKind, type GroupService, listsOf, PictureGroups } from './PictureGroups'

/** What the editors of the photo wall and of the certificates share: one load, and one save for all kinds. */
export const usePictureGroups = <Kind extends GroupKind>(service: GroupService<Kind>) => {
  const { exitView } = useScreen()
  const [groups] = useState(() => new PictureGroups(service))
  const [lists, setLists] = useState(() => listsOf(service.kinds, null))
  const [status, setStatus] = useState<'content' | 'loading' | 'error'>('content')
  const [isEdited, setIsEdited] = useState(false)
  /** A ref, because the status of a quick second tap is still that of the last render. */
  const isBusy = useRef(false)

  const showBusy = (busy: boolean) => {
    isBusy.current = busy
    setStatus(busy ? 'loading' : 'content')
  }

  const load = async () => {
    if (!d.user) return
    showBusy(true)
    const stored = await groups.load()
    // Nothing can be saved until the stored pictures show.
    if (!stored) return setStatus('error')
    setLists(stored)
    showBusy(false)
  }
  useMount(load)

  const change = (kind: Kind, list: string[]) => {
    setIsEdited(true)
    setLists(now => ({ ...now, [kind]: list }))
  }

  const save = async () => {
    if (isBusy.current) return
    showBusy(true)
    const { outcome, message, lists: kept } = await groups.save(lists)
    setLists(kept)
    showBusy(false)
    if (outcome === 'failed') toast(`保存失败！${whyFailed(message)}`)
    if (outcome !== 'saved') return
    emit('MerchantManageEdit')
    toast('保存成功！')
    exitView()
  }

  return { status, load, lists, isEdited, change, save, showBusy }
}
