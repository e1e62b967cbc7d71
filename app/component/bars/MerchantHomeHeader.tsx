import Share2 from 'lucide-react-native/icons/share-2'
import type { ReactNode, Ref } from 'react'
import { useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { ChevronLeftIcon } from '../icons'
import { w1 } from '../screenScale'
import { TopTabBar, tabsOf } from '../tabs/TopTabBar'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { StatusBarView, statusBarSpace } from './StatusBarView'
import { titleBarLook } from './titleBarLook'

export interface HomeHeaderHandle {
  /** The page has been scrolled to this offset, which lies in this tab's section. */
  follow: (y: number, tab?: number) => void
}

interface Props {
  /** The offset from which the bar is opaque. */
  threshold?: number
  /** The offset from which the icons are dark, where that is before the threshold. */
  darkFrom?: number
  title?: string
  menusList?: string[]
  switchItem?: (index: number) => void
  /** A further control before the share button, in the colour of the icons. */
  extraView?: (color: string) => ReactNode
  handleShare?: () => void
  onBack: () => void
  ref?: Ref<HomeHeaderHandle>
}

export const homeHeaderHeight = (): number => statusBarSpace() + w1(44)

/** A round ground that keeps a light icon readable over pictures. */
export const HeaderDisc = ({ color, children }: { color: string; children: ReactNode }) => (
  <View style={[styles.disc, color === colors.onMain && styles.glass]}>{children}</View>
)

/** A title bar over the pictures of a page. It turns white while the page scrolls, and only it renders again then. */
export function MerchantHomeHeader({
  threshold = 200,
  darkFrom = threshold,
  title,
  menusList = [],
  switchItem,
  extraView,
  handleShare,
  onBack,
  ref,
}: Props) {
  const [offset, setOffset] = useState(0)
  const [headIndicate, setTab] = useState(0)
  useImperativeHandle(ref, () => ({
    follow(y, tab = 0) {
      setOffset(Math.min(y, threshold))
      setTab(tab)
    },
  }))
  const { opacity, backgroundColor } = titleBarLook(offset, threshold)
  const { iconColor } = titleBarLook(offset, darkFrom)
  const select = (index: number) => {
    setTab(index)
    switchItem?.(index)
  }
  return (
    <View testID="home-header" style={[styles.bar, { backgroundColor }]}>
      <StatusBarView isWhite={offset < darkFrom} shade={offset < darkFrom ? 1 - opacity : 0} />
      <View style={styles.row}>
        <Press onPress={onBack} accessibilityLabel="返回" hitSlop={w1(6)}>
          <HeaderDisc color={iconColor}>
            <ChevronLeftIcon width={w1(9)} height={w1(16)} stroke={iconColor} />
          </HeaderDisc>
        </Press>
        <View collapsable={false} style={[styles.middle, { opacity }]}>
          {opacity > 0 && Boolean(title) && (
            <AppText numberOfLines={1} style={type.title}>
              {title}
            </AppText>
          )}
          {opacity > 0 && menusList.length > 0 && (
            <TopTabBar
              tabs={tabsOf(menusList)}
              selected={headIndicate}
              onSelect={select}
              align="center"
              fontSize={15}
              style={styles.tabs}
            />
          )}
        </View>
        {extraView?.(iconColor)}
        {handleShare && (
          <Press onPress={handleShare} accessibilityLabel="分享本页" hitSlop={w1(4)}>
            <HeaderDisc color={iconColor}>
              <Share2 size={w1(17)} color={iconColor} />
            </HeaderDisc>
          </Press>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, top: 0, zIndex: 3, pointerEvents: 'box-none' },
  row: { height: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(10), paddingHorizontal: w1(12) },
  disc: {
    width: w1(32),
    height: w1(32),
    borderRadius: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  glass: { backgroundColor: colors.shade },
  middle: { flex: 1 },
  tabs: { backgroundColor: 'transparent' },
})
