import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { type Article, articles } from './articles'

/** What the page tells the client about the item that it shows. */
const recordOf = (world: World, { id, title, merchantCode, reading, picture }: Article, origin: string) => {
  const { userId, bgUrls } = enterprises(world).get(merchantCode)!
  const toMerchantIndex = JSON.stringify({ merchantCode, userId, cover: origin + bgUrls[0] })
  return { id, title, icon: origin + picture, media: 'editor', reading, isWeb: 0, toMerchantIndex }
}

/** A script can hold no "<" of a text. */
const inScript = (value: unknown) => JSON.stringify(JSON.stringify(value)).replace(/</g, '\\u003c')

const body = (world: World, article: Article, origin: string, query: string) => {
  const { title, reading, picture, paragraphs, next } = article
  const links = next.map(id => {
    const { title: name } = articles.find(one => one.id === id)!
    return `<p><a href="?${escapeHtml(query.replace(/pageId=\d+/, `pageId=${id}`))}">${escapeHtml(name)}</a></p>`
  })
  return `<main><h1>${escapeHtml(title)}</h1><p><small>阅读 ${reading}</small></p>
<p><img src="${picture}" alt=""></p>${paragraphs.map(text => `<p>${escapeHtml(text)}</p>`).join('')}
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
    if (!article) return void response.writeHead(404).end()
    const origin = `http://${request.headers.host}`
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage(article.title, body(world, article, origin, url.search.slice(1))))
  },
}
