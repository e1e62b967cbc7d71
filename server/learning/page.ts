import type { Page } from '../core/page'
import { escapeHtml, noPage, webPage } from '../core/webPage'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { type Article, articles } from './articles'
import { countReading, readingOf } from './readings'

/** What the page tells the client about the item that it shows. */
const recordOf = (world: World, article: Article, origin: string) => {
  const { id, title, merchantCode, picture, media } = article
  const { userId, bgUrls } = enterprises(world).get(merchantCode)!
  const toMerchantIndex = JSON.stringify({ merchantCode, userId, cover: origin + bgUrls[0] })
  return {
    id,
    title,
    icon: origin + picture,
    media,
    reading: readingOf(world, article),
    isWeb: 0,
    toMerchantIndex,
  }
}

/** A script can hold no "<" of a text. */
const inScript = (value: unknown) => JSON.stringify(JSON.stringify(value)).replace(/</g, '\\u003c')

const body = (world: World, article: Article, origin: string, query: string) => {
  const { title, picture, paragraphs, next, media, url } = article
  const reading = readingOf(world, article)
  const player = url ? `<${media} src="${url}" controls style="width:100%"></${media}>` : ''
  const links = next.map(id => {
    const { title: name } = articles.find(one => one.id === id)!
    return `<p><a href="?${escapeHtml(query.replace(/pageId=\d+/, `pageId=${id}`))}">${escapeHtml(name)}</a></p>`
  })
  return `<main><h1>${escapeHtml(title)}</h1><p><small>阅读 ${reading}</small></p>
<p><img src="${picture}" alt=""></p>${player}${paragraphs.map(text => `<p>${escapeHtml(text)}</p>`).join('')}
<h2>接着读</h2>${links.join('')}</main>
<script>
var text = ${inScript(recordOf(world, article, origin))}
window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*')
</script>`
}

/** Articles of the learning garden: `learningClassify?pageId=1`. */
export const learningPage: Page = {
  path: '/testprojectonline/',
  handle({ url, request, response, world }) {
    const article = articles.find(({ id }) => String(id) === url.searchParams.get('pageId'))
    if (!article) return noPage(response, '该课程不存在或已下架')
    const origin = `http://${request.headers.host}`
    const html = webPage(article.title, body(world, article, origin, url.search.slice(1)))
    countReading(world, article)
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(html)
  },
}
