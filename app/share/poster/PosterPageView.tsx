import { Component } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { posterCalls } from '../../core/calls/posters'
import { testUrlReal } from '../../core/fileDownload/document'
import { service } from '../../core/service'
import type { RenderedPoster } from '../../core/types/poster'
import { toSource } from '../../core/utils/mediaAddress'
import { BusyPanel } from './BusyPanel'
import { fitted } from './fitted'
import { type PosterChoice, posterOrder } from './posterOrder'

interface Props extends PosterChoice {
  width?: DimensionValue
  height?: DimensionValue
  /** The poster can be fetched. */
  callback: (url: string) => void
  /** It could not be made. */
  onFailure?: () => void
}

interface State {
  area: { width: number; height: number }
  poster: RenderedPoster | null
  isFinished: boolean
  /** Why there is no poster. */
  failure: string
}

/** Between two looks at whether the poster is there, and how often to look. */
const PAUSE = 1000
const LOOKS = 60

const { poster_template_data } = service({ poster_template_data: posterCalls.poster_template_data })

/** One poster of the platform's making: orders it, waits for it and shows it. */
export class PosterPageView extends Component<Props, State> {
  state: State = { area: { width: 0, height: 0 }, poster: null, isFinished: false, failure: '' }
  /** Number of the latest order: what comes of older ones is dropped. */
  private order = 0
  private timer?: ReturnType<typeof setTimeout>

  componentWillUnmount() {
    this.order = -1
    clearTimeout(this.timer)
  }

  requestPosterData = async (): Promise<void> => {
    const wanted = posterOrder(this.props)
    if (!wanted) return
    clearTimeout(this.timer)
    const order = ++this.order
    this.setState({ isFinished: false, failure: '' })
    const { success, message, data } = await poster_template_data(wanted)
    if (order !== this.order) return
    if (!success || !data) return this.fail(message)
    this.setState({ poster: data })
    this.look(order, data.url, LOOKS)
  }

  private look(order: number, url: string, left: number) {
    testUrlReal(url, status => {
      if (order !== this.order) return
      if (status === 200) {
        this.setState({ isFinished: true })
        this.props.callback(url)
      } else if (left > 1) this.timer = setTimeout(() => this.look(order, url, left - 1), PAUSE)
      else this.fail()
    })
  }

  private fail(message?: string) {
    this.setState({ failure: message || '海报生成失败' })
    this.props.onFailure?.()
  }

  private content() {
    const { area, poster, isFinished, failure } = this.state
    const size = fitted(area, poster?.background)
    if (isFinished && poster)
      return (
        <NetImage
          source={toSource(poster.url)}
          {...size}
          resizeMode="contain"
          thumbnailRatio={1.5}
          quality={100}
        />
      )
    if (!posterOrder(this.props)) return <View style={[styles.blank, size]} />
    if (!failure)
      return (
        <View style={[styles.blank, size]}>
          <BusyPanel text="海报制作中" />
        </View>
      )
    return (
      <Press onPress={this.requestPosterData} style={[styles.blank, size]}>
        <AppText style={styles.failure}>{failure}</AppText>
        <AppText style={styles.again}>点击重试</AppText>
      </Press>
    )
  }

  render() {
    const { width = '100%', height = '100%' } = this.props
    return (
      <View
        style={[styles.page, { width, height }]}
        onLayout={({ nativeEvent: { layout } }) =>
          this.setState({ area: { width: layout.width, height: layout.height } })
        }
      >
        {this.state.area.height > 0 && this.content()}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', borderRadius: 6, overflow: 'hidden' },
  blank: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
    borderRadius: 6,
    backgroundColor: '#3B4048',
  },
  failure: { ...type.body, paddingHorizontal: w1(24), textAlign: 'center', color: colors.onMain },
  again: { ...type.strong, color: '#8FB4FF' },
})
