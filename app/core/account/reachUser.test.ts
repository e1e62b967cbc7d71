import { netSocket } from '../native/netSocket'
import { d } from '../state'
import { reachUser } from './reachUser'

let mockServer = ''
jest.mock('../config', () =>
  Object.defineProperty(
    { ...jest.requireActual('../config'), netIp: 'real', netPort: 1, testNetIp: 'trial', testNetPort: 2 },
    'SERVER_NAME',
    { get: () => mockServer },
  ),
)
jest.mock('../native/netSocket', () => ({ netSocket: { init: jest.fn(), connect: jest.fn() } }))
jest.mock('../pushService', () => ({ pushService: { bindAccount: jest.fn() } }))

test.each([
  ['test', 'trial', 2],
  ['production', 'real', 1],
])('a %s build connects to %s:%d', (server, address, port) => {
  mockServer = server
  d.user = { id: '1001' } as never
  reachUser()
  expect(netSocket.connect).toHaveBeenLastCalledWith(address, port)
})
