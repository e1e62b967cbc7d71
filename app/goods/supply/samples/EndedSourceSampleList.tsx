import { SourceRows } from './SourceRows'

/** A plain list of the sources that have been deleted. */
export default function EndedSourceSampleList() {
  return <SourceRows statuses="[-1]" />
}
