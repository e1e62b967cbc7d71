import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import type { PagerHandle } from '../../component/media/LoopPager'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { colors, radius, shadow } from '../../component/theme'
import { eventAttend } from '../../core/share/eventAttend'
import { saveView, sendView } from '../../core/share/viewPictures'
import { LONG, toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { WechatScene } from '../../core/types/wechat'
import { goodsMedia } from '../../core/utils/goodsMedia'
import { BaseScreen } from '../../shell/BaseScreen'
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

interface State {
  status: 'loading' | 'content'
  /** Address of the code's picture. */
  qrCode: string
  /** Every picture of the goods has its poster. */
  posterIndex: number
}

/** The height in which a poster shows in full size. */
const ROOM = w1(630)

/** Goods as a poster, to be sent or saved. Its code opens them and credits the sharer. */
export default class SharePoster extends BaseScreen<SharePosterParams, State> {
  state: State = { status: 'loading', qrCode: '', posterIndex: 0 }
  private event = this.params.productData!
  private pictures = goodsMedia(this.event.fileJson).illustration
  private posters = (this.pictures.length ? this.pictures : [undefined]).map(picture => ({
    picture,
    view: createRef<View>(),
  }))
  private pager = createRef<PagerHandle>()

  async componentDidMount() {
    const { image, message } = await goodsCode(this.event, this.params.clerk_code)
    toast(message, LONG)
    this.setState({ status: 'content', qrCode: image })
  }

  private get poster() {
    return this.posters[this.state.posterIndex].view
  }

  private saveImage = () => saveView(this.poster, { format: 'png', quality: 1 })

  private send = async (scene: WechatScene) => {
    if (await sendView(scene, this.poster)) eventAttend(this.event)
  }

  shareQRcoreToFriend = () => this.send('session')
  shareQRcoreToPYQ = () => this.send('timeline')

  private act = (way: Way) => {
    if (way === 'save') this.saveImage()
    else if (way === 'PYQ') this.shareQRcoreToPYQ()
    else this.shareQRcoreToFriend()
  }

  private content = () => {
    const { posterIndex, qrCode } = this.state
    return (
      <View style={styles.content}>
        <PosterStage
          {...POSTER}
          room={ROOM}
          pager={this.pager}
          onTurn={index => this.setState({ posterIndex: index })}
          posters={this.posters.map(({ picture, view }) => (
            <GoodsPoster key={picture} event={this.event} picture={picture} code={qrCode} view={view} />
          ))}
        />
        {this.pictures.length > 1 && (
          <PictureStrip
            pictures={this.pictures}
            selected={posterIndex}
            onSelect={place => this.pager.current?.turn(place - posterIndex)}
          />
        )}
        <View style={styles.ways}>
          <PosterWays onWay={this.act} />
        </View>
      </View>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="商品海报" />
        <MultiStateView status={this.state.status} renderContentView={this.content} />
      </View>
    )
  }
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
