import { OpenSettings } from './native/appSettings'
import { permissions } from './native/permissions'
import type { Permission } from './native/types'
import { allowed } from './permissionPrompt'
import { AlertDialog } from './utils/alerts'

jest.mock('./native/permissions', () => ({ permissions: { ask: jest.fn() } }))
jest.mock('./utils/alerts')
jest.mock('./native/appSettings', () => ({ OpenSettings: { openNetworkSettings: jest.fn() } }))

beforeEach(() => jest.clearAllMocks())

test.each<[Permission[], string, string]>([
  [['album', 'camera'], '存储权限被禁止', '开启存储权限'],
  [['camera', 'microphone'], '相机权限被禁止', '开启相机权限'],
  [['microphone'], '录音权限被禁止', '开启录音权限'],
])(
  'of the refused %j the first is explained, and the host opens the settings',
  async (refused, title, words) => {
    jest.mocked(permissions.ask).mockResolvedValue(refused)
    expect(await allowed(['album', 'camera', 'microphone'])).toBe(false)
    const [[shownTitle, text, confirm], ...more] = jest.mocked(AlertDialog).mock.calls
    expect([shownTitle, text, more]).toEqual([
      title,
      `请在-应用设置-权限-中，${words}，否则无法使用该功能，开启后关闭并重新打开该功能`,
      [],
    ])
    confirm?.()
    expect(OpenSettings.openNetworkSettings).toHaveBeenCalledTimes(1)
  },
)
