import { wechat } from '../../core/native/wechat'
import { askWechat } from './askWechat'

jest.mock('../../core/native/wechat', () => ({
  wechat: { registerApp: async () => true, isWXAppInstalled: async () => true, sendAuthRequest: jest.fn() },
}))

test.each([
  [{ errCode: 0, code: 'c', state: 's' }, 'c'],
  [{ errCode: '0', code: 'c', state: 's' }, 'c'],
  [{ code: 'c', state: 's' }, 'c'],
  [{ errCode: -4, code: 'c', state: 's' }, null],
  [{ errCode: '-2', state: 's' }, null],
  [{ errCode: 0, code: 'c', state: 'of another question' }, null],
])('WeChat answers %j, and the login goes on with %s', async (answer, code) => {
  jest.mocked(wechat.sendAuthRequest).mockResolvedValue(answer)
  expect(await askWechat({ appId: 'wx', scope: 'snsapi_userinfo', state: 's' })).toBe(code)
})
