/** The movements of a card, in the order in which the first card makes them. */
const MOVES = ['exit', 'reentry', 'third', 'second'] as const

export type Move = (typeof MOVES)[number]

export interface StripCard {
  /** Which of the five entries it shows. */
  entry: number
  zIndex: number
  move?: Move
}

const ENTRIES = 5

export const FIRST_CARDS: StripCard[] = [0, 1, 2, 3].map(entry => ({ entry, zIndex: 203 - entry }))

/** The four cards during step `counter`. The card that comes back shows another entry. */
export const stepCards = (cards: StripCard[], counter: number): StripCard[] =>
  cards.map(({ entry }, place) => {
    const move = MOVES[(counter + 4 - place) % 4]
    const changes = move === 'reentry' && counter > 0
    return {
      move,
      entry: changes ? (entry + ENTRIES - 1) % ENTRIES : entry,
      zIndex: 200 + ((counter + 3 - place) % 4),
    }
  })
