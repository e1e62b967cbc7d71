import { createRef, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { BigButton } from '../../component/buttons/BigButton'
import type { PagerHandle } from '../../component/media/LoopPager'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { friend, moments, save } from '../../component/shareModule/shareTargets'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { merchantCalls } from '../../core/calls/merchants'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { service } from '../../core/service'
import { saveView, sendView } from '../../core/share/viewPictures'
import { LONG, toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import blue from '../../img/livePosterBlue.webp'
import purple from '../../img/livePosterPurple.webp'
import { LIVE_POSTER, type LiveLook, LiveRoomPoster } from './LiveRoomPoster'
import { type LiveRoomInvitation, liveRoomCode } from './liveRoomCode'
import { PosterStage } from './PosterStage'
import { posterColors } from './posterColors'
import { saveCode } from './posterTargets'
import { TurnButton } from './TurnButton'

export interface ShareLiveRoomPosterParams extends LiveRoomInvitation {
  wxMinId?: string
}

const WAYS = [friend, moments, { ...save, label: '保存海报' }, saveCode]

const LOOKS: LiveLook[] = [
  { ground: blue, color: colors.main },
  { ground: purple, color: posterColors.livePurple },
]

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })

/** Posters that invite people to a live room. */
export default function ShareLiveRoomPoster(room: ShareLiveRoomPosterParams) {
  const { exitView } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('loading')
  /** Address of the code's picture. */
  const [qrCode, setQrCode] = useState('')
  const [merchant, setMerchant] = useState<Enterprise | null>(null)
  const [posterIndex, setPosterIndex] = useState(0)
  const [isSharing, setSharing] = useState(false)
  const [views] = useState(() =>
    LOOKS.map(() => ({ poster: createRef<Capturable>(), code: createRef<Capturable>() })),
  )
  const pager = useRef<PagerHandle>(null)

  const loadCode = async () => {
    const { image, message } = await liveRoomCode(room)
    toast(message, LONG)
    setQrCode(image)
    setStatus('content')
  }

  const loadMerchant = async () => {
    const answer = room.merchantCode ? await merchantInfo(room.merchantCode) : null
    if (answer?.success) setMerchant(answer.data)
  }

  useMount(() => {
    loadCode()
    loadMerchant()
  })

  const share = (way: (typeof WAYS)[number]['channel']) => {
    const { poster, code } = views[posterIndex]
    if (way === 'Friend') sendView('session', poster)
    if (way === 'PYQ') sendView('timeline', poster)
    if (way === 'save') saveView(poster)
    if (way === 'code' && code.current) saveView(code, { format: 'jpg', quality: 1 })
  }

  const turn = (step: number) => pager.current?.turn(step)

  const renderContent = () => (
    <View style={styles.content}>
      <View style={styles.content}>
        <PosterStage
          {...LIVE_POSTER}
          room={LIVE_POSTER.height + w1(64)}
          pager={pager}
          onTurn={setPosterIndex}
          posters={LOOKS.map((look, place) => (
            <LiveRoomPoster
              key={look.color}
              look={look}
              merchant={merchant}
              code={qrCode}
              view={views[place].poster}
              codeView={views[place].code}
            />
          ))}
        />
        {posterIndex > 0 && <TurnButton step={-1} onPress={turn} />}
        {posterIndex < LOOKS.length - 1 && <TurnButton step={1} onPress={turn} />}
      </View>
      {isSharing ? (
        <ShareSheetView
          floating
          header={<AppText style={type.strong}>分享</AppText>}
          targets={WAYS}
          onChannel={share}
          onCancel={exitView}
        />
      ) : (
        <BigButton label="分享" onPress={() => setSharing(true)} />
      )}
    </View>
  )

  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView="邀请海报" />
      <MultiStateView status={status} renderContentView={renderContent} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flex: 1 },
})
