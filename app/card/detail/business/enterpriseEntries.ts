import { offerApplication } from '../../../core/cards/groups'
import { isCheckedIn } from '../../../core/merchantTypes'
import { pushGroupCard } from '../../../core/messenger/groupEntry'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { ImGroup } from '../../../core/types/groups'
import { AlertDialog } from '../../../core/utils/alerts'
import { isOwnEnterprise } from '../cardDetailHelpers'

const leads = (card: ClerkCard) => isCheckedIn() && isOwnEnterprise(card)

export const openColleagues = (data: ClerkCard): void =>
  openView('IMMerchantClerksManager', { data, showHead: leads(data) })

const createGroup = () =>
  isCheckedIn()
    ? openView('IMSelectInvitedMerchants', { pageType: 'create' })
    : toast('您还未入驻企业，请入驻')

/** Opens the group of the card's enterprise, or offers to create it or to apply for it. */
export const enterGroup = (
  card: ClerkCard,
  customMessage: string,
  screen: { choose: (groups: ImGroup[]) => void; busy: (isBusy: boolean) => void },
): void => {
  if (!d.user) return openView('Login')
  pushGroupCard(leads(card) ? 0 : 1, { ...card, customMessage }, report => {
    if (report.type === 'list') screen.choose(report.list)
    else if (report.type === 'create') AlertDialog('暂无企业群', '是否创建企业群', createGroup)
    else if (report.type === 'apply') offerApplication(card)
    else screen.busy(report.type === 'loading')
  })
}
