import { DAY } from '../../app/core/utils/dates'
import { between } from '../core/random'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import type { StoredGoods } from '../goods/store'
import type { StoredNews } from '../news/store'
import { platformTypes } from '../news/types'
import { contentFrom, emptyPost } from '../news/writing'
import { goodsPhoto } from '../pictures/address'

/** The columns of a demo goods row that most added goods share. */
export const BARE_ROW = { play: 'original', stock: '50', specs: '', freight: '', category: '', state: '' }

/** The SKUs of goods that are no special offer. */
export const withoutReference = ({ playSkus }: StoredGoods) =>
  playSkus.map(({ referencePrice, ...sku }) => sku)

/** Posts of an enterprise that are old enough to stand at the end of the common feed. */
export const olderPosts = (
  world: World,
  shop: string,
  firstId: number,
  texts: string[],
  icons: string[],
): StoredNews[] =>
  texts.map((description, place) => {
    const { type, typeName } = platformTypes[place % 2]
    const time = world.now() - (120 + place * 3) * DAY
    const blocks = [
      { type: 'text', value: description },
      { type: 'image', value: goodsPhoto(icons, place % 4) },
    ]
    return {
      ...emptyPost(world, findEnterprise(world, shop), String(firstId + place)),
      ...contentFrom(JSON.stringify(blocks)),
      description,
      type,
      typeName,
      createdTime: time,
      modifiedTime: time,
      likes: between(2, 90, description),
    }
  })
