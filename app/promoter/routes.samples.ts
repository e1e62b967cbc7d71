import { BUYER, PICTURE } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { CONFIRMED_AGENT, REFUSED_AGENT, SECOND_LEVEL, STAR, UPGRADABLE } from '../../server/promoters/table'
import type { promoterRoutes } from './routes'

export default {
  user: STAR,
  mode: 'SHOPPING',
  routes: {
    MinePromoterLearning: { leadsTo: 'MineLearningGarden' },
    AgentUpgradeEntry: { user: UPGRADABLE },
    MineAgent: { user: REFUSED_AGENT },
    MineAgentInvite: { params: { data: '888888' } },
    MinePromoterApply: { user: BUYER },
    MinePromoterPartner: {
      params: { data: { id: CONFIRMED_AGENT, name: '宋清和', headimg: PICTURE, partner: 1 } },
    },
    MinePromoterPromoter: { params: { data: { id: SECOND_LEVEL, name: '乔安', headimg: PICTURE } } },
    PromoterHtml5: { params: { relationAble: true } },
    PromoterManager: { user: UPGRADABLE },
    ShareInvitationPoster: { params: { type: 'ultimate' } },
  },
} satisfies Samples<typeof promoterRoutes>
