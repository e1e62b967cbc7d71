import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import type { Ref } from 'react'
import { useImperativeHandle, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, radius, shadow } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { useCartCount } from './useCartCount'

/** Milliseconds in which the page around the button loads first. */
const DELAY = 4500

export interface CartBadgeHandle {
  showCard: () => void
  hideCard: () => void
}

/** A round cart button that floats over a list. */
export function CartBadgeButton({ ref }: { ref?: Ref<CartBadgeHandle> }) {
  const count = useCartCount(DELAY)
  const [isVisible, setVisible] = useState(true)
  useImperativeHandle(ref, () => ({ showCard: () => setVisible(true), hideCard: () => setVisible(false) }))
  if (!isVisible) return null
  return (
    <Press
      guard={0}
      onPress={() => openView(d.user ? 'ShoppingCartList' : 'Login')}
      accessibilityLabel="购物车"
      aria-valuetext={`${count || ''}`}
      style={styles.button}
    >
      <ShoppingCart size={w1(22)} color={colors.main} />
      <CountBadge type="number" count={count} propsStyles={{ top: 0, left: w1(30) }} />
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: w1(12),
    bottom: w1(80),
    width: w1(44),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
})
