import { fireEvent } from '@testing-library/react-native/pure'
import { androidClient, faults, until } from '../../e2e/routes/androidClient'
import { BUYER, OWNER, SHOP } from '../../e2e/routes/demoRecords'
import { host } from '../../e2e/routes/fakeHost'
import { findEnterprise } from '../../server/enterprises/enterprises'
import { findRoom, showRoom } from '../../server/live/rooms'

jest.setTimeout(240_000)

const ROOM = '9001'
let phone: Awaited<ReturnType<typeof androidClient>>

beforeAll(async () => {
  phone = await androidClient()
})
afterEach(() => {
  const found = [...faults]
  faults.clear()
  expect(found).toEqual([])
})
afterAll(() => phone.end())

/** The commands that the live module has received since the last call of this function. */
const liveCommands = () =>
  host.calls
    .splice(0)
    .filter(([method]) => method === 'jsToJava')
    .map(([, command]) => command)

const shows = (name: string) => until(() => phone.drawn.queryAllByText(name).length, `there is ${name}`)

const press = async (name: string) => {
  const found = () => [...phone.drawn.queryAllByLabelText(name), ...phone.drawn.queryAllByText(name)].at(-1)
  await until(found, `there is ${name}`)
  fireEvent.press(found()!)
  await phone.settle()
}

test('a viewer joins a room, watches, speaks, and sees what the host pushes', async () => {
  await phone.start({ user: BUYER, mode: 'SHOPPING' })
  host.calls.length = 0
  await phone.open('LivePalyRoomView', { userId: OWNER, code: SHOP })
  const isCalled = (method: string) => host.calls.some(([called]) => called === method)
  await until(() => ['joinGroup', 'joinChatRoom', 'jsToJava'].every(isCalled), 'the viewer is in the room')
  expect(host.calls).toContainEqual(['joinGroup', ROOM])
  expect(host.calls).toContainEqual(['joinChatRoom', ROOM])
  expect(liveCommands()).toEqual(['startPlay'])

  await press('聊点啥吧…')
  fireEvent.changeText(phone.drawn.getByPlaceholderText('请输入消息'), '有货吗')
  await press('发送')
  await shows('有货吗')
  expect(host.calls.map(([method]) => method)).toContain('sendMessage')

  const goods = {
    typeCode: 'merchandise',
    groupId: Number(ROOM),
    title: '爱媛果冻橙',
    minPrice: 3990,
    code: '1',
  }
  host.emit('MessageEvent', { data: JSON.stringify(goods) })
  await shows('爱媛果冻橙')

  await phone.open('LiveForDetails', { userId: OWNER, code: SHOP })
  expect(liveCommands()).toEqual(['stopPlay'])
  fireEvent.press(phone.drawn.UNSAFE_getAllByProps({ accessibilityLabel: '分享' }).at(-1)!)
  await shows('分享精简主页')
  host.emit('hardwareBackPress', null)
  await until(() => !phone.drawn.queryByText('分享精简主页'), 'the menu is closed')
  expect(phone.isOpen('LiveForDetails')).toBe(true)
  await phone.closeAll()
  expect(liveCommands()).toEqual([])
})

test('an owner broadcasts, until he confirms that the room closes', async () => {
  await phone.start({ user: OWNER, mode: 'BUSINESS' })
  const { world } = phone.platform
  host.calls.length = 0
  await phone.open('LivePushRoomView', {
    data: showRoom(world, findRoom(world, ROOM), true),
    infodata: findEnterprise(world, SHOP),
  })
  expect(liveCommands()).toEqual(['startPreview'])
  await press('开始直播')
  await until(() => phone.drawn.queryAllByLabelText('暂停直播').length, 'the room is on air')
  expect(liveCommands()).toEqual(['startPush', 'setVideoQuality'])
  host.emit('hardwareBackPress', null)
  await shows('确定要关闭直播间吗？')
  expect(liveCommands()).toEqual([])
  await press('确定关闭')
  await until(() => !phone.isOpen('LivePushRoomView'), 'the room is closed')
  await phone.settle()
  expect(liveCommands()).toEqual(expect.arrayContaining(['stopPush', 'stopPreview']))
})
