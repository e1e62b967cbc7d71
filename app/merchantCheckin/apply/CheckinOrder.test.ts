import { listen } from '../../core/events'
import { Screen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { CheckinOrder } from './CheckinOrder'

jest.mock('../../core/account/profile')

test.each([
  ['the first screen of the check-in', 'types', 'types'],
  ['the paid form, where the check-in began with it,', undefined, 'form'],
])('%s closes together with the materials', (_, go_back_key, closed) => {
  d.scenes = [{ key: 'form', routeName: 'MerchantEnter', route: { key: 'form', routeName: 'MerchantEnter' } }]
  const opened: unknown[] = []
  const stop = listen('NavView', ({ name, options }) => opened.push(name, options))
  const { cashier } = new CheckinOrder(new Screen('form'), { go_back_key })
  cashier.options.successCallback?.(200, '', '', null, { stepType: 'stepOnlineOnce' } as never)
  stop()
  expect(opened).toEqual(['CheckinPictureExample', { go_back_key: closed }])
})
