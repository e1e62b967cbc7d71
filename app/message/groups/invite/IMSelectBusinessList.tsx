import type { EnterpriseChoiceParams } from '../params'
import { EnterprisePicker } from './EnterprisePicker'

/** Chooses several enterprises for a partner group. */
export default function IMSelectBusinessList(params: EnterpriseChoiceParams) {
  return <EnterprisePicker several {...params} />
}
