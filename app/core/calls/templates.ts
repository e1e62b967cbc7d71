import { CLOUD_URL, get, gives, givesList, givesNothing, givesOrNull, params, post } from '../call'

/** A prepared text: a quick reply of a user, or a message template of one of his cards. */
export interface MessageTemplate {
  /** 0 is the default template, which a list makes up itself. */
  id: number
  content: string
  title?: string
  url?: string
  /** The chosen one of a list. */
  isChange?: boolean
}

/** A card's signatures are public or private; the texts that go with a shared card are messages. */
export type TemplateType = 'public' | 'private' | 'message'

const ROOT = `${CLOUD_URL}/message/template`

/** Without a `clerkId` the rows mean the user's quick replies. */
export const templateCalls = {
  templateList: get(
    `${ROOT}/list`,
    params<{ clerkId?: string; type?: TemplateType }>,
    givesList<MessageTemplate>,
  ),
  /** Changes the template with this `id`, or adds one without it. Answers the id. */
  clerk_template_add: post(
    `${ROOT}/save`,
    params<{
      content: string
      clerkId?: string
      id?: number
      title?: string
      url?: string
      type?: TemplateType
    }>,
    givesOrNull<number>,
  ),
  clerk_template_get: get(`${ROOT}/get`, (id: number) => ({ id }), gives<MessageTemplate>),
  clerk_template_del: post(`${ROOT}/delete`, (id: number) => ({ id }), givesNothing),
  /** The template that a card uses; null for the default one. */
  getLastSignContext: get(
    `${ROOT}/getNew`,
    (clerkId: string) => ({ clerkId }),
    givesOrNull<{ content: string; selfTableId: number }>,
  ),
  updateModifiedTimeSignContextSort: post(
    `${ROOT}/edit/status`,
    params<{ id: number; clerkId: string }>,
    givesNothing,
  ),
  pageClerkListByClerkId: get(
    `${CLOUD_URL}/biz/allClerkId`,
    (userId: string) => ({ userId }),
    givesList<string>,
  ),
}
