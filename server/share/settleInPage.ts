import { APP_NAME } from '../../app/core/appConstants'
import type { Page } from '../core/page'
import { webPage } from '../core/webPage'

/** Invites enterprises to the platform. */
export const settleInPage: Page = {
  path: '/brightloom/settleIn',
  handle({ response }) {
    const body = `<main><h1>把生意搬进${APP_NAME}</h1>
<p>一张智能名片，一间手机上的店，一群帮你推广的合伙人。</p>
<h2>入驻三步</h2><p>下载${APP_NAME} App，登录后选择入驻类型；</p><p>填写企业资料，完成支付；</p><p>审核通过，开店营业。</p></main>`
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage('企业入驻', body))
  },
}
