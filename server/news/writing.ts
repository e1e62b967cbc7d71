import type { PostBody } from '../../app/core/calls/news'
import type { Enterprise } from '../../app/core/types/enterprise'
import { blocksOf, mediaOf, postText } from '../../app/core/utils/newsBlocks'
import type { Received } from '../core/answers'
import { listIn, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { holdersOf } from '../enterprises/delegations'
import { branchesOf, findEnterprise } from '../enterprises/enterprises'
import { findGoods } from '../goods/store'
import { tell } from '../push/tell'
import { tellFollowers, unseenPosts } from './followers'
import { isPublic, news, nextNewsId, type StoredNews } from './store'
import { platformTypes, typesOf } from './types'

const MOST_GOODS = 6
const LONGEST_TEXT = 2000
/** The audit refuses texts with this word. */
const FORBIDDEN = '违规'
export const REFUSAL_REASON = '动态内容含有违规信息，请修改后重新发布'
const MAIN_STORE_REVIEW = 10_000

/** Favourites and the share page read `fileUrls`, so it follows the blocks. */
export const contentFrom = (json: string): Pick<StoredNews, 'json' | 'fileUrls'> => ({
  json,
  fileUrls: mediaOf({ json }).flatMap(({ kind, value, cover }) => (kind === 'link' ? (cover ?? []) : value)),
})

export const emptyPost = (world: World, merchant?: Enterprise, id = nextNewsId(world)): StoredNews => ({
  id,
  merchantCode: merchant?.code ?? '',
  userId: merchant?.userId ?? '',
  userCode: merchant ? `U${merchant.userId}` : '',
  action: '',
  params: '',
  json: '',
  fileUrls: [],
  description: '',
  type: platformTypes[0].type,
  typeName: platformTypes[0].typeName,
  status: 1,
  clerk: 0,
  level: 0,
  syncBranchCodes: [],
  platform: 0,
  eventCodes: [],
  likedBy: [],
  likes: 0,
  shares: 0,
  createdTime: world.now(),
  modifiedTime: world.now(),
})

export const removePosts = (world: World, picks: (post: StoredNews) => boolean): void => {
  const all = news(world)
  all.splice(0, all.length, ...all.filter(post => !picks(post)))
}

/** Makes the copies in the branches agree with a main store's post. */
export const syncCopies = (world: World, post: StoredNews): void => {
  removePosts(world, one => one.syncId === post.id && !post.syncBranchCodes.includes(one.merchantCode))
  const all = news(world)
  const { json, fileUrls, description, status, reason, clerk, eventCodes, createdTime, modifiedTime } = post
  // A branch does not have the main store's own types.
  const { type, typeName } = platformTypes.find(one => one.type === post.type) ?? platformTypes[0]
  const shared = { json, fileUrls, description, status, reason, clerk, eventCodes, createdTime, modifiedTime }
  for (const code of post.syncBranchCodes) {
    let copy = all.find(one => one.syncId === post.id && one.merchantCode === code)
    if (!copy) {
      copy = { ...emptyPost(world, findEnterprise(world, code)), syncId: post.id }
      all.splice(all.indexOf(post) + 1, 0, copy)
    }
    Object.assign(copy, shared, { type, typeName })
  }
}

export const branchCodesOf = (world: World, mainStoreCode: string): string[] =>
  branchesOf(world, mainStoreCode).map(({ code }) => code)

/** The main store has not decided on the post of its branch. */
const WAITING = 2

/** The open lists of those who write for the enterprise show the verdict. */
const tellWriters = (world: World, { merchantCode }: StoredNews) => {
  const { userId } = findEnterprise(world, merchantCode)
  for (const id of [userId, ...holdersOf(world, merchantCode, 'news')])
    tell(world, id, 'merchantNewReLoad', null)
}

/** Cancels the running review of a post, by its id. */
const reviews = piece(() => new Map<string, () => void>())

export const reviewPost = (
  world: World,
  post: StoredNews,
  status: StoredNews['status'],
  reason = REFUSAL_REASON,
): void => {
  const unseen = unseenPosts(world)
  reviews(world).get(post.id)?.()
  if (post.status === WAITING && status !== WAITING) tellWriters(world, post)
  post.status = status
  post.reason = status === -1 ? reason : undefined
  syncCopies(world, post)
  if (isPublic(world, post) && unseen.delete(post.id)) tellFollowers(world, post)
}

const audit = (world: World, post: StoredNews) => {
  const texts = [
    post.description,
    ...blocksOf(post).flatMap(({ kind, value }) => (kind === 'text' ? value : [])),
  ]
  if (texts.some(one => one.includes(FORBIDDEN))) return reviewPost(world, post, -1)
  if (!findEnterprise(world, post.merchantCode).mainStoreCode) return reviewPost(world, post, 1)
  reviewPost(world, post, 2)
  reviews(world).set(
    post.id,
    world.after(MAIN_STORE_REVIEW, () => reviewPost(world, post, 1), 'news'),
  )
}

const goodsIn = (world: World, post: StoredNews, eventList?: string) => {
  const codes = [...new Set(listIn(eventList))]
  if (codes.length > MOST_GOODS) refuse(`最多选择${MOST_GOODS}个商品`)
  for (const code of codes) {
    const { storeCode, typeCode, draft } = findGoods(world, code)
    if (storeCode !== post.merchantCode) refuse('只能携带本店商品')
    if (post.eventCodes.includes(code)) continue
    if (typeCode === 'inreward') refuse('不能携带名片商城商品')
    if (draft) refuse('不能携带未发布的商品')
  }
  return codes
}

/** Replaces what a post says, lists it if it is new, and has it audited. A refusal changes nothing. */
export const writePost = (world: World, post: StoredNews, body: Received<PostBody>): StoredNews => {
  const { description = '' } = body
  const { type, typeName } =
    typesOf(world, post.merchantCode).find(one => one.type === body.type) ?? refuse('请选择展示类型')
  const content = contentFrom(JSON.stringify(recordsIn(body.json)))
  if (!content.fileUrls.length && !postText(content)) refuse('动态内容不能为空！')
  if (description.length > LONGEST_TEXT) refuse(`动态内容不能超过${LONGEST_TEXT}个字`)
  Object.assign(post, content, {
    type,
    typeName,
    description,
    eventCodes: goodsIn(world, post, body.eventList),
    clerk: body.clerk === '1' ? 1 : 0,
    syncBranchCodes: body.syncToBranch === 'true' ? branchCodesOf(world, post.merchantCode) : [],
    modifiedTime: world.now(),
  })
  if (!news(world).includes(post)) {
    unseenPosts(world).add(post.id)
    news(world).unshift(post)
  }
  audit(world, post)
  return post
}
