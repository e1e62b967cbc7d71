import { netSocket } from '../native/netSocket'
import { reachUser } from './reachUser'

let mockServer = ''
jest.mock('../config', () => ({
  netIp: 'real',
  netPort: 1,
  testNetIp: 'trial',
  testNetPort: 2,
  get SERVER_NAME() {
    return mockServer
  },
}))
jest.mock('../state', () => ({ d: { user: { id: '1001' } } }))
jest.mock('../native/netSocket', () => ({ netSocket: { init: jest.fn(), connect: jest.fn() } }))
jest.mock('../pushService', () => ({ pushService: { bindAccount: jest.fn() } }))

test.each([
  ['test', 'trial', 2],
  ['production', 'real', 1],
])('a %s build connects to %s:%d', (server, address, port) => {
  mockServer = server
  reachUser()
  expect(netSocket.connect).toHaveBeenLastCalledWith(address, port)
})
