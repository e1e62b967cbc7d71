import { SourceRows } from './SourceRows'

/** A plain list of the sources on the shelf. */
export default function SourceSampleList() {
  return <SourceRows statuses="[1]" reloadOn="ProductSource" />
}
