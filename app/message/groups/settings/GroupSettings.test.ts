import { failed, succeeded } from '../../../core/answer'
import { Screen } from '../../../core/hooks/useScreen'
import { blockGroup, isGroupBlocked } from '../../../core/messenger/messages'
import { groupPayApi } from '../api'
import { GroupSettings } from './GroupSettings'

jest.mock('../../../core/messenger/messages')

const settled = () => new Promise(done => setTimeout(done))

test.each([
  ['both fail', [false, false], false],
  ['only the first one works', [true, false], true],
  ['both work', [true, true], false],
])('switches that are turned on and off at once end as they are saved where %s', async (_, works, isOn) => {
  const mutes = { HuanXinImGroupMuteAdd: works[0], HuanXinImGroupMuteRemove: works[1] }
  for (const [name, isDone] of Object.entries(mutes))
    jest
      .spyOn(groupPayApi, name as keyof typeof mutes)
      .mockResolvedValue((isDone ? succeeded(null, '', '') : failed(500, '', '')) as never)
  jest.spyOn(groupPayApi, 'HuanXinImGroupMembers').mockResolvedValue(succeeded(['7'], '', ''))
  jest.spyOn(groupPayApi, 'HuanXinImGroupMuteList').mockResolvedValue(succeeded(['7'], '', ''))
  for (const isDone of works) jest.mocked(blockGroup).mockResolvedValueOnce(isDone)

  const settings = new GroupSettings(new Screen('page'), { groupData: { groupId: 'G1' } } as never, true)
  for (const flag of [1, 0]) {
    settings.mute(flag)
    settings.block(flag)
  }
  expect(settings.state).toMatchObject({ isMuted: false, isBlocked: false })
  await settled()
  expect(settings.state).toMatchObject({ isMuted: isOn, isBlocked: isOn })
})

test('a switch that is turned before its state has come does not turn back', async () => {
  let answer = (_isBlocked: boolean) => {}
  jest.mocked(isGroupBlocked).mockReturnValue(new Promise(done => (answer = done)))
  jest.mocked(blockGroup).mockResolvedValue(true)
  const settings = new GroupSettings(new Screen('page'), { groupData: { groupId: 'G1' } } as never, false)
  const shown: boolean[] = []
  settings.subscribe(() => shown.push(settings.state.isBlocked))
  settings.load()
  settings.block(1)
  await settled()
  answer(false)
  await settled()
  expect([shown.at(-1), shown.lastIndexOf(false) < shown.indexOf(true)]).toEqual([true, true])
})
