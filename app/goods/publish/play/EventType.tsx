import { PlayChooser } from './PlayChooser'
import type { PlayChooserParams } from './playTypes'

/** The choice of a play type with those barred that the type of the user's enterprise may not use. */
export default function EventType(params: PlayChooserParams) {
  return <PlayChooser {...params} hasGate />
}
