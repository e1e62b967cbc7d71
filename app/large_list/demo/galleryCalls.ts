import { get, givesPage } from '../../core/call'

export interface DemoGoods {
  id: number
  name: string
  /** Fen. */
  price: number
  sold: number
  picture: string
}

/** Feeds the lists of the kit's gallery. */
export const galleryCalls = {
  galleryGoods: get(
    '/gallery/goods',
    (kind: string, index: number) => ({ kind, index }),
    givesPage<DemoGoods>,
  ),
}
