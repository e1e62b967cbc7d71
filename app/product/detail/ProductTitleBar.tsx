import Share from 'lucide-react-native/icons/share-2'
import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView, statusBarSpace } from '../../component/bars/StatusBarView'
import type { TitleBarLook } from '../../component/bars/titleBarLook'
import { Press } from '../../component/buttons/Press'
import { ChevronLeftIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { colors } from '../../component/theme'
import { CartFloatButton } from '../../home/cart/CartFloatButton'

export interface ProductTitleBarHandle {
  setColor: (look: TitleBarLook, section: number) => void
}

interface Props {
  onBack: () => void
  /** Without it there is nothing to share. */
  onShare?: () => void
  /** Runs before the cart opens. */
  onCart?: () => void
  onSection?: (section: number) => void
  ref?: Ref<ProductTitleBarHandle>
}

const SECTIONS = tabsOf(['商品', '详情', '须知'])
const HEIGHT = 44

export const titleBarHeight = (): number => statusBarSpace() + HEIGHT

/** Lies over the pictures of goods, and turns into a bar with the page's sections below them. */
export function ProductTitleBar({ onBack, onShare, onCart, onSection, ref }: Props) {
  const [{ look, section }, setState] = useState<{ look: TitleBarLook; section: number }>({
    look: { opacity: 0, iconColor: colors.onMain, backgroundColor: 'transparent' },
    section: 0,
  })
  useImperativeHandle(ref, () => ({ setColor: (next, at) => setState({ look: next, section: at }) }))
  const { opacity, iconColor, backgroundColor } = look
  const glass = Math.round((1 - opacity) * 0x52)
    .toString(16)
    .padStart(2, '0')
  const disc = [styles.disc, { backgroundColor: `#000000${glass}` }]

  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <StatusBarView isWhite={opacity < 1} shade={1 - opacity} />
      <View style={styles.row}>
        <Press onPress={onBack} accessibilityLabel="返回" hitSlop={w1(6)} style={disc}>
          <ChevronLeftIcon width={w1(9)} height={w1(16)} stroke={iconColor} />
        </Press>
        <View collapsable={false} style={[styles.sections, { opacity }]}>
          {opacity > 0 && (
            <TopTabBar
              tabs={SECTIONS}
              selected={section}
              onSelect={at => onSection?.(at)}
              align="center"
              fontSize={15}
              style={styles.tabs}
            />
          )}
        </View>
        <CartFloatButton
          onPause={onCart}
          paddingRight={0}
          redPostion={[2, 18]}
          customView={
            <View style={disc}>
              <ShoppingCart size={w1(17)} color={iconColor} strokeWidth={2} />
            </View>
          }
        />
        {onShare && (
          <Press onPress={onShare} accessibilityLabel="分享" hitSlop={w1(4)} style={disc}>
            <Share size={w1(17)} color={iconColor} strokeWidth={2} />
          </Press>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, top: 0, pointerEvents: 'box-none' },
  row: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: w1(8), paddingHorizontal: w1(12) },
  disc: {
    width: w1(32),
    height: w1(32),
    borderRadius: w1(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  sections: { flex: 1, pointerEvents: 'box-none' },
  tabs: { height: HEIGHT, backgroundColor: 'transparent' },
})
