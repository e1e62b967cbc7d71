import { INVITATIONS } from './invitations'
import { type ProductPosterLook, ProductPosterScreen } from './ProductPosterScreen'

export default class PromoterInviteExclusive extends ProductPosterScreen {
  protected invitation = INVITATIONS.exclusive
  protected look: ProductPosterLook = {
    title: '邀请专属小程序',
    hint: '长按识别图中二维码申请小程序',
    height: 812,
    form: 'PromoterInviteInfoExclusive',
  }
}
