import { POSITION_EDIT } from '../../app/core/calls/cardConfig'
import { CARD_FIELDS, cardEditCalls } from '../../app/core/calls/cardHolder'
import { isAuthority } from '../../app/core/cards/templates'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { chosenName } from '../core/names'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { manages } from '../enterprises/roles'
import { settings, settingsOf } from '../enterprises/settings'
import { livingCards, ownCard, TEMPORARY } from './cards'
import { endCard } from './removal'
import { styleCatalogue } from './styles'

const STYLES = ['business', 'festival', 'video', 'placard']

const shareItems = piece(() => new Map<string, { userId: string; clerkId?: string; content: string }>())

const partnersEditPosition = (world: World, merchantCode: string) =>
  settingsOf(settings(world), merchantCode).find(one => one.code === POSITION_EDIT)?.value !== '0'

const remove = (id: string | undefined, { world, user }: Context, isTemporary: boolean) => {
  const card = ownCard(world, user, id)
  if ((card.merchantCode === TEMPORARY) !== isTemporary) refuse('名片类型不正确')
  endCard(world, card, 'holder')
  return null
}

export const cardEditEndpoints = answers(cardEditCalls, {
  clerk_mine_info(fields, { world, user }) {
    const { merchantCode = '', styleType, styleId, position } = fields
    const card =
      livingCards(world).find(one => one.userId === user.id && one.merchantCode === merchantCode) ??
      refuse('名片不存在', 'clerk.unknown')
    const merchant = enterprises(world).get(merchantCode)
    if (styleType !== undefined && !STYLES.includes(styleType)) refuse('名片样式不正确')
    if (fields.name?.trim() === '') refuse('请填写名称')
    const tier =
      (styleType ?? card.styleType) === 'business' &&
      isAuthority(styleId ?? card.styleId, merchant?.merchantType)
    if (tier) refuse(`选择的名片模板为${tier}的专享名片模板，所在企业无法使用`)
    const isPartner = merchant && card.role !== 2 && !manages(world, user, merchantCode, 'cards')
    if (
      isPartner &&
      position !== undefined &&
      position !== card.position &&
      !partnersEditPosition(world, merchantCode)
    )
      refuse('企业不允许合伙人修改职位名称')
    const name = fields.name && chosenName(world, user.id, fields.name, card.name)
    for (const field of CARD_FIELDS)
      if (fields[field] !== undefined) Object.assign(card, { [field]: fields[field] })
    if (name) card.name = name
    return null
  },

  clerk_apply_merchant_del: ({ id }, context) => remove(id, context, false),
  clerk_temporary_delete: ({ id }, context) => remove(id, context, true),
  getstyleall: styleCatalogue,

  clerk_share_mine_add({ clerkId, content = '' }, { world, user }) {
    const id = String(shareItems(world).size + 1)
    shareItems(world).set(id, { userId: user.id, clerkId, content })
    return id
  },

  userShareGet({ id = '' }, { world }) {
    const item = shareItems(world).get(id)
    return item ? { content: item.content } : null
  },
})
