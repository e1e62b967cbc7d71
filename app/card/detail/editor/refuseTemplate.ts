import { ask } from '../../../core/dialog'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { isOwnEnterprise } from '../cardDetailHelpers'

/** Tells that a template is for enterprises of another tier. Whoever owns the card's enterprise can upgrade it at once. */
export const refuseTemplate = (neededTier: string, card: ClerkCard, isOfficial = false): void =>
  void ask({
    title: '无法保存所选模板',
    description: isOfficial
      ? '公共事务无法升级'
      : `选择的名片模板为${neededTier}的专享名片模板，所在企业无法使用`,
    hint: '请让企业拥有者升级企业入驻等级',
    buttons:
      isOwnEnterprise(card) && !isOfficial
        ? [{ label: '忽略' }, { label: '去升级', onPress: () => openView('MerchantUpgrade', {}) }]
        : [{ label: '好的' }],
    onDismiss: () => {},
  })
