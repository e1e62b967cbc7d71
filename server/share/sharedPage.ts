import { APP_NAME } from '../../app/core/appConstants'
import { ON_SHELF } from '../../app/core/types/source'
import { format } from '../../app/core/utils/dates'
import { goodsCover } from '../../app/core/utils/goodsMedia'
import { isImage } from '../../app/core/utils/mediaAddress'
import { fen2yuan } from '../../app/core/utils/money'
import { isDepositKind } from '../../app/core/utils/productLabels'
import { roomCover, roomTitle } from '../../app/liveplay/rules/roomTitles'
import { livingCard, showCard } from '../cards/cards'
import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import type { World } from '../core/world'
import {
  enterprises,
  findEnterprise,
  isLiving,
  type StoredEnterprise,
  shortNameOf,
} from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { isOnSale } from '../goods/query'
import { current, findSource, goodsStore } from '../goods/store'
import { questions } from '../help/questions'
import { articles } from '../learning/articles'
import { learningPage } from '../learning/page'
import { nextPrecast } from '../live/precasts'
import { BANNED, findRoom, liveRooms, ON_AIR, type StoredRoom } from '../live/rooms'
import { isPublic, news } from '../news/store'
import { invitationIn } from '../promoters/invitations'
import { drawCode } from './codePictures'
import { recordOf } from './records'

type Params = Record<string, string | undefined>

interface Shown {
  title: string
  text: string
  picture?: string
  /** The address of the whole text. */
  whole?: string
  /** The app would not show it either. */
  isGone?: boolean
}

const NOT_ON_SALE = { text: '已失效', isGone: true }

const showEnterprise = (merchant: StoredEnterprise): Shown => {
  const shown = { title: shortNameOf(merchant), picture: merchant.bgUrls[0] }
  if (!isLiving(merchant)) return { ...shown, text: '该企业已停止服务', isGone: true }
  if (merchant.hidden) return { ...shown, text: '企业已下架', isGone: true }
  return { ...shown, text: merchant.intro }
}

const showLiveRoom = (world: World, room: StoredRoom): Shown => {
  const merchant = findEnterprise(world, room.merchantCode)
  const host = showEnterprise(merchant)
  if (host.isGone) return host
  const shown = { title: roomTitle(room, merchant), picture: roomCover(room, merchant) }
  if (room.status === BANNED) return { ...shown, text: '该直播间因违反规定已被禁播', isGone: true }
  return { ...shown, text: `${host.title}${room.status === ON_AIR ? '正在直播' : '的直播间'}` }
}

/** What the parameters of a share name, the most particular thing first. */
const find = (world: World, params: Params): Shown | null => {
  const invitation = invitationIn(world, params)
  if (invitation) return invitation
  const goods = goodsStore(world).events.get(params.eventCode ?? params.code ?? '')
  if (goods && !goods.draft) {
    const shown = { title: goods.title, picture: goodsCover(goods.fileJson) }
    if (!isOnSale(world, goods)) return { ...shown, ...NOT_ON_SALE }
    const isDeposit = isDepositKind(findSource(world, goods.productCode).typeCode)
    const price = `¥${fen2yuan(Math.min(...goods.onshelfSkus.map(sku => sku.price)))}`
    return { ...shown, text: isDeposit ? `定金 ${price}` : price }
  }
  const source = goodsStore(world).sources.get(params.productCode ?? '')
  if (source && !source.draft) {
    const shown = { title: source.name, picture: goodsCover(source.fileJson) }
    const isOffered =
      current(world, source).status === ON_SHELF && isListed(findEnterprise(world, source.storeCode))
    return isOffered ? { ...shown, text: source.description ?? '' } : { ...shown, ...NOT_ON_SALE }
  }
  const card = livingCard(world, params.cardId ?? params.workerId ?? '')
  if (card) {
    const { name, position, headimg, merchantName } = showCard(world, card)
    return { title: `${name} · ${position}`, text: merchantName, picture: headimg }
  }
  if (params.cardId) return { title: '名片已删除', text: '', isGone: true }
  if (params.newsId) {
    const post = news(world).find(one => one.id === params.newsId && isPublic(world, one))
    if (!post) return { title: '动态不存在或已删除', text: '', isGone: true }
    return { title: post.description, text: '', picture: post.fileUrls.find(isImage) }
  }
  const article = articles.find(({ id }) => String(id) === params.pageId)
  if (article) {
    const { id, title, paragraphs, picture } = article
    return { title, text: paragraphs[0], picture, whole: `${learningPage.path}learningClassify?pageId=${id}` }
  }
  const room = liveRooms(world).get(params.roomId ?? '')
  if (room) return showLiveRoom(world, room)
  const merchant = enterprises(world).get(params.merchantCode ?? '')
  return merchant ? showEnterprise(merchant) : null
}

const NOTICE = '/share/liveNotice'
const LIVE_ROOM = '/share/liveRoom'

/** The client's scanner opens the links to these pages. */
const SCANNED = [
  '/share/index',
  '/share/cardsIndex',
  '/share/commodityShare',
  '/share/supplyDetails',
  '/share/news',
  LIVE_ROOM,
  '/share/promoter',
]

const scanHint = (address: string) =>
  `<div class="code">${drawCode(address)}</div><small>用${APP_NAME} App 扫一扫打开<br>在本机查看时，先截屏，再从扫一扫的“相册”中选取</small>`

const findAnswer = ({ pageId }: Params): Shown | null => {
  const question = questions.find(({ id }) => id === pageId)
  if (!question) return null
  const paragraphs = question.sources.filter(({ type }) => type === 'text')
  const media = question.sources.find(({ type }) => type !== 'text')
  return {
    title: question.title,
    text: paragraphs.map(one => one.source).join(''),
    picture: media?.cover ?? media?.source,
  }
}

/** The next broadcast that the room announces; the room itself when there is none. */
const findNotice = (world: World, params: Params): Shown | null => {
  const shown = find(world, params)
  const next = nextPrecast(world, params.roomId ?? '')
  if (!next || shown?.isGone) return shown
  const merchant = findEnterprise(world, findRoom(world, next.chatroomId).merchantCode)
  const time = format(next.beginTime * 1000, 'YYYY-MM-DD HH:mm')
  return { title: next.title, text: `${shortNameOf(merchant)} ${time} 开播`, picture: next.bgUrl }
}

const findFor = (page: string, world: World, params: Params): Shown | null => {
  if (page === '/share/answer') return findAnswer(params)
  return page === NOTICE ? findNotice(world, params) : find(world, params)
}

const STYLE = `
main{max-width:420px;text-align:center}
.shown{overflow:hidden;border-radius:12px;background:#fff;box-shadow:0 1px 4px #1f2a370a;text-align:left}
.shown img{display:block;width:100%;aspect-ratio:5/4;object-fit:cover;border-radius:0}
.shown div{padding:14px 16px}
.shown h1{margin:0;font-size:17px}
.shown p{margin:4px 0 0;color:#808080}
.code svg{width:150px;margin:28px 0 4px;border-radius:8px}
`

/** Shows to everybody what users of the client share: `/share/commodityShare?batchId=…`. */
export const sharedPage: Page = {
  path: '/share/',
  handle({ url, request, response, world }) {
    const query = Object.fromEntries(url.searchParams)
    const params = recordOf(world, query.batchId) ?? query
    const { title, text, picture, whole, isGone }: Shown = findFor(url.pathname, world, params) ?? {
      title: `来自${APP_NAME}的分享`,
      text: '打开 App 查看',
    }
    // The scanner knows no announcements, but their rooms.
    const scannedPage = url.pathname === NOTICE ? LIVE_ROOM : url.pathname
    const isScanned = SCANNED.includes(scannedPage) && !isGone
    const body = `<style>${STYLE}</style><main><div class="shown">${picture ? `<img src="${escapeHtml(picture)}" alt="">` : ''}
<div><h1>${escapeHtml(title)}</h1>${text && `<p>${escapeHtml(text)}</p>`}${whole ? `<p><a href="${whole}">阅读全文</a></p>` : ''}</div></div>
${isScanned ? scanHint(`http://${request.headers.host}${scannedPage}${url.search}`) : ''}</main>`
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    response.end(webPage(title, body))
  },
}
