/** A yes or no, as the services write it. */
export type Flag = 0 | 1

/** Epoch milliseconds. */
export type Time = number

/** Epoch seconds: a plain number, of a type that refuses milliseconds. `epochSeconds` makes it. */
export type EpochSeconds = number & { readonly unit: 'seconds' }

/** A node of the tag trees: industries, goods, learning. */
export interface Tag {
  /** Every tag of the platform has one; entries that the client adds, such as "more", have none. */
  id?: string
  code: string
  name: string
  icon?: string
  icons?: { type: string; url: string }[]
  subs?: Tag[]
}
