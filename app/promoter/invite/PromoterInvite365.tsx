import { INVITATIONS } from './invitations'
import { ProductPoster } from './ProductPoster'

export default function PromoterInvite365() {
  return (
    <ProductPoster
      invitation={INVITATIONS.smartCard}
      title="邀请开通名片"
      hint="长按识别图中二维码申请名片"
      height={667}
      form="PromoterInviteInfo365"
    />
  )
}
