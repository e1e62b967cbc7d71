import { addMembers } from './membership'

jest.mock('../messenger/groupEntry', () => ({}))
jest.mock('../service', () => ({
  service: () => ({ postMultipleGroupsAddUsers: async () => ({ success: true }) }),
}))

test('a person who is chosen with two cards counts once, and a card without a person not at all', async () => {
  const chosen = [
    { id: '7001', userId: '1005' },
    { id: '7002', userId: '1005' },
    { id: '7003', userId: '1006' },
    { id: '7004', userId: '' },
  ]
  expect(await addMembers('1', chosen, { form: 'clerks' })).toMatchObject({ peopleNumber: 2 })
})
