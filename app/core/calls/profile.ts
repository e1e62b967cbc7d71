import { givesNothing, params, post } from '../call'

/** What a user changes of himself. Missing fields stay as they are. */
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
  profileEdit: post('/remote/personal/info/edit', params<ProfileChange>, givesNothing),
  personalIntro: post('/remote/personal/info/intro', (intro: string) => ({ intro }), givesNothing),
}
