import { listen } from '../../core/events'
import { Screen } from '../../core/hooks/useScreen'
import { d } from '../../core/state'
import { CodeReader } from './CodeReader'

jest.mock('../../core/account/inviteCode', () => ({ bindInviteCode: async () => true }))

test('a code that is bound while another screen covers the scanner closes the scanner, and not the other', async () => {
  const closed = jest.fn()
  listen('NavView', closed)
  let focus = () => {}
  const addListener = (_: string, handler: () => void) => {
    focus = handler
    return () => {}
  }
  const reader = new CodeReader(new Screen('scan', 'Scan', { addListener }), { orderCode: '', type: 1 })
  d.user = { id: '1' } as never
  d.scenes = [{ key: 'scan' }] as never
  const reading = reader.read({ data: '{"type":"inviteCode","inviteCode":"U1"}', type: 'QR_CODE' })
  d.scenes = [{ key: 'scan' }, { key: 'number' }] as never
  await reading
  expect(closed).not.toHaveBeenCalled()
  d.scenes = [{ key: 'scan' }] as never
  focus()
  expect(closed).toHaveBeenCalledTimes(1)
})
