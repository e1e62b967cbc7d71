import { signStatus } from '../../app/core/types/agreement'
import { format } from '../../app/core/utils/dates'
import { sendCaptcha, takeCaptcha } from '../account/captchas'
import type { Page } from '../core/page'
import { Refusal } from '../core/refusal'
import { escapeHtml, noPage, webPage } from '../core/webPage'
import type { World } from '../core/world'
import { type Agreement, agreements, hasDocument, PAGE } from './agreements'
import { documentPicture, TERMS } from './document'

const TEXT = TERMS.map(([title, text]) => `<h2>${title}</h2><p>${text}</p>`).join('')

const FORM = `<form method="post"><button class="plain" name="action" value="send">获取验证码</button></form>
<form method="post" style="margin-top:12px"><input name="captcha" inputmode="numeric" placeholder="请输入验证码" style="height:44px;padding:0 20px;border:0;border-radius:24px;font-size:16px">
<button class="main" name="action" value="sign">确认签署</button></form>`

/** Carries out what the signer has pressed, and answers what to tell him. */
const act = (world: World, agreement: Agreement, form: URLSearchParams): string => {
  const phone = agreement.identity?.mobile ?? agreement.identity?.phone
  try {
    if (form.get('action') === 'send') {
      sendCaptcha(world, 'sign', phone)
      return '验证码已发送'
    }
    takeCaptcha(world, 'sign', phone, form.get('captcha') ?? '')
    Object.assign(agreement, {
      signStatus: signStatus.signed,
      signedTime: world.now(),
      flowId: `flow-${agreement.fileId}`,
    })
    return ''
  } catch (error) {
    if (error instanceof Refusal) return error.message
    throw error
  }
}

/** Stands in for the signing service: an agreement's text, its `/sign` page and its signed `/document` (also as `.png`). */
export const esignPage: Page = {
  path: PAGE,
  async handle({ url, body, request, response, world }) {
    const [secret, view] = url.pathname.slice(PAGE.length).split('/')
    const agreement = agreements(world).find(one => one.secret === secret)
    if (!agreement) return noPage(response, '该协议不存在或已失效')
    if (view === 'document.png') {
      const png = hasDocument(world, agreement) ? await documentPicture(agreement) : null
      return void response
        .writeHead(png ? 200 : 404, { 'content-type': 'image/png', 'cache-control': 'no-store' })
        .end(png)
    }
    const canSign = () => view === 'sign' && agreement.signStatus === signStatus.passed
    const notice =
      request.method === 'POST' && canSign()
        ? act(world, agreement, new URLSearchParams(body.toString()))
        : ''
    let end = ''
    if (canSign()) end = `<p style="color:#f5222d">${escapeHtml(notice)}</p>${FORM}`
    else if (view === 'sign' && agreement.signedTime)
      end = '<p class="sum">签署成功</p><small>请返回查看协议。</small>'
    else if (view === 'document' && hasDocument(world, agreement))
      end = `<h2>电子签章</h2><p>甲方：汀岚云集</p><p>乙方：${escapeHtml(agreement.identity?.name ?? '')}</p><small>签署于 ${format(agreement.signedTime!)}</small>`
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    response.end(
      webPage(agreement.fileName, `<main><h1>${escapeHtml(agreement.fileName)}</h1>${TEXT}${end}</main>`),
    )
  },
}
