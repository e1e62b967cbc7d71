import { EnterprisePicker } from './EnterprisePicker'

/** Chooses the enterprise whose card holders will form a partner group. */
export default function IMSelectedPartner() {
  return <EnterprisePicker />
}
