import { forgetTraces } from '../core/account/forgetTraces'
import { initialData } from '../core/data'
import { sessionNumber } from '../core/session'
import { d, type FieldPair, load, saves } from '../core/state'
import { restore } from './restore'

const KEPT: FieldPair[] = [
  ['updateProductPriceNotRead', true],
  ['bHaveShowMineWalletPop', 1],
  ['esignSubmitData', { name: '周启明' }],
  ['LivePushRoomSoundSettingList', [{ name: '订单音效', value: 0 }]],
]

test('a restart brings back notices and half-filled forms, and a logout forgets them but not the reminders of the phone', async () => {
  const reminders = [{ userId: '7', times: 1 }]
  await saves([...KEPT, ['esignTimesTipPopList', reminders]])
  Object.assign(d, initialData())
  await restore()
  for (const [field, value] of KEPT) expect([field, d[field]]).toEqual([field, value])

  await forgetTraces(sessionNumber(), [])
  expect(await load('updateProductPriceNotRead')).toBeNull()
  expect(await load('esignTimesTipPopList')).toEqual(reminders)
})
