import { INVITATIONS } from './invitations'
import { ProductPoster } from './ProductPoster'

export default function PromoterInviteExclusive() {
  return (
    <ProductPoster
      invitation={INVITATIONS.exclusive}
      title="邀请专属小程序"
      hint="长按识别图中二维码申请小程序"
      height={812}
      form="PromoterInviteInfoExclusive"
    />
  )
}
