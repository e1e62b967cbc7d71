import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { PlayMark } from '../../../component/media/PlayMark'
import { VideoSurface } from '../../../component/media/VideoSurface'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { screenSize } from '../../../core/native/screenSize'
import { toSource, toUrl, videoShotImg } from '../../../core/utils/mediaAddress'
import { CardTitleBar } from '../parts/CardTitleBar'
import { VisitorsStrip } from '../parts/VisitorsStrip'
import { InfoCard } from './InfoCard'
import { MediaCardScreen } from './MediaCardScreen'

/** A card in the video style. */
export default class MediaCard extends MediaCardScreen {
  protected isPoster = false
  protected errorText = '无法播放此视频'
  private failed = false

  componentDidMount() {
    super.componentDidMount()
    const stopListening = this.props.navigation?.addListener('blur', this.pause)
    if (stopListening) this.hold(stopListening)
  }

  protected get cover() {
    return videoShotImg(toUrl(this.card.videoUrl))
  }

  private pause = () => this.setState({ paused: true })

  private fail = () => {
    this.failed = true
    this.pause()
  }

  protected renderBody() {
    const { card } = this
    const { paused, browList } = this.state
    const { width, height } = screenSize()
    const plays = Boolean(card.videoUrl) && !this.failed
    return (
      <View style={styles.stage}>
        <View style={StyleSheet.absoluteFill}>
          {Boolean(card.clerkskinUrl) && (
            <NetImage source={toSource(card.clerkskinUrl)} width={width} height={height} />
          )}
        </View>
        <View style={styles.statusBar}>
          <StatusBarView isWhite />
        </View>
        <CardTitleBar white name="智能名片" onBack={this.exitView} showList={this.onMore} />
        <Press
          accessibilityLabel={paused ? '播放' : '暂停'}
          guard={300}
          activeOpacity={1}
          onPress={() => this.setState({ paused: !paused })}
          style={styles.video}
        >
          {plays ? (
            <VideoSurface
              uri={toUrl(card.videoUrl)}
              width={width}
              height={height - w1(300)}
              paused={paused}
              repeat
              fit="contain"
              onInterrupted={this.pause}
              onError={this.fail}
            />
          ) : (
            <AppText style={[type.label, { color: colors.onMain }]}>{this.errorText}</AppText>
          )}
          {plays && paused && (
            <View style={styles.mark}>
              <PlayMark size={w1(56)} />
            </View>
          )}
        </Press>
        <View style={styles.visitors}>
          <VisitorsStrip browList={browList} hot={card.hot} />
        </View>
        <InfoCard card={card} onEnter={() => this.enterEnterprise()} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: '#111114' },
  statusBar: { position: 'absolute', pointerEvents: 'none' },
  video: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  mark: { position: 'absolute' },
  visitors: { height: w1(30), paddingHorizontal: w1(16) },
})
