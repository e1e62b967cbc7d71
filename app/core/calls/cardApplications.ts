import { CLOUD_URL, get, gives, givesNothing, givesOrNull, post } from '../call'

/** Somebody's request for a business card of an enterprise. */
export interface CardApplication {
  id: string
  userId: string
  merchantCode: string
  name?: string
  position?: string
  company?: string
  phone?: string
  headimg?: string
  modifiedTime?: number
}

const ROOT = `${CLOUD_URL}/apply`

/** The applications that wait, newest first. `skip` counts rows. */
export const cardApplicationCalls = {
  clerk_apply_list: get(
    `${ROOT}/list`,
    (skip: number, limit: number) => ({ skip, limit }),
    givesOrNull<CardApplication[]>,
  ),
  /** `permissionCode` is the code of an enterprise whose cards the user manages. */
  clerk_apply_list_permission: get(
    `${ROOT}/list/permission`,
    (permissionCode: string, skip: number, limit: number) => ({ permissionCode, skip, limit }),
    givesOrNull<CardApplication[]>,
  ),
  clerk_apply_count: get(`${ROOT}/count`, () => ({}), gives<{ count: number }>),
  /** The applicant gets his card, and joins the enterprise's group if its `verify` is 0. The client does not add him. */
  clerk_apply_agree: post(`${ROOT}/agree`, (id: string) => ({ id }), givesNothing),
  clerk_apply_disagree: post(`${ROOT}/disagree`, (id: string) => ({ id }), givesNothing),
}
