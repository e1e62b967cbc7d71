import { roleIn, STRANGER } from '../cards/staff'
import type { Page } from '../core/page'
import { Refusal } from '../core/refusal'
import { escapeHtml, webPage } from '../core/webPage'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { inviterWithCode, people } from '../people/people'
import { recordOf } from '../share/records'
import { applyAsPartner } from './applyEndpoints'

const applicantForm = (world: World, merchantCode: string) => {
  const options = [...people(world).values()]
    .filter(({ id, isRemoved }) => !isRemoved && roleIn(world, merchantCode, id) === STRANGER)
    .map(({ id, user }) => `<option value="${id}">${escapeHtml(user.nickname)}</option>`)
  return `<form method="post"><label for="userId">申请人</label>
<select id="userId" name="userId" style="height:44px;font-size:16px">${options.join('')}</select>
<button class="main">提交申请</button></form>`
}

const contentOf = (world: World, query: Record<string, string>, userId: string | null) => {
  // Cards in WeChat name their values one way, the codes on posters another.
  const {
    role,
    id,
    user,
    merchantCode = id,
    higherLevelCode = user,
  } = recordOf(world, query.batchId) ?? query
  const merchant = enterprises(world).get(merchantCode ?? '')
  if (!merchant) return '<h1>邀请已失效</h1>'
  const inviter = inviterWithCode(world, higherLevelCode)
  const position = role === '1' ? '事业合伙人' : '共享合伙人'
  const invitation = `<img src="${escapeHtml(merchant.bgUrls[0] ?? '')}" alt=""><h1>${escapeHtml(merchant.name)}</h1>
<p>${inviter ? `${escapeHtml(inviter.user.nickname)} 邀请您成为` : '诚邀您成为'}${position}</p>`
  if (!userId) return invitation + applicantForm(world, merchant.code)
  try {
    applyAsPartner(world, {
      userId,
      merchantCode: merchant.code,
      role,
      inviterId: inviter?.id,
      written: { position },
    })
    return `${invitation}<h2>申请已提交，请等待企业审核</h2>`
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    return `${invitation}<h2>${escapeHtml(error.message)}</h2>${applicantForm(world, merchant.code)}`
  }
}

/** Stands in for the mini program's application page. It acts for anybody, so it is private. */
export const clerkApplyPage: Page = {
  path: '/share/clerkApply',
  isPrivate: true,
  handle({ url, body, response, world }) {
    const userId = new URLSearchParams(body.toString()).get('userId')
    const content = contentOf(world, Object.fromEntries(url.searchParams), userId)
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    response.end(webPage('申请合伙人', `<main>${content}</main>`))
  },
}
