import { givesNothing, params, post, REMOTE_URL } from '../call'

/** A change of the user's profile. Missing fields stay as they are. */
export interface ProfileChange {
  headimg?: string | null
  name?: string | null
  nickname?: string | null
  sex?: string | null
  phone?: string | null
  /** YYYY-MM-DD. */
  birthday?: string | null
}

export const profileCalls = {
  profileEdit: post(`${REMOTE_URL}/personal/info/edit`, params<ProfileChange>, givesNothing),
  personalIntro: post(`${REMOTE_URL}/personal/info/intro`, (intro: string) => ({ intro }), givesNothing),
}
