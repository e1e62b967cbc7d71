import { ImGroupType } from '../../app/core/groups/groupRights'
import { livingCards, type StoredCard, TEMPORARY, VALID } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { chosenName } from '../core/names'
import { textIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy, findEnterprise } from '../enterprises/enterprises'
import { addGroup, CAPACITY, enterpriseGroupOf } from './membership'

const IN_FORCE = 1
/** In force, under audit, or past due. */
const MAY_HAVE_GROUP = [IN_FORCE, 2, 3]
const BRAND_MAKERS = ['channel', 'channelPro', 'ultimate', 'mainStore']
const LARGEST = 3000

/** Anybody can make himself a temporary card. */
const isTemporary = ({ merchantCode }: StoredCard) => merchantCode === TEMPORARY

export const checkedName = (world: World, owner: string, name: unknown, former?: string): string =>
  typeof name === 'string' && name.trim() ? chosenName(world, owner, name, former) : refuse('请填写群名称')

/** Founds a group from a request of either form. Without `merchantCode` it belongs to the owner's enterprise. */
export const found = (
  world: World,
  owner: string,
  { groupname, headimg, desc, maxusers, type: kind }: Record<string, unknown>,
  merchantCode?: string,
): string => {
  const type = Object.values(ImGroupType).find(one => one === Number(kind)) ?? refuse('群类型不正确')
  const name = checkedName(world, owner, groupname)
  const enterprise = merchantCode ? findEnterprise(world, merchantCode) : enterpriseOwnedBy(world, owner)
  const own = enterprise?.userId === owner ? enterprise : undefined

  if (type === ImGroupType.partners) {
    const holdsCard = merchantCode
      ? roleIn(world, merchantCode, owner) !== STRANGER
      : livingCards(world).some(card => card.userId === owner && card.status === VALID && !isTemporary(card))
    if (!holdsCard && own?.status !== IN_FORCE) refuse('持有名片才能创建合伙人群')
  } else if (!own) refuse('只有企业主可以创建该群')
  else if (type === ImGroupType.agents) {
    if (own.status !== IN_FORCE || !BRAND_MAKERS.includes(own.merchantType)) refuse('当前企业无法创建代理群')
  } else if (own.merchantType === '365' || !MAY_HAVE_GROUP.includes(own.status))
    refuse('当前企业无法创建企业群')
  else if (enterpriseGroupOf(world, own.code)) refuse('已有企业群，暂且只能创建一个')

  return addGroup(world, {
    name,
    type,
    owner,
    merchantCode: enterprise?.code,
    headimg: textIn(headimg),
    description: textIn(desc),
    maxusers: Number(maxusers) > 0 ? Math.min(LARGEST, Number(maxusers)) : CAPACITY,
  }).groupId
}
