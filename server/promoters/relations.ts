import type { Enterprise } from '../../app/core/types/enterprise'
import { relationCalls } from '../../app/promoter/calls'
import { roleName } from '../../app/promoter/team/roles'
import type { PromotedMerchant, TeamMember } from '../../app/promoter/types'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { isOf } from '../core/filters'
import { pageOf, sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterprises, isLiving } from '../enterprises/enterprises'
import { people, personByPhone } from '../people/people'
import { cities } from '../places/areas'
import { annualFees, checkinsOfYear, incomeOf, MIN_YEAR_COUNT, teamIncomeOf } from './annualFees'
import { inDays } from './days'
import { levelBelow, type Promoter, promoters, promoterWithCode, teamOf } from './store'

/** How many levels below himself a promoter may look. */
const REACH = 2

const isInReach = ({ world, user }: Context, userId: string) => {
  const level = levelBelow(world, userId, user.id)
  return level >= 0 && level <= REACH
}

/** The person whom a call names, if the asker may know about him. */
const named = (context: Context, userId?: string): string => {
  const id = userId || context.user.id
  return isInReach(context, id) ? id : refuse('无权查看该推广员的数据', 'promoter.forbidden')
}

const visibleTeam = (context: Context, userId: string | undefined, levels: number) =>
  teamOf(context.world, named(context, userId), levels).filter(one => isInReach(context, one.userId))

/** The enterprises that came through a promoter, the latest first. */
const broughtBy = (world: World, userId: string): Enterprise[] =>
  [...enterprises(world).values()]
    .filter(one => one.promoterId === userId && one.checkInST)
    .sort((a, b) => b.checkInST! - a.checkInST!)

const showMerchant = ({
  code,
  name,
  merchantType,
  tagName,
  phone,
  checkInST,
  checkInET,
}: Enterprise): PromotedMerchant => ({
  code,
  name,
  merchantType,
  tagName,
  phone,
  checkInST: checkInST!,
  checkInET: checkInET!,
})

const showMember = (world: World, { userId, name, agentSince, isStar }: Promoter): TeamMember => {
  const { user } = people(world).get(userId) ?? refuse('用户不存在', 'user.unknown')
  const shown = name || user.nickname
  return {
    nickname: shown,
    headimg: user.headimg,
    id: userId,
    name: shown,
    mobile: user.phone,
    partner: agentSince ? 1 : 0,
    star: isStar ? 1 : 0,
    settleAble: Boolean(agentSince) && checkinsOfYear(world, userId, agentSince) >= MIN_YEAR_COUNT,
    promoters: teamOf(world, userId, 1).length,
    merchants: broughtBy(world, userId).length,
  }
}

export const relationEndpoints = answers(relationCalls, {
  biz_promoter_relation_user_merchant_list(
    { userId, startDay, endDay, cityId, tagCode, ...paging },
    context,
  ) {
    const fitting = broughtBy(context.world, named(context, userId)).filter(
      one =>
        isOf(cityId, one.merchantCityId) &&
        isOf(tagCode, one.tagCode) &&
        inDays(startDay, endDay, one.checkInST),
    )
    return sliceOf(fitting, paging).map(showMerchant)
  },

  biz_promoter_relation_user_overdue_list(paging, { world, user }) {
    const ended = broughtBy(world, user.id).filter(one => isLiving(one) && one.checkInET! < world.now())
    return sliceOf(ended, paging).map(showMerchant)
  },

  biz_promoter_relation_user_merchant_count: ({ userId }, context) =>
    broughtBy(context.world, named(context, userId)).length,

  biz_promoter_relation_user_city_list({ userId }, context) {
    const all = broughtBy(context.world, named(context, userId))
    return cities
      .map(({ id, name }) => ({ id: String(id), name }))
      .filter(city => all.some(one => one.merchantCityId === city.id))
  },

  biz_promoter_relation_user_tag_list({ userId }, context) {
    const names = new Map(
      broughtBy(context.world, named(context, userId)).map(one => [one.tagCode, one.tagName]),
    )
    return [...names].map(([code, name]) => ({ code, name }))
  },

  biz_promoter_relation_user_info({ userId }, context) {
    const { world } = context
    const id = named(context, userId)
    const incomeAt = (level: number) => incomeOf(world, id, share => share.level === level)
    const checkinsAt = (level: number) =>
      annualFees(world).filter(
        one => one.kind === 'checkin' && levelBelow(world, one.promoterId, id) === level,
      ).length
    return {
      income: { sum: teamIncomeOf(world, id), sumYearLower: incomeAt(1), sumYearLowerUnder: incomeAt(2) },
      merchant: {
        count: checkinsAt(1) + checkinsAt(2),
        countYearLower: checkinsAt(1),
        countYearLowerUnder: checkinsAt(2),
      },
    }
  },

  biz_promoter_relation_user_lower_info({ lowerId }, context) {
    const { world, user } = context
    const id = named(context, lowerId)
    return {
      income: { sumUserYear: incomeOf(world, user.id, (_, fee) => fee.promoterId === id) },
      merchant: { countUserYear: checkinsOfYear(world, id) },
    }
  },

  biz_promoter_relation_user_lower_team_count: ({ lowerId }, context) =>
    visibleTeam(context, lowerId, 1).length,

  biz_promoter_relation_user_team_page({ userId, levels, partner, ...paging }, context) {
    const team = visibleTeam(context, userId, levels === '2' ? 2 : 1).filter(
      one => partner !== '1' || one.agentSince,
    )
    return pageOf(team, paging, one => showMember(context.world, one))
  },

  cloud_kpi_user_relation_info({ filter }, { world, user }) {
    const all = promoters(world)
    const relationAble = Boolean(all.get(user.id)?.relationAble)
    if (!filter) return { relationAble }
    if (!relationAble) refuse('您没有帮助伙伴拓展团队的权限', 'promoter.forbidden')
    const found = all.get(personByPhone(world, filter)?.id ?? '') ?? promoterWithCode(world, filter)
    if (!found?.isInForce) return refuse('没有找到该推广员', 'promoter.unknown')
    const member = showMember(world, found)
    const { nickname, mobile: phone } = member
    return { relationAble, nickname, phone, roleName: roleName(member), promoterCode: found.code }
  },
})
