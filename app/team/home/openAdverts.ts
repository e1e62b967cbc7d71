import { openView } from '../../core/routing/open'
import type { Enterprise } from '../../core/types/enterprise'

/** Whether an enterprise may look for partners: in force, or expired. */
export const mayRecruit = (merchant?: Enterprise): merchant is Enterprise =>
  merchant?.status === 1 || merchant?.status === 3

export const openAdverts = (merchantInfo?: Enterprise): void => {
  if (mayRecruit(merchantInfo)) openView('TeamRecruitManage', { merchantInfo })
}
