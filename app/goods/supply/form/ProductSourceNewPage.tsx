import { NewSourceForm, type NewSourceParams } from './NewSourceForm'

/** Creates a source that is delivered, or used in the store. */
export default function ProductSourceNewPage(params: NewSourceParams) {
  return <NewSourceForm {...params} kind="logistics" />
}
