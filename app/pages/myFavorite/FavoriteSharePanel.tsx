import { useState } from 'react'
import { SharePanel } from '../../component/shareModule/SharePanel'
import type { Favourite } from '../../core/calls/favourites'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { eventAttend } from '../../core/share/eventAttend'
import { d } from '../../core/state'
import { shareInputsOf } from './favoriteUtils'

const { eventFastPage } = service(goodsCalls)

const CHANNELS = ['微信', '朋友圈', '链接']

/** Shares a favourite. Of the enterprises only one with goods has a poster. */
export function FavoriteSharePanel({ favourite, onClose }: { favourite: Favourite; onClose: () => void }) {
  const { latest } = useScreen()
  const [hasPoster, setHasPoster] = useState(false)
  useMount(async () => {
    if (favourite.typeName !== 'company') return
    const answer = await latest(eventFastPage({ storeCode: favourite.info?.code, index: 1, limit: 1 }))
    if (answer?.success) setHasPoster(answer.data.count > 0)
  })
  const goods = favourite.info?.eventInfo
  return (
    <SharePanel
      {...shareInputsOf(favourite, d.user)}
      isShow
      bottomArray={hasPoster ? [...CHANNELS, '海报'] : CHANNELS}
      onPressShareSuccess={() => goods && eventAttend(goods)}
      onClose={onClose}
    />
  )
}
