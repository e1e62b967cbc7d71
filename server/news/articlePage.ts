import type { Page } from '../core/page'
import { escapeHtml, noPage, webPage } from '../core/webPage'
import { articles } from '../learning/articles'

const PATH = '/newsPages/article'

export const articleLink = (id: number): string => `${PATH}?id=${id}`

/** What the platform's cards and the links of demo posts lead to. */
export const newsArticlePage: Page = {
  path: PATH,
  handle({ url, response }) {
    const found = articles.find(({ id }) => String(id) === url.searchParams.get('id'))
    if (!found) return noPage(response, '该文章不存在或已删除')
    const paragraphs = found.paragraphs.map(one => `<p>${escapeHtml(one)}</p>`).join('')
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(
      webPage(
        found.title,
        `<main><h1>${escapeHtml(found.title)}</h1>${paragraphs}<img src="${found.picture}" alt=""></main>`,
      ),
    )
  },
}
