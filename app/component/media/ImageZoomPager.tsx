import Download from 'lucide-react-native/icons/download'
import Trash from 'lucide-react-native/icons/trash-2'
import { useLayoutEffect, useState } from 'react'
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native'
import { useUnmount } from '../../core/hooks/lifetime'
import { statusBarHeight } from '../../core/native/insets'
import { screenSize } from '../../core/native/screenSize'
import { ownSideSwipes } from '../../core/native/sideSwipe'
import { fullCopy, toUrl } from '../../core/utils/mediaAddress'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { GlassButton } from './GlassButton'
import { useSaving } from './useSaving'
import { ZoomGestures } from './ZoomGestures'
import { ZoomPage } from './ZoomPage'
import { fitted, type Size } from './zoom'

interface Props {
  /** Stored addresses. What is shown is a copy; what is saved is the stored picture. */
  list?: string[]
  /** The first page shown. */
  index?: number
  onPress?: () => void
  showDelete?: boolean
  onDelete?: (index: number) => void
  watermark?: boolean
  width?: number
  height?: number
}

/** Pictures side by side, to zoom and swipe. */
export function ImageZoomPager({
  list = [],
  index = 0,
  onPress,
  showDelete = false,
  onDelete,
  watermark = false,
  width = screenSize().width,
  height = screenSize().height,
}: Props) {
  const save = useSaving()
  const [asked, setPage] = useState(index)
  const [sizes, setSizes] = useState<Record<string, Size>>({})
  const page = Math.max(0, Math.min(asked, list.length - 1))
  const address = list[page]
  const stage = { width, height }
  const picture = sizes[address] ? fitted(sizes[address], stage) : stage

  const pages = { stage, picture, page, count: list.length, onTurn: setPage, onTap: onPress }
  const [gestures] = useState(() => new ZoomGestures(pages))
  useLayoutEffect(() => gestures.follow(pages))
  useUnmount(gestures.stop)

  if (!list.length) return null
  return (
    <View style={[stage, styles.stage]}>
      <View
        {...gestures.handlers}
        ref={ownSideSwipes}
        accessible
        accessibilityRole="image"
        accessibilityLabel="图片"
        style={[StyleSheet.absoluteFill, styles.touch]}
        testID="pager"
      >
        <Animated.View style={{ transform: [{ translateX: gestures.row }] }}>
          {list.map((one, i) =>
            Math.abs(i - page) > 1 ? null : (
              <View key={`${i}:${one}`} style={[styles.page, { left: i * width }]}>
                <ZoomPage
                  address={fullCopy(toUrl(one), watermark)}
                  stage={stage}
                  gestures={i === page ? gestures : undefined}
                  onSize={size => setSizes(known => ({ ...known, [one]: size }))}
                />
              </View>
            ),
          )}
        </Animated.View>
      </View>
      {list.length > 1 && (
        <AppText style={styles.count}>
          {page + 1} / {list.length}
        </AppText>
      )}
      <GlassButton
        icon={Download}
        label="保存到相册"
        onPress={() => save(toUrl(address))}
        style={styles.save}
      />
      {showDelete && onDelete && (
        <GlassButton icon={Trash} label="删除" onPress={() => onDelete(page)} style={styles.delete} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  stage: { backgroundColor: colors.black, overflow: 'hidden' },
  /** Keeps the browser from scrolling and zooming the page itself. */
  touch: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
  page: { position: 'absolute', top: 0 },
  count: {
    position: 'absolute',
    top: w1(41),
    alignSelf: 'center',
    paddingHorizontal: w1(10),
    lineHeight: w1(22),
    borderRadius: w1(11),
    overflow: 'hidden',
    color: colors.onMain,
    backgroundColor: colors.shade,
    pointerEvents: 'none',
  },
  save: { position: 'absolute', right: 16, bottom: 16 },
  delete: { position: 'absolute', right: 16, top: statusBarHeight() + 16 },
})
