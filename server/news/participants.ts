import { PARTICIPANTS_PER_PAGE, participantCalls } from '../../app/core/calls/news'
import type { Participation } from '../../app/core/types/news'
import { answers } from '../core/answers'
import { pageFromZero } from '../core/paging'
import { oneOf } from '../core/random'
import { words } from '../core/table'
import { piece } from '../core/world'
import { findGoods } from '../goods/store'
import { people } from '../people/people'
import { portrait } from '../pictures/address'
import { shares } from '../trade/shares'

/** Has 45 participants from before the demo world began. They have no accounts. */
export const POPULAR_OFFER = 'E10001'

const FIRST_NAMES = words('小满 阿青 一一 木子 南风 安安 大鱼 初夏 三三')
const HABITS = words('爱吃桃 在路上 的果篮 想放假 不熬夜')
const FACES = words('cat dog woman-light man-light girl-light')
const HOURS = 7 * 3_600_000

const earlierParticipants = piece((world): Participation[] =>
  HABITS.flatMap(habit => FIRST_NAMES.map(first => first + habit)).map((nickname, place) => ({
    id: `earlier-${place}`,
    user: { nickname, headimg: place % 7 === 3 ? '' : portrait(oneOf(FACES, nickname)) },
    createdTime: world.now() - (place + 1) * HOURS,
  })),
)

export const participantEndpoints = answers(participantCalls, {
  eventAttend_page({ eventCode, pageIndex }, { world }) {
    const { code } = findGoods(world, eventCode)
    const recent = shares(world)
      .filter(share => share.eventCode === code)
      .reverse()
      .map(({ userId, createdTime }): Participation => {
        const { nickname, headimg } = people(world).get(userId)?.user ?? {}
        return { id: `${code}-${userId}`, user: { nickname, headimg }, createdTime }
      })
    const all = code === POPULAR_OFFER ? [...recent, ...earlierParticipants(world)] : recent
    return pageFromZero(all, { pageIndex, limit: String(PARTICIPANTS_PER_PAGE) })
  },
})
