import type { AppleIdentity } from '../../core/calls/logins'

/** What Apple's own button reports. */
export interface AppleEvent {
  nativeEvent: { success?: AppleIdentity; error?: unknown }
}

export interface AppleButtonProps {
  onClick?: (event: AppleEvent) => void
}
