import { Edits } from './edits'

const loaded = { name: '王', phone: '1', province: '浙江', city: '杭州', tags: ['a'] }
const opened = () => new Edits(loaded, [['province', 'city']])

test.each([
  ['nothing', {}, { phone: '2', tags: ['b'] }, { phone: '2', tags: ['b'] }],
  ['another field', { name: '李' }, { phone: '2' }, { name: '李', phone: '2' }],
  ['the same field', { phone: '3' }, { phone: '2' }, { phone: '3' }],
  ['an equal list', { tags: ['a'] }, { tags: [] }, { tags: [] }],
  ['a part of what belongs together', { city: '宁波' }, { province: '上海', city: '上海' }, { city: '宁波' }],
  [
    'nothing of it',
    { name: '李' },
    { province: '上海', city: '上海' },
    { name: '李', province: '上海', city: '上海' },
  ],
])('a form that has changed %s', (_, typed, saved, sent) => {
  expect(opened().over({ ...loaded, ...typed }, { ...loaded, ...saved })).toEqual({ ...loaded, ...sent })
})

test('what is put back after a save whose answer was lost is sent too', () => {
  const edits = opened()
  const changed = edits.over({ ...loaded, phone: '2' }, loaded)
  expect(edits.over(loaded, changed).phone).toBe('1')
})
