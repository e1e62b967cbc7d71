/*
 * Changes the profile and the introduction of the signed-in user, and checks nicknames, for
 * registration too.
 */
import { profileCalls } from '../../app/core/calls/profile'
import { dayDate } from '../../app/core/utils/dates'
import { answers } from '../core/answers'
import { chosenName } from '../core/names'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'

const LONGEST_INTRO = 50
const LONGEST_NICKNAME = 20

/**
 * Spaces at the ends do not count towards the length, but chosenName receives the nickname as it
 * was typed. A newcomer has no user id yet.
 */
export const nicknameIn = (world: World, nickname: string, userId?: string): string => {
  if (!nickname.trim()) refuse('昵称不能为空')
  if (nickname.trim().length > LONGEST_NICKNAME) refuse(`昵称长度不能大于${LONGEST_NICKNAME}字`)
  return chosenName(world, userId, nickname)
}

export const profileEndpoints = answers(profileCalls, {
  /** The phone number changes only with a captcha. */
  profileEdit({ headimg, name, sex, birthday, ...sent }, { world, user }) {
    // The form sends it each time, and one that came from elsewhere may be longer.
    const isNew = sent.nickname !== undefined && sent.nickname !== user.user.nickname
    const nickname = isNew ? nicknameIn(world, sent.nickname!, user.id) : undefined
    // Written as a negation so that an invalid date is refused as well: comparing NaN gives false.
    if (birthday !== undefined && !(dayDate(birthday).getTime() < Date.now())) refuse('生日不能晚于今天')
    // Fields that were not sent are dropped, because assigning undefined would erase what is
    // stored. An empty string passes and does overwrite.
    const given = Object.entries({ headimg, name, nickname, sex, birthday })
    Object.assign(user.user, Object.fromEntries(given.filter(([, value]) => value !== undefined)))
    return null
  },

  personalIntro({ intro = '' }, { user }) {
    if (intro.length > LONGEST_INTRO) refuse('简介不能超过50个字')
    user.user.intro = intro
    return null
  },
})
