import { route } from '../core/routing/route'
import type { AgentParams } from './apply/MineAgent'
import type { PromoterApplyParams } from './apply/MinePromoterApply'
import type { MinePromoterParams } from './centre/MinePromoter'
import type { AgentInviteParams } from './invite/MineAgentInvite'
import type { MemberParams } from './team/useMember'

export const promoterRoutes = {
  AgentUpgradeEntry: route<AgentParams>(() => import('./apply/AgentUpgradeEntry')),
  MineAgent: route<AgentParams>(() => import('./apply/MineAgent')),
  MineAgentInvite: route<AgentInviteParams>(() => import('./invite/MineAgentInvite')),
  MinePromoter: route<MinePromoterParams>(() => import('./centre/MinePromoter')),
  MinePromoterApply: route<PromoterApplyParams>(() => import('./apply/MinePromoterApply')),
  MinePromoterOverdue: route(() => import('./enterprises/MinePromoterOverdue')),
  MinePromoterPartner: route<MemberParams>(() => import('./team/MinePromoterPartner')),
  MinePromoterPromoter: route<MemberParams>(() => import('./team/MinePromoterPromoter')),
  MinePromoterRecord: route(() => import('./money/MinePromoterRecord')),
  MinePromoterTeam: route(() => import('./team/MinePromoterTeam')),
  PromoterCoupons: route(() => import('./money/PromoterCoupons')),
  PromoterEarnings: route(() => import('./money/PromoterEarnings')),
  PromoterHtml5: route<{ relationAble?: boolean }>(() => import('./centre/PromoterHtml5')),
  PromoterInvite365: route(() => import('./invite/PromoterInvite365')),
  PromoterInviteExclusive: route(() => import('./invite/PromoterInviteExclusive')),
  PromoterInviteInfo365: route(() => import('./invite/PromoterInviteInfo365')),
  PromoterInviteInfoExclusive: route(() => import('./invite/PromoterInviteInfoExclusive')),
  PromoterManager: route(() => import('./centre/PromoterManager')),
  ShareAppPage: route(() => import('./invite/ShareAppPage')),
  ShareInvitationPoster: route<{ type?: string }>(() => import('./invite/ShareInvitationPoster')),
  WillIncome: route<{ defaultType?: number }>(() => import('./money/WillIncome')),

  // Nothing in the client opens these.
  MinePromoterLearning: route(() => import('./centre/MinePromoterLearning')),
  MinePromoterTeamPartner: route<{ userId?: string }>(() => import('./team/MinePromoterTeamPartner')),
  MinePromoterTeamPromoter: route<{ userId?: string }>(() => import('./team/MinePromoterTeamPromoter')),
}
