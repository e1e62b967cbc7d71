import { dataOf } from '../../core/answer'
import type { InOf } from '../../core/call'
import { branchCalls } from '../../core/calls/branches'
import { cardEditCalls, cardHolderCalls, cardPageCalls } from '../../core/calls/cardHolder'
import { cardCalls } from '../../core/calls/cards'
import { goodsCalls } from '../../core/calls/goods'
import { merchantCalls } from '../../core/calls/merchants'
import { newsCalls, newsTypeCalls } from '../../core/calls/news'
import { type MessageTemplate, type TemplateType, templateCalls } from '../../core/calls/templates'
import { service } from '../../core/service'

/** The service members that the card screens call. They answer, and never reject. */
export const cardService = service({
  ...cardCalls,
  ...cardEditCalls,
  ...cardHolderCalls,
  ...cardPageCalls,
  merchantInfo: merchantCalls.merchantInfo,
  internalRewardEventPage: goodsCalls.internalRewardEventPage,
  eventType_eventTypeListget: goodsCalls.eventType_eventTypeListget,
})

const templates = service(templateCalls)
const { configValue, hidePost, newsTypes } = service({
  configValue: branchCalls.configValue,
  hidePost: newsCalls.bizUserMerchantNewClerkCancel,
  newsTypes: newsTypeCalls.bizUserMerchantNewPublishedTypeList,
})

export const MESSAGE_TITLE = '名片留言'

/** The texts that go with a shared card. */
export const messageTemplates = {
  list: (clerkId: string) => templates.templateList({ clerkId, type: 'message' }),
  add: (fields: { clerkId: string; content: string }) =>
    templates.clerk_template_add({ ...fields, title: MESSAGE_TITLE, type: 'message' }),
  edit: ({ id, url, title, content }: MessageTemplate) =>
    templates.clerk_template_add({ id, url, title, content }),
  get: templates.clerk_template_get,
  remove: templates.clerk_template_del,
}

type Sent<Name extends keyof typeof cardHolderCalls> = InOf<(typeof cardHolderCalls)[Name]>

/** Each function resolves with the payload, or rejects with the platform's message. */
export const cardApi = {
  getClerkInfo: ({ id }: { id: string }) => dataOf(cardService.clerk_info(id)),
  getMerchantInfo: ({ merchantCode }: { merchantCode: string }) =>
    dataOf(cardService.merchantInfo(merchantCode)),
  getMerchantClerkStatus: ({ merchantCode, userId }: { merchantCode: string; userId: string }) =>
    dataOf(cardService.clerk_apply_check_status(merchantCode, userId)),
  getMerchantName: (asked: { merchantCode: string; type?: string; code?: string }) =>
    dataOf(configValue({ type: 'clerkProductName', code: 'clerk.product.name', ...asked })),
  getNewMenusList: (asked: { merchantCode: string; hidden: 1 }) => dataOf(newsTypes(asked)),
  putTopInNews: (post: { id: string }) => dataOf(cardService.putTopInNews(post)),
  cancelShowNewInClerk: (post: { id: string; merchantCode?: string }) => dataOf(hidePost(post)),
  listInrewardPage: (query: InOf<typeof goodsCalls.internalRewardEventPage>) =>
    dataOf(cardService.internalRewardEventPage(query)),
  getCountByParentUser: (asked: { merchantCode: string; userId: string }) =>
    dataOf(cardService.countByParentUserIdAndCode(asked)),
  getClerkCheckFollowStatus: ({ clerkId }: { clerkId: string }) =>
    dataOf(cardService.clerk_check_follow(clerkId)),
  clerk_situation_add_clerk_promis: (card: Sent<'clerk_situation_add_clerk'>) =>
    dataOf(cardService.clerk_situation_add_clerk(card)),
  clerk_situation_delete_ids_promise: (cards: { clerkIds: string }) =>
    dataOf(cardService.clerk_situation_delete_ids(cards)),
  ListExchangeClerks: (page: { index: number }) => dataOf(cardService.ListExchangeClerks(page)),
  addSignContext: (template: { content: string; title: string; clerkId: string; type: TemplateType }) =>
    dataOf(templates.clerk_template_add(template)),
  getTemplateSignContextList: async (asked: { clerkId: string; type: TemplateType }) => ({
    list: await dataOf(templates.templateList(asked)),
  }),
}
