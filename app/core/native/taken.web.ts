import type { Taken } from './types'

export const taken: Taken = {
  fitsFilm: () => true,
  keep: async () => undefined,
  rescue: async () => false,
  tidy: () => undefined,
}
