import { encode } from '../../core/httpClient'
import type { User } from '../../core/types/user'
import { profileChange, profileDraft } from './profileDraft'

const user = { id: '1', nickname: '晓岚', phone: '13800000001', headimg: 'a.png' } as User
const sent = (record: User) => encode({ ...profileChange(profileDraft(record)) })

test('what the user has never told is not sent', () => {
  expect(Object.keys(Object.fromEntries(new URLSearchParams(sent(user))))).toEqual([
    'headimg',
    'nickname',
    'phone',
  ])
})

test.each(['1990-03-07', new Date(1990, 2, 7).getTime()])('a birthday kept as %s stays the same day', day => {
  expect(sent({ ...user, birthday: day as string })).toContain('birthday=1990-03-07')
})
