import type { EnterpriseChoiceParams } from '../params'
import { EnterprisePicker } from './EnterprisePicker'

/** Chooses the enterprise whose card holders will form a partner group. */
export default function IMSelectedPartner(params: EnterpriseChoiceParams) {
  return <EnterprisePicker {...params} />
}
