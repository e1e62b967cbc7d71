import { Component } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { NetImage } from '../component/media/NetImage'
import { PlayMark } from '../component/media/PlayMark'
import { w1 } from '../component/screenScale'
import { mediaCalls } from '../core/calls/media'
import { service } from '../core/service'
import { videoShotImg } from '../core/utils/mediaAddress'

const { convert_vod_info } = service(mediaCalls)

/** Larger moving pictures cost more than they show. */
const TOO_LARGE = 1080

interface Props {
  /** Address of the video. */
  url?: string
  width?: number
  height?: number
  /** Whether it moves from the start. */
  bPlay?: boolean
}

interface State {
  /** The moving picture, once it is known to be small enough. */
  source: string | null
  bPlay: boolean
}

/** A still of a video, which moves while its host says so. */
export class VideoGifPreview extends Component<Props, State> {
  state: State = { source: null, bPlay: this.props.bPlay ?? false }
  private shown = ''

  componentDidMount() {
    this.prepare()
  }

  componentDidUpdate({ url }: Props) {
    if (url !== this.props.url) this.prepare()
  }

  componentWillUnmount() {
    this.shown = ''
  }

  playVideo(bPlay: boolean): void {
    if (bPlay !== this.state.bPlay) this.setState({ bPlay })
  }

  private async prepare() {
    const { url = '' } = this.props
    this.shown = url
    this.setState({ source: null })
    if (!url) return
    const { success, data } = await convert_vod_info(url)
    const moving = success && data?.gifUri
    if (!moving) return
    const accept = (width: number, height: number) => {
      if (this.shown === url && Math.max(width, height) < TOO_LARGE) this.setState({ source: moving })
    }
    Image.getSize(moving, accept, () => {})
  }

  render() {
    const { url, width = 100, height = 100 } = this.props
    const { source, bPlay } = this.state
    if (!url) return null
    return (
      <View style={{ width, height }}>
        <NetImage source={{ uri: videoShotImg(url) }} width={width} height={height} thumbnailRatio={0.9} />
        {source && bPlay ? (
          <Image source={{ uri: source }} style={[StyleSheet.absoluteFill, { width, height }]} />
        ) : (
          <View style={styles.mark}>
            <PlayMark size={w1(16)} />
          </View>
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({ mark: { position: 'absolute', top: w1(6), left: w1(6) } })
