import type { AddressLocationInputHandle } from '../../../component/places/AddressLocationInput'
import { Screen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import { cardService } from '../cardApi'
import { clerkConfigApi } from '../related/clerkConfigApi'
import { CardEditor } from './CardEditor'

jest.mock('react-native-webview', () => ({ WebView: () => null }))
jest.mock('../../../core/account/profile')

const place = {
  id: 0,
  lng: 120,
  lat: 30,
  addr: '旧街1号',
  province: '',
  city: '',
  district: '',
  addrDetail: '',
}

test.each([
  ['nothing', undefined, false, undefined],
  ['its name', '新店', false, 'name'],
  ['its address', undefined, true, 'location'],
  ['both', '新店', true, 'name,location'],
])(
  'whoever has changed %s of his enterprise writes no more than that with his card',
  async (_, name, isEdited, items) => {
    d.user = { id: 'me', merchantCode: 'OWN', merchantType: '365' } as never
    const card = { id: '7', userId: 'me', merchantCode: 'OWN', merchantType: '365', merchantName: '林间茶室' }
    jest.spyOn(cardService, 'clerk_info').mockResolvedValue({ success: true, data: card } as never)
    jest.spyOn(cardService, 'getstyleall').mockResolvedValue({ success: false } as never)
    const written = jest
      .spyOn(clerkConfigApi, 'editByType')
      .mockReset()
      .mockResolvedValue(null as never)
    const address = { current: { getData: () => place, isEdited } as AddressLocationInputHandle }
    const editor = new CardEditor(new Screen(), { data: { id: '7' } } as never, address)
    await editor.load()
    if (name) editor.rename(name)
    await editor.submit('pro')
    expect(written.mock.calls.map(([fields]) => fields.items)).toEqual(items ? [items] : [])
  },
)
