/*
 * Keeps the picture groups of the enterprises in one list for a world. A wall, the group of type
 * `bg`, is made from an enterprise's `bgUrls` when its groups are asked for and it has none yet.
 * So reading through `pictureGroupsOf` can add to the list, and `renewWall` relies on this.
 */
import { GROUP_SIZES, type PictureGroup } from '../../app/core/calls/pictureGroups'
import { isVideo } from '../../app/core/utils/mediaAddress'
import { piece, type World } from '../core/world'
import { enterprises, findEnterprise, type StoredEnterprise } from '../enterprises/enterprises'
import { goodsPhoto } from '../pictures/address'

export interface StoredGroup extends Required<PictureGroup> {
  merchantCode: string
}

const SHOP = 'M1001'

enterprises.alsoSeed(all => {
  for (const shop of all.values()) shop.bgUrls = [...shop.albumBg]
  const shop = all.get(SHOP)!
  shop.bgUrl = shop.albumBg[0]
})

/**
 * The place in the list becomes the variant: `scroll` gets `/pictures/goods/scroll/0.png`,
 * `page-with-curl` gets variant 1.
 */
const pictures = (...icons: string[]) => icons.map((icon, variant) => goodsPhoto([icon], variant))

export const allPictureGroups = piece((): StoredGroup[] => [
  { id: '1', merchantCode: SHOP, type: 'license', fileUrls: pictures('scroll', 'page-with-curl') },
  { id: '2', merchantCode: SHOP, type: 'award', fileUrls: pictures('trophy', 'sports-medal', 'crown') },
])

export const addPictureGroup = (world: World, group: Omit<StoredGroup, 'id'>): void => {
  const all = allPictureGroups(world)
  all.push({ ...group, id: String(all.length + 1) })
}

/** An enterprise's groups, oldest first. Its wall begins with the pictures that visitors see. */
export const pictureGroupsOf = (world: World, code?: string): StoredGroup[] => {
  const { code: merchantCode, bgUrls } = findEnterprise(world, code)
  // Filters afresh at each call, so that the answer includes a wall added just before it.
  const own = () => allPictureGroups(world).filter(group => group.merchantCode === merchantCode)
  if (bgUrls.length && !own().some(({ type }) => type === 'bg'))
    addPictureGroup(world, { merchantCode, type: 'bg', fileUrls: bgUrls })
  return own()
}

/** Hangs the enterprise's newly audited pictures on its wall, in place of the former ones. Its videos stay. */
export const renewWall = (world: World, enterprise: StoredEnterprise): void => {
  // Must come before the groups are read: an enterprise without a wall then gets one made of the
  // new pictures.
  enterprise.bgUrls = enterprise.albumBg
  for (const group of pictureGroupsOf(world, enterprise.code)) {
    if (group.type !== 'bg') continue
    const videos = group.fileUrls.filter(isVideo)
    // Pictures go first, so the limit cuts from the end, where the videos are.
    group.fileUrls = [...enterprise.albumBg, ...videos].slice(0, GROUP_SIZES.bg)
  }
}
