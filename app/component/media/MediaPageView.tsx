import ArrowLeft from 'lucide-react-native/icons/chevron-left'
import { useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useUnmount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { statusBarHeight } from '../../core/native/insets'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { GlassButton } from './GlassButton'
import { ImageZoomPager } from './ImageZoomPager'
import { type MediaPlace, PlaceButton } from './PlaceButton'
import { DELETED_IN_PAGER } from './pagerOf'

export interface MediaPageParams {
  /** Addresses of pictures. */
  list?: string[]
  index?: number
  showDelete?: boolean
  /** Called after each deletion with the code -2 and the remaining pictures. */
  onSaves?: (code: number, remaining: string[]) => void
  /** Called while the screen closes. */
  onClosed?: () => void
  /** Where the picture was taken. */
  gpsdata?: MediaPlace | null
}

/** Pictures over the whole screen, to look at, save and delete. */
export default function MediaPageView({
  list: start = [],
  index = 0,
  showDelete,
  onSaves,
  onClosed,
  gpsdata,
}: MediaPageParams) {
  const { exitView } = useScreen()
  const [list, setList] = useState(start)
  useUnmount(() => onClosed?.())

  const deleteAt = (place: number) => {
    const remaining = list.filter((_, i) => i !== place)
    onSaves?.(DELETED_IN_PAGER, remaining)
    if (!remaining.length) return exitView()
    setList(remaining)
  }

  return (
    <View style={styles.screen}>
      <View style={StyleSheet.absoluteFill}>
        <ImageZoomPager list={list} index={index} showDelete={showDelete} onDelete={deleteAt} watermark />
      </View>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <GlassButton
        icon={ArrowLeft}
        label="返回"
        size={w1(32)}
        iconSize={w1(26)}
        onPress={exitView}
        style={styles.back}
      />
      <PlaceButton place={gpsdata} top={showDelete ? statusBarHeight() + 70 : undefined} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  back: { position: 'absolute', left: w1(15), top: Math.max(w1(36), statusBarHeight() + 6) },
})
