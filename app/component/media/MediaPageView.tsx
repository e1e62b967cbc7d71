import ArrowLeft from 'lucide-react-native/icons/chevron-left'
import { StatusBar, StyleSheet, View } from 'react-native'
import { statusBarHeight } from '../../core/native/insets'
import { BaseScreen } from '../../shell/BaseScreen'
import { w1 } from '../screenScale'
import { GlassButton } from './GlassButton'
import { ImageZoomPager } from './ImageZoomPager'
import { type MediaPlace, PlaceButton } from './PlaceButton'
import { DELETED_IN_PAGER } from './pagerOf'

export interface MediaPageParams {
  /** Addresses of pictures. */
  list?: string[]
  index?: number
  showDelete?: boolean
  /** Told the pictures that remain after each deletion, with the code -2. */
  onSaves?: (code: number, remaining: string[]) => void
  /** Called while the screen closes. */
  callback?: () => void
  /** Where the picture was taken. */
  gpsdata?: MediaPlace | null
}

/** Pictures over the whole screen, to look at, save and delete. */
export default class MediaPageView extends BaseScreen<MediaPageParams, { list: string[]; index: number }> {
  state = { list: this.params.list ?? [], index: this.params.index ?? 0 }

  componentWillUnmount() {
    this.params.callback?.()
  }

  delete = (index: number) => {
    const list = this.state.list.filter((_, i) => i !== index)
    this.params.onSaves?.(DELETED_IN_PAGER, list)
    if (!list.length) return this.exitView()
    this.setState({ list })
  }

  renderContentView() {
    const { list, index } = this.state
    const { showDelete, gpsdata } = this.params
    return (
      <View style={styles.screen}>
        <View style={StyleSheet.absoluteFill}>
          <ImageZoomPager
            list={list}
            index={index}
            showDelete={showDelete}
            onDelete={this.delete}
            watermark
          />
        </View>
        <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
        <GlassButton
          icon={ArrowLeft}
          label="返回"
          size={w1(32)}
          iconSize={w1(26)}
          onPress={this.exitView}
          style={styles.back}
        />
        <PlaceButton place={gpsdata} top={showDelete ? statusBarHeight() + 70 : undefined} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  back: { position: 'absolute', left: w1(15), top: Math.max(w1(36), statusBarHeight() + 6) },
})
