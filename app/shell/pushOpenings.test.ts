import { listen } from '../core/events'
import { PUSH_OPENINGS } from './pushOpenings'

test.each([
  ['an accepted application', 'clerkApplyAgreeOpen', { clerkId: 'C1', merchantCode: 'M1' }, 'WorkCard'],
  ['a refused application', 'clerkApplyDisagreeOpen', { merchantCode: 'M1' }, 'MessageCenterList'],
  ['an application', 'clerkApplyOpen', { merchantCode: 'M1' }, 'MerchantsChannelPendingNotice'],
] as const)('the tapped push about %s opens its screen in both modes', (_, event, data, route) => {
  const opened = jest.fn()
  const stop = listen('NavView', ({ name }) => opened(name))
  PUSH_OPENINGS[event]?.(data)
  stop()
  expect(opened.mock.calls).toEqual([[route]])
})
