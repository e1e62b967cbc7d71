import { APP_NAME } from '../../app/core/appConstants'
import { goodsCover } from '../../app/core/utils/goodsMedia'
import { isImage } from '../../app/core/utils/mediaAddress'
import { fen2yuan } from '../../app/core/utils/money'
import { livingCard, showCard } from '../cards/cards'
import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { goodsStore } from '../goods/store'
import { questions } from '../help/questions'
import { articles } from '../learning/articles'
import { isPublic, news } from '../news/store'
import { invitationIn } from '../promoters/invitations'
import { drawCode } from './codePictures'
import { recordOf } from './records'

type Params = Record<string, string | undefined>

interface Shown {
  title: string
  text: string
  picture?: string
}

/** What the parameters of a share name, the most particular thing first. */
const find = (world: World, params: Params): Shown | null => {
  const invitation = invitationIn(world, params)
  if (invitation) return invitation
  const goods = goodsStore(world).events.get(params.eventCode ?? params.code ?? '')
  if (goods && !goods.draft) {
    const price = Math.min(...goods.onshelfSkus.map(sku => sku.price))
    return { title: goods.title, text: `¥${fen2yuan(price)}`, picture: goodsCover(goods.fileJson) }
  }
  const source = goodsStore(world).sources.get(params.productCode ?? '')
  if (source && !source.draft)
    return { title: source.name, text: source.description ?? '', picture: goodsCover(source.fileJson) }
  const card = livingCard(world, params.cardId ?? params.workerId ?? '')
  if (card) {
    const { name, position, headimg, merchantName } = showCard(world, card)
    return { title: `${name} · ${position}`, text: merchantName, picture: headimg }
  }
  const post = news(world).find(one => one.id === params.newsId && isPublic(world, one))
  if (post) return { title: post.description, text: '', picture: post.fileUrls.find(isImage) }
  const article = articles.find(({ id }) => String(id) === params.pageId)
  if (article) return { title: article.title, text: article.paragraphs[0], picture: article.picture }
  const merchant = enterprises(world).get(params.merchantCode ?? '')
  return merchant ? { title: merchant.shortName, text: merchant.intro, picture: merchant.bgUrls[0] } : null
}

/** The client's scanner opens the links to these pages. */
const SCANNED = [
  '/share/index',
  '/share/cardsIndex',
  '/share/commodityShare',
  '/share/supplyDetails',
  '/share/promoter',
]

const scanHint = (address: string) =>
  `<div class="code">${drawCode(address)}</div><small>用${APP_NAME} App 扫一扫打开</small>`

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
    const shown = url.pathname === '/share/answer' ? findAnswer(params) : find(world, params)
    const { title, text, picture } = shown ?? {
      title: `来自${APP_NAME}的分享`,
      text: '打开 App 查看',
    }
    const body = `<style>${STYLE}</style><main><div class="shown">${picture ? `<img src="${escapeHtml(picture)}" alt="">` : ''}
<div><h1>${escapeHtml(title)}</h1>${text && `<p>${escapeHtml(text)}</p>`}</div></div>
${SCANNED.includes(url.pathname) ? scanHint(`http://${request.headers.host}${request.url}`) : ''}</main>`
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    response.end(webPage(title, body))
  },
}
