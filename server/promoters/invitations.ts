import { APP_NAME, wxMinAppIdExclusive } from '../../app/core/appConstants'
import { entryOf } from '../core/received'
import type { World } from '../core/world'
import { people } from '../people/people'
import { promoterWithCode } from './store'

type Params = Record<string, string | undefined>

const CHECKIN = `入驻${APP_NAME}`

const HOW = '。在 App 的“我的”中点“立即入驻”，把它填入“邀请码”'

/** What people are invited to, its picture and how they take it up, by a record's key or check-in type. */
const KINDS: Record<string, [title: string, picture: string, how?: string]> = {
  business: [`的企业${CHECKIN}`, 'business', HOW],
  channel: [`${CHECKIN}品牌厂家`, 'channel', HOW],
  ultimate: [`${CHECKIN}品牌旗舰店`, 'ultimate', HOW],
  edit365: ['开通智能名片', 'card'],
  exclusiveSettled: ['开通专属小程序', 'exclusive'],
  becomePromoters: ['成为推广员', 'business'],
}

/** A code without a record carries user code, promoter code and perhaps the kind's first letter. */
const fromScene = ({ scene = '', appId }: Params): Params => {
  const [, promoterCode, letter] = scene.split('$')
  const checkInType = letter && ['business', 'channel', 'ultimate'].find(type => type[0] === letter)
  return {
    promoterCode,
    key: checkInType || (appId === wxMinAppIdExclusive ? 'exclusiveSettled' : 'edit365'),
  }
}

/** What a shared page shows of a promoter's invitation; null when the parameters are none. */
export const invitationIn = (world: World, params: Params) => {
  const record = params.scene ? fromScene(params) : params
  const kind = entryOf(KINDS, record.recommender ? record.checkInType || 'business' : record.key)
  const code = record.recommender ?? record.promoterCode ?? record.code
  const promoter = promoterWithCode(world, code)
  const inviter = promoter?.isInForce && people(world).get(promoter.userId)
  if (!kind || !inviter) return null
  const [title, picture, how = ''] = kind
  const invitee = record.clerkName ?? record.userName
  return {
    title: `${inviter.user.nickname}邀请您${title}`,
    text: `${invitee ? `受邀人：${invitee}，` : ''}邀请码：${code}${how}`,
    picture: `/objects/invitations/${picture}-thumb.jpg`,
  }
}
