import { NewSourceForm, type NewSourceParams } from './NewSourceForm'

/** Creates a source of virtual goods, or of a deposit. */
export default function ProductSourceNewVirtualPage(params: NewSourceParams) {
  return <NewSourceForm {...params} kind="virtual" />
}
