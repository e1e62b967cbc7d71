import { EnterprisePicker } from './EnterprisePicker'

/** Chooses several enterprises for a partner group. */
export default function IMSelectBusinessList() {
  return <EnterprisePicker several />
}
