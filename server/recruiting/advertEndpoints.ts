import type { Enterprise } from '../../app/core/types/enterprise'
import { advertPictures } from '../../app/team/recruit/advertPictures'
import { advertCalls, LONGEST_ADVERT, type StaffingAd } from '../../app/team/recruit/calls'
import { isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { says, sorted } from '../core/filters'
import { once } from '../core/once'
import type { Page } from '../core/page'
import { sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { escapeHtml, webPage } from '../core/webPage'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { showEnterprise } from '../enterprises/show'
import { codePicture } from '../share/codePictures'
import { orderCountOf } from '../team/figures'
import { salesAt } from '../team/salesAt'
import { advertById, adverts, nextAdvertId, type StoredAdvert } from './adverts'

export const isRecruiting = (merchant?: Enterprise): merchant is Enterprise =>
  merchant?.status === 1 && !merchant.hidden

const show = (
  { world, visitor }: Context,
  { merchantCode, ...advert }: StoredAdvert,
): Required<Pick<StaffingAd, 'orderSum'>> & StaffingAd => {
  const merchant = showEnterprise(world, findEnterprise(world, merchantCode), visitor)
  const orderSum = orderCountOf(salesAt(world, merchantCode))
  return { ...advert, merchant, merchantName: merchant.name, orderSum }
}

const contentOf = ({ description = '', json: jsonUrl = '' }) => {
  if (!description.trim() || description.length > LONGEST_ADVERT) refuse('招聘内容不正确')
  if (!advertPictures({ jsonUrl }).length) refuse('请上传招聘详情页')
  return { description, jsonUrl }
}

const ownAdvert = ({ world, user }: Context, id?: string) => {
  const advert = advertById(world, id) ?? refuse('招聘信息不存在', 'staffing.unknown')
  requireRight(world, user, advert.merchantCode, 'cards')
  return advert
}

export const advertEndpoints = answers(advertCalls, {
  biz_merchant_staffing_page_list(query, context) {
    const { filter, tagCode, orderByType = 'desc' } = query
    const found = [...adverts(context.world).values()].filter(({ merchantCode }) => {
      const merchant = enterprises(context.world).get(merchantCode)
      return (
        isRecruiting(merchant) &&
        says(filter, merchant.name, merchant.shortName) &&
        (!tagCode || isWithin(merchant.tagCode, tagCode))
      )
    })
    const shown = found.map(advert => show(context, advert))
    return sliceOf(
      sorted(shown, advert => advert.orderSum, orderByType),
      query,
    )
  },

  biz_merchant_staffing_getBy_merchantCode({ merchantCode = '' }, context) {
    requireRight(context.world, context.user, merchantCode, 'cards')
    const advert = adverts(context.world).get(merchantCode)
    return advert ? [show(context, advert)] : []
  },

  biz_merchant_staffing_add: once(
    world => adverts(world).values(),
    (fields, { world, user }) => {
      const { merchantCode = '' } = fields
      requireRight(world, user, merchantCode, 'cards')
      if (findEnterprise(world, merchantCode).status !== 1) refuse('企业当前不能发布招聘')
      if (adverts(world).has(merchantCode)) refuse('只能发布一条招聘信息！')
      const content = contentOf(fields)
      adverts(world).set(merchantCode, {
        ...content,
        id: nextAdvertId(world),
        merchantCode,
        createdTime: world.now(),
      })
      return null
    },
  ),

  biz_merchant_staffing_edit(fields, context) {
    Object.assign(ownAdvert(context, fields.id), contentOf(fields))
    return null
  },

  biz_merchant_staffing_delete({ id }, context) {
    adverts(context.world).delete(ownAdvert(context, id).merchantCode)
    return null
  },

  wxmlQrcodeMapOther({ scene = '', width }, { origin, pages }) {
    const [user, id = ''] = scene.split('$')
    return origin + codePicture(`${pages}/share/recruit?${new URLSearchParams({ id, user })}`, Number(width))
  },
})

/** What the code on an advert's poster opens. */
export const advertPage: Page = {
  path: '/share/recruit',
  handle({ url, response, world }) {
    const advert = advertById(world, url.searchParams.get('id') ?? '')
    const merchant = enterprises(world).get(advert?.merchantCode ?? '')
    const isShown = advert && isRecruiting(merchant)
    const body = isShown
      ? `<h1>${escapeHtml(merchant.name)}</h1><p>${escapeHtml(advert.description)}</p>
${advertPictures(advert)
  .map(picture => `<img src="${escapeHtml(picture)}" alt="">`)
  .join('')}
<p><a href="clerkApply?merchantCode=${escapeHtml(merchant.code)}&role=1">立即成为事业合伙人</a></p>`
      : '<h1>招聘信息已下线</h1>'
    response.writeHead(isShown ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage('招聘详情', `<main>${body}</main>`))
  },
}
