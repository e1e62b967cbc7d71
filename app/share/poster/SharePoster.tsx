import { createRef, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import type { PagerHandle } from '../../component/media/LoopPager'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { colors, radius, shadow } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import type { Capturable } from '../../core/native/types'
import { eventAttend } from '../../core/share/eventAttend'
import { saveView, sendView } from '../../core/share/viewPictures'
import { wechatScene } from '../../core/share/wechatSender'
import { LONG, toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsMedia } from '../../core/utils/goodsMedia'
import { GoodsPoster, POSTER } from './GoodsPoster'
import { goodsCode } from './goodsCode'
import { PictureStrip } from './PictureStrip'
import { PosterStage } from './PosterStage'
import { PosterWays, type Way } from './PosterWays'

export interface SharePosterParams {
  productData: GoodsEvent
  /** User code of the sharer, when it is not the user himself. */
  clerk_code?: string
  wxMinId?: string
}

/** The height in which a poster shows in full size. */
const ROOM = w1(630)

/** Goods as a poster, to be sent or saved. Its code opens them and credits the sharer. */
export default function SharePoster({ productData: event, clerk_code }: SharePosterParams) {
  const [status, setStatus] = useState<'loading' | 'content'>('loading')
  /** Address of the code's picture. */
  const [qrCode, setQrCode] = useState('')
  const [pictures] = useState(() => goodsMedia(event.fileJson).illustration)
  /** Every picture of the goods has its poster. */
  const [posters] = useState(() =>
    (pictures.length ? pictures : [undefined]).map(picture => ({ picture, view: createRef<Capturable>() })),
  )
  const [posterIndex, setPosterIndex] = useState(0)
  const pager = useRef<PagerHandle>(null)

  useMount(async () => {
    const { image, message } = await goodsCode(event, clerk_code)
    toast(message, LONG)
    setQrCode(image)
    setStatus('content')
  })

  const take = async (way: Way) => {
    const { view } = posters[posterIndex]
    if (way === 'save') saveView(view, { format: 'png', quality: 1 })
    else if (await sendView(wechatScene(way), view)) eventAttend(event)
  }

  const renderContent = () => (
    <View style={styles.content}>
      <PosterStage
        {...POSTER}
        room={ROOM}
        pager={pager}
        onTurn={setPosterIndex}
        posters={posters.map(({ picture, view }) => (
          <GoodsPoster key={picture} event={event} picture={picture} code={qrCode} view={view} />
        ))}
      />
      {pictures.length > 1 && (
        <PictureStrip
          pictures={pictures}
          selected={posterIndex}
          onSelect={place => pager.current?.turn(place - posterIndex)}
        />
      )}
      <View style={styles.ways}>
        <PosterWays onWay={take} />
      </View>
    </View>
  )

  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView="商品海报" />
      <MultiStateView status={status} renderContentView={renderContent} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flex: 1 },
  ways: {
    marginTop: w1(16),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
})
