import { imNative } from '../native/im'
import { d } from '../state'
import { configureStore, imSession } from '../store'
import type { User } from '../types/user'
import { loadSessions } from './sessions'

jest.mock('../service', () => ({
  service: () => ({ HuanXinImUserGetCSID: async () => ({ data: { newId: '8000' } }) }),
}))

const KEPT = { userId: '1002', type: 0 }

test.each([
  ['that has not signed in yet leaves the kept chats', [KEPT], false, ['1002']],
  ['whose last one was deleted leaves only the customer service', [KEPT], true, ['8000']],
  ['leaves a new user the customer service, whether it has signed in or not', [], false, ['8000']],
])('a messenger without conversations %s', async (_, kept, isConnected, left) => {
  d.user = { id: '1001' } as User
  configureStore().dispatch(imSession(kept))
  jest.spyOn(imNative, 'imGetAllConversations').mockImplementation(answer => answer([]))
  jest.spyOn(imNative, 'imIsConnected').mockImplementation(answer => answer(isConnected))
  await loadSessions()
  const { ImSessionReducer } = configureStore().getState()
  expect(ImSessionReducer.map(({ userId }) => userId)).toEqual(left)
})
