import { PlayChooser } from './PlayChooser'
import type { PlayChooserParams } from './playTypes'

/** The choice of a play type that is open to every type of enterprise. */
export default function ActivityTypeAndProductTypeSelect(params: PlayChooserParams) {
  return <PlayChooser {...params} privateBadge="私域流量" />
}
