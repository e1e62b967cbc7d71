import ShoppingCart from 'lucide-react-native/icons/shopping-cart'
import type { Ref } from 'react'
import type { HomeHeaderHandle } from '../../../component/bars/MerchantHomeHeader'
import { HeaderDisc, MerchantHomeHeader } from '../../../component/bars/MerchantHomeHeader'
import { w1 } from '../../../component/screenScale'
import { screenSize } from '../../../core/native/screenSize'
import type { Enterprise } from '../../../core/types/enterprise'
import { CartFloatButton } from '../../../home/cart/CartFloatButton'

interface Props {
  data: Enterprise
  onBack: () => void
  onPressShare: () => void
  ref: Ref<HomeHeaderHandle>
}

const renderCart = (color: string) => (
  <CartFloatButton
    paddingRight={0}
    redPostion={[2, 18]}
    customView={
      <HeaderDisc color={color}>
        <ShoppingCart size={w1(17)} color={color} />
      </HeaderDisc>
    }
  />
)

export const ShopHomeTitleBar = ({ data, onBack, onPressShare, ref }: Props) => (
  <MerchantHomeHeader
    ref={ref}
    threshold={(screenSize().width * 2) / 3}
    darkFrom={w1(105)}
    title={data.shortName || data.name}
    extraView={renderCart}
    handleShare={onPressShare}
    onBack={onBack}
  />
)
