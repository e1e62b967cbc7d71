import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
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
import { service } from '../../core/service'
import { saveView, sendView } from '../../core/share/viewPictures'
import { LONG, toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import blue from '../../img/livePosterBlue.webp'
import purple from '../../img/livePosterPurple.webp'
import { BaseScreen } from '../../shell/BaseScreen'
import { LIVE_POSTER, type LiveLook, LiveRoomPoster } from './LiveRoomPoster'
import { type LiveRoomInvitation, liveRoomCode } from './liveRoomCode'
import { PosterStage } from './PosterStage'
import { saveCode } from './posterTargets'
import { TurnButton } from './TurnButton'

export interface ShareLiveRoomPosterParams extends LiveRoomInvitation {
  wxMinId?: string
}

interface State {
  status: 'loading' | 'content'
  posterIndex: number
  /** The ways to share are open. */
  shareStatus: boolean
  merchantData: Enterprise | null
  /** Address of the code's picture. */
  qrCode: string
}

const WAYS = [friend, moments, { ...save, label: '保存海报' }, saveCode]

const LOOKS: LiveLook[] = [
  { ground: blue, color: colors.main },
  { ground: purple, color: '#6030D1' },
]

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })

/** Posters that invite people to a live room. */
export default class ShareLiveRoomPoster extends BaseScreen<ShareLiveRoomPosterParams, State> {
  state: State = { status: 'loading', posterIndex: 0, shareStatus: false, merchantData: null, qrCode: '' }
  private views = LOOKS.map(() => ({ poster: createRef<View>(), code: createRef<View>() }))
  private pager = createRef<PagerHandle>()

  componentDidMount() {
    this.loadCode()
    this.loadMerchant()
  }

  private async loadCode() {
    const { image, message } = await liveRoomCode(this.params)
    toast(message, LONG)
    this.setState({ status: 'content', qrCode: image })
  }

  private async loadMerchant() {
    const { merchantCode } = this.params
    const answer = merchantCode ? await merchantInfo(merchantCode) : null
    if (answer?.success) this.setState({ merchantData: answer.data })
  }

  private get present() {
    return this.views[this.state.posterIndex]
  }

  shareQRcoreToFriend = () => sendView('session', this.present.poster)
  shareQRcoreToPYQ = () => sendView('timeline', this.present.poster)

  private act = (way: (typeof WAYS)[number]['channel']) => {
    const { poster, code } = this.present
    if (way === 'Friend') this.shareQRcoreToFriend()
    if (way === 'PYQ') this.shareQRcoreToPYQ()
    if (way === 'save') saveView(poster)
    if (way === 'code' && code.current) saveView(code, { format: 'jpg', quality: 1 })
  }

  private turn = (step: number) => this.pager.current?.turn(step)

  private optionView() {
    if (!this.state.shareStatus)
      return <BigButton label="分享" onPress={() => this.setState({ shareStatus: true })} />
    return (
      <ShareSheetView
        floating
        header={<AppText style={type.strong}>分享</AppText>}
        targets={WAYS}
        onChannel={this.act}
        onCancel={this.exitView}
      />
    )
  }

  private content = () => {
    const { posterIndex, merchantData, qrCode } = this.state
    return (
      <View style={styles.content}>
        <View style={styles.content}>
          <PosterStage
            {...LIVE_POSTER}
            room={LIVE_POSTER.height + w1(64)}
            pager={this.pager}
            onTurn={index => this.setState({ posterIndex: index })}
            posters={LOOKS.map((look, place) => (
              <LiveRoomPoster
                key={look.color}
                look={look}
                merchant={merchantData}
                code={qrCode}
                view={this.views[place].poster}
                codeView={this.views[place].code}
              />
            ))}
          />
          {posterIndex > 0 && <TurnButton step={-1} onPress={this.turn} />}
          {posterIndex < LOOKS.length - 1 && <TurnButton step={1} onPress={this.turn} />}
        </View>
        {this.optionView()}
      </View>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="邀请海报" />
        <MultiStateView status={this.state.status} renderContentView={this.content} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flex: 1 },
})
