import EventType from './EventType'

/** The choice of a play type that is open to every type of enterprise. */
export default class ActivityTypeAndProductTypeSelect extends EventType {
  protected hasGate = false
  protected privateBadge = '私域流量3'
}
