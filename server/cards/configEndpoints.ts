import { cardConfigCalls, POSITION_EDIT } from '../../app/core/calls/cardConfig'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { chosenName } from '../core/names'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { enterpriseOwnedBy, findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { settings } from '../enterprises/settings'
import { ownCard, type StoredCard, showCard, validCardsOf } from './cards'

/** The codes of the enterprises that are related to a leading card, by its id. */
export const relations = piece(() => new Map([['7001', ['M1002']]]))

const relatedTo = (world: World, leader: StoredCard) => relations(world).get(leader.id) ?? []

export const cardConfigEndpoints = answers(cardConfigCalls, {
  getClerkList(query, { world, visitor }) {
    const own = validCardsOf(world, query.userId)
    const groups = own.map(leader => [leader.merchantCode, ...relatedTo(world, leader)])
    const codes = groups.filter(group => group.includes(query.merchantCode ?? '')).flat()
    return pageOf(
      own.filter(card => codes.includes(card.merchantCode)),
      query,
      card => showCard(world, card, visitor),
    )
  },

  getMerchantListOfClerk(query, { world, user }) {
    const leader = ownCard(world, user, query.leaderClerkId)
    const rows = validCardsOf(world, user.id)
      .filter(card => card !== leader)
      .map(({ merchantCode, position }) => {
        const { name, addr } = findEnterprise(world, merchantCode)
        return {
          merchantCode,
          merchantName: name,
          position,
          addr,
          isRelated: relatedTo(world, leader).includes(merchantCode),
        }
      })
    return pageOf(
      rows.filter(row => says(query.searchValue, row.merchantName)),
      query,
    )
  },

  updateRelateMerchantListOfClerk({ leaderClerkId, merchantCodes }, { world, user }) {
    const leader = ownCard(world, user, leaderClerkId)
    const codes = listIn(merchantCodes) ?? []
    const others = validCardsOf(world, user.id).filter(card => card !== leader)
    if (!codes.every(code => others.some(card => card.merchantCode === code))) refuse('您在该企业没有名片')
    relations(world).set(leader.id, [...new Set([...relatedTo(world, leader), ...codes])])
    return null
  },

  delectMerchantOfClerk({ leaderClerkId, merchantCodes }, { world, user }) {
    const leader = ownCard(world, user, leaderClerkId)
    const codes = listIn(merchantCodes) ?? []
    relations(world).set(
      leader.id,
      relatedTo(world, leader).filter(code => !codes.includes(code)),
    )
    return null
  },

  editByType({ merchantType, items = '', name = '', addr = '', lng, lat }, { world, user }) {
    const own = enterpriseOwnedBy(world, user.id)
    if (!own || own.merchantType !== merchantType || merchantType !== '365')
      return refuse('没有权限操作该企业', 'permission.denied')
    if (items.includes('name'))
      own.name = chosenName(world, user.id, name.trim() || refuse('请输入企业名称'), own.name)
    if (items.includes('location'))
      Object.assign(own, { addr, lng: Number(lng) || own.lng, lat: Number(lat) || own.lat })
    return null
  },

  bizMerchantConfigValueSet({ merchantCode = '', type = '', code, value = '' }, { world, user }) {
    requireRight(world, user, merchantCode, 'owner')
    if (code !== POSITION_EDIT || type !== 'clerk' || !['0', '1'].includes(value))
      return refuse('不能修改该设置')
    const known = settings(world).find(one => one.merchantCode === merchantCode && one.code === code)
    if (known) known.value = value
    else settings(world).push({ merchantCode, type, code, value })
    return null
  },
})
