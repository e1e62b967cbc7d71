import { profileCalls } from '../../app/core/calls/profile'
import { dayDate } from '../../app/core/utils/dates'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'

const LONGEST_INTRO = 50

export const profileEndpoints = answers(profileCalls, {
  /** The phone number changes only with a captcha. */
  profileEdit({ headimg, name, nickname, sex, birthday }, { user }) {
    if (nickname !== undefined && !nickname.trim()) refuse('昵称不能为空')
    if (birthday !== undefined && !(dayDate(birthday).getTime() < Date.now())) refuse('生日不能晚于今天')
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
