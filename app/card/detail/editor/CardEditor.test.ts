import type { AddressLocationInputHandle } from '../../../component/places/AddressLocationInput'
import { forgetTraces } from '../../../core/account/forgetTraces'
import { Screen } from '../../../core/hooks/useScreen'
import { sessionNumber } from '../../../core/session'
import { d } from '../../../core/state'
import { cardService } from '../cardApi'
import { loadBlessing } from '../keepCard'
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

test('the text of a card is kept once the card is saved, also over a logout, and for its owner alone', async () => {
  const owner = { id: 'me', merchantCode: 'OWN' }
  d.user = owner as never
  const card = {
    id: '8',
    userId: 'me',
    merchantCode: 'OWN',
    styleType: 'video',
    videoUrl: 'v.mp4',
    headimg: 'h.png',
  }
  const data = { ...card, name: '海盐', phone: '13800000001', position: '店长' }
  jest.spyOn(cardService, 'clerk_info').mockResolvedValue({ success: true, data } as never)
  jest.spyOn(cardService, 'clerk_share_mine_add').mockResolvedValue({ success: true, data: 'T1' } as never)
  jest.spyOn(cardService, 'clerk_mine_info').mockResolvedValue({ success: true } as never)
  jest
    .spyOn(cardService, 'userShareGet')
    .mockImplementation(async id => ({ success: true, data: { content: id } }) as never)
  const editor = new CardEditor(new Screen(), { data: card, sentiment: '只为你烘焙' } as never, {
    current: null,
  })
  await editor.load()
  await editor.submit('pro')
  expect(await loadBlessing(card as never)).toBe('')
  await editor.submit('save')
  await forgetTraces(sessionNumber(), [])
  d.user = { id: 'next' } as never
  expect(await loadBlessing(card as never)).toBe('')
  d.user = owner as never
  expect(await loadBlessing(card as never)).toBe('T1')
})

test('the form of a poster card begins with the text that the card was saved with', async () => {
  d.user = { id: 'me', merchantCode: 'OWN' } as never
  const look = { styleType: 'placard', albumUrl: '["p.png"]' }
  const person = { name: '海盐', phone: '13800000001', position: '店长', headimg: 'h.png' }
  const data = { id: '11', userId: 'me', merchantCode: 'OWN', ...look, ...person }
  jest.spyOn(cardService, 'clerk_info').mockResolvedValue({ success: true, data } as never)
  jest.spyOn(cardService, 'clerk_mine_info').mockResolvedValue({ success: true } as never)
  jest
    .spyOn(cardService, 'clerk_share_mine_add')
    .mockImplementation(async ({ content }) => ({ success: true, data: content }) as never)
  jest
    .spyOn(cardService, 'userShareGet')
    .mockImplementation(async id => ({ success: !isOffline, data: { content: id } }) as never)
  let isOffline = false
  const begun: unknown[] = []
  for (const blessing of ['新年好', null, '', '常来坐坐']) {
    // The text cannot be loaded, and he changes something else.
    isOffline = blessing === null
    const editor = new CardEditor(new Screen(), { data } as never, { current: null })
    await editor.load()
    begun.push(editor.state.form?.blessing)
    if (blessing !== null) editor.change({ blessing })
    await editor.submit('save')
  }
  expect(begun).toEqual(['', '', '新年好', ''])
})

test('a template without a picture does not take the place of one that has it', async () => {
  d.user = { id: 'me', merchantCode: 'OWN' } as never
  const look = { styleType: 'business', styleId: 'card_common_01', clerkskinUrl: 'white.png' }
  const person = { name: '海盐', phone: '13800000001', position: '店长', headimg: 'h.png' }
  const data = { id: '9', userId: 'me', merchantCode: 'OWN', ...look, ...person }
  jest.spyOn(cardService, 'clerk_info').mockResolvedValue({ success: true, data } as never)
  const saved = jest.spyOn(cardService, 'clerk_mine_info').mockResolvedValue({ success: true } as never)
  saved.mockClear()
  for (const selectedBgId of ['card_black', 'card_common_01']) {
    const editor = new CardEditor(new Screen(), { data, selectedBgId, currentBgs: {} } as never, {
      current: null,
    })
    await editor.load()
    await editor.submit('save')
  }
  expect(saved.mock.calls.map(([{ styleId }]) => styleId)).toEqual(['card_common_01'])
})

test('a video card keeps a background that is no longer offered', async () => {
  d.user = { id: 'me', merchantCode: 'OWN' } as never
  const look = { styleType: 'video', videoUrl: 'v.mp4', clerkskinUrl: 'old.png', blessing: '只为你烘焙' }
  const person = { name: '海盐', phone: '13800000001', position: '店长', headimg: 'h.png' }
  const data = { id: '10', userId: 'me', merchantCode: 'OWN', ...look, ...person }
  const styles = [{ styleValue: 'video', jsonUrl: ['{"bgskin":["new.png"]}'] }]
  jest.spyOn(cardService, 'clerk_info').mockResolvedValue({ success: true, data } as never)
  jest.spyOn(cardService, 'getstyleall').mockResolvedValue({ success: true, data: styles } as never)
  jest.spyOn(cardService, 'clerk_share_mine_add').mockResolvedValue({ success: true, data: 'T2' } as never)
  const saved = jest.spyOn(cardService, 'clerk_mine_info').mockResolvedValue({ success: true } as never)
  const editor = new CardEditor(new Screen(), { data } as never, { current: null })
  await editor.load()
  editor.change({ phone: '13800000002' })
  await editor.submit('save')
  expect(saved.mock.lastCall?.[0]).toMatchObject({ phone: '13800000002', clerkskinUrl: 'old.png' })
})
