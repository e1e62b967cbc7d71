import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { CountBadge } from '../../component/text/CountBadge'
import { colors } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { useCartCount } from './useCartCount'

export interface CartFloatButtonHandle {
  /** Replaces the picture, for bars that change their colour. */
  setImage: (view: ReactNode) => void
}

interface Props {
  Image?: ReactNode
  /** Wins over `Image`. */
  customView?: ReactNode
  /** Runs before the cart opens, so that a playing video can pause. */
  onPause?: () => void
  bIsShowRedBadge?: boolean
  /** How far the badge stands above the top, and from the left edge. */
  redPostion?: [number, number]
  paddingRight?: number
  ref?: Ref<CartFloatButtonHandle>
}

const openCart = () => openView(d.user ? 'ShoppingCartList' : 'Login')

/** Leads to the cart and shows how many goods lie in it. */
export function CartFloatButton({
  Image = <ShoppingCart size={w1(26)} color={colors.text} strokeWidth={1.8} />,
  customView,
  onPause,
  bIsShowRedBadge = true,
  redPostion: [above, left] = [8, 18],
  paddingRight = w1(20),
  ref,
}: Props) {
  const count = useCartCount()
  const [buttomView, setImage] = useState<ReactNode>()
  useImperativeHandle(ref, () => ({ setImage }))
  const press = () => {
    onPause?.()
    openCart()
  }
  return (
    <Press
      guard={0}
      onPress={press}
      accessibilityLabel="购物车"
      aria-valuetext={`${count || ''}`}
      style={{ paddingRight }}
    >
      <View>
        {buttomView ?? customView ?? Image}
        {bIsShowRedBadge && (
          <CountBadge type="number" count={count} propsStyles={{ top: -w1(above), left: w1(left) }} />
        )}
      </View>
    </Press>
  )
}
