import { INVITATIONS } from './invitations'
import { type ProductPosterLook, ProductPosterScreen } from './ProductPosterScreen'

export default class PromoterInvite365 extends ProductPosterScreen {
  protected invitation = INVITATIONS.smartCard
  protected look: ProductPosterLook = {
    title: '邀请开通名片',
    hint: '长按识别图中二维码申请名片',
    height: 667,
    form: 'PromoterInviteInfo365',
  }
}
