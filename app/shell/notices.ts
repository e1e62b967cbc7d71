import { hotline } from '../core/appConstants'
import { ask } from '../core/dialog'
import { getMerchantTypeName } from '../core/merchantTypes'
import { openView } from '../core/routing/open'

let closeFormer = () => false

/** Prices or stock of sources that the enterprise resells have changed. One question stands for several changes. */
export const askAboutChangedSources = (): void => {
  closeFormer()
  closeFormer = ask({
    title: '商品货源变化',
    description: '因为商品货源被修改，货源对应的商品的价格或库存受到影响',
    buttons: [{ label: '忽略' }, { label: '查看详情', onPress: () => openView('AgentPriceChangeList') }],
  })
}

export const tellSmallShopOpened = (): void => {
  ask({
    title: '提示',
    description: `开通${getMerchantTypeName('365store')}成功，平台工作人员将会在1个工作日内联系您，请耐心等待或联系平台客服${hotline}`,
    buttons: [{ label: '确定' }],
  })
}
