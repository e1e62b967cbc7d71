import { gives, post } from '../call'
import type { AppleIdentity } from './logins'

/** What a phone without Apple's own sign-in talks to. */
export const appleStandInCalls = {
  authorise: post(
    '/standin/apple/authorise',
    (device: string) => ({ device }),
    gives<AppleIdentity>,
    'reads',
  ),
}
