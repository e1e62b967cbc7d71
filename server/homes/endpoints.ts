import { merchantHomeCalls } from '../../app/core/calls/merchantHome'
import { roleIn } from '../cards/staff'
import { answers } from '../core/answers'
import { sorted } from '../core/filters'
import { findEnterprise } from '../enterprises/enterprises'
import { settings, settingsOf } from '../enterprises/settings'
import { showEnterprise } from '../enterprises/show'
import { people } from '../people/people'

export const homeEndpoints = answers(merchantHomeCalls, {
  merchantInfoEvent({ merchantCode }, { world, visitor }) {
    const shown = showEnterprise(world, findEnterprise(world, merchantCode), visitor)
    const role = roleIn(world, shown.code, visitor?.id)
    return {
      merchant: {
        ...shown,
        merchantTypeStatus: shown.status,
        ultimate: shown.merchantType === 'ultimate' ? (1 as const) : (0 as const),
        certified: shown.certified ?? ([1, 3].includes(shown.status) ? 1 : 0),
      },
      role,
      mainStoreCode: shown.mainStoreCode,
      userCode: people(world).get(shown.userId)?.user.code ?? '',
    }
  },

  bizUserMerchantVisit({ merchantCode }, { world }) {
    findEnterprise(world, merchantCode).hot++
    return null
  },

  /** The client fixes its tabs at the entry of their order, so that one comes last. */
  getMerchantConfig: ({ merchantCode }, { world }) =>
    sorted(settingsOf(settings(world), merchantCode), one => Number(one.type === 'merchantIndexCard')),
})
