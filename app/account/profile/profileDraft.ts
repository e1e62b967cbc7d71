import type { ProfileChange } from '../../core/calls/profile'
import type { User } from '../../core/types/user'
import { dayText } from '../../core/utils/dates'

/** The user's own data as the profile shows and changes them. */
export interface ProfileDraft extends ProfileChange {
  /** YYYY-MM-DD. Empty while unknown, and then not sent. */
  birthday: string
  intro: string
}

export const profileDraft = (user: User | null): ProfileDraft => ({
  headimg: user?.headimg,
  name: user?.name,
  nickname: user?.nickname,
  sex: user?.sex,
  phone: user?.phone,
  birthday: dayText(user?.birthday),
  intro: user?.intro ?? '',
})

/** The request that saves the profile. It holds all known fields, changed or not. */
export const profileChange = ({ intro, birthday, ...fields }: ProfileDraft): ProfileChange => ({
  ...fields,
  birthday: birthday || null,
})
