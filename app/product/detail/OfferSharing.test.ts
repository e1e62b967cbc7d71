import { failed } from '../../core/answer'
import { listen } from '../../core/events'
import { exampleGoods } from '../../core/examples/exampleGoods'
import { Screen } from '../../core/hooks/useScreen'
import { eventAttend } from '../../core/share/eventAttend'
import { d } from '../../core/state'
import type { Scene } from '../../core/types/navigation'
import { OfferSharing } from './OfferSharing'

jest.mock('../../core/share/eventAttend', () => ({ eventAttend: jest.fn() }))

test('a share counts once; who took part before can order when he is back on the page', async () => {
  jest.mocked(eventAttend).mockResolvedValue(failed(400, 'duplicate_error', ''))
  const opened: (string | undefined)[] = []
  listen('NavView', ({ name }) => opened.push(name))
  d.scenes = ['page', 'poster'].map(key => ({ key }) as Scene)
  let comeBack = () => {}
  const addListener = (_: string, run: () => void) => {
    comeBack = run
    return () => {}
  }
  const sharing = new OfferSharing(new Screen('page', 'MerchantProduct', { addListener }))
  const event = exampleGoods()
  await Promise.all([sharing.attend(event), sharing.attend(event)])
  expect(eventAttend).toHaveBeenCalledTimes(1)
  expect(opened).toEqual([])
  comeBack()
  expect(opened).toEqual(['EventOrderConfirm'])
  sharing.offer(event)
  await sharing.attend(event)
  expect(eventAttend).toHaveBeenCalledTimes(2)
})
