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

test.each([
  ['both remove one and add one', 'bc', 'ad', 'cd'],
  ['the form reorders, and the other adds one', 'ba', 'cab', 'bac'],
  ['only the other reorders', 'ab', 'ba', 'ba'],
  ['there is no room for all', 'abc', 'abd', 'abc'],
  ['there is no room for all, and the other removes one', 'abc', 'bde', 'bcd'],
  ['the other has more than there is room for', 'ab', 'abcd', 'abcd'],
])('of a list, %s', (_, typed, fresh, sent) => {
  const edits = new Edits({ list: ['a', 'b'] }, [], { list: 3 })
  expect(edits.over({ list: [...typed] }, { list: [...fresh] })).toEqual({ list: [...sent] })
})

test('an entry that is taken back after a save whose answer was lost goes', () => {
  const edits = new Edits({ list: ['a'] }, [], { list: 9 })
  const sent = edits.over({ list: ['a', 'b'] }, { list: ['a'] })
  expect(edits.over({ list: ['a'] }, { list: [...sent.list, 'c'] })).toEqual({ list: ['a', 'c'] })
})

test('an entry that was only chosen again does not come back after somebody else has removed it', () => {
  const edits = new Edits({ list: [{ code: 'a' }] }, [], { list: 9 })
  const chosen = [{ code: 'a', count: 1 }, { code: 'b' }]
  expect(edits.over({ list: chosen }, { list: [] })).toEqual({ list: [{ code: 'b' }] })
})

test('an entry that stands twice in a list does so after a save too', () => {
  const list = ['line', 'a', 'line']
  const edits = new Edits({ list }, [], { list: 9 })
  expect(edits.over({ list: [...list, 'b'] }, { list })).toEqual({ list: [...list, 'b'] })
  expect(edits.over({ list: [...list, 'b'] }, { list: [...list, 'b'] })).toEqual({ list: [...list, 'b'] })
  const other = [...list, 'line']
  expect(new Edits({ list }, [], { list: 9 }).over({ list }, { list: other })).toEqual({ list: other })
  const removed = ['line', 'a']
  expect(new Edits({ list }, [], { list: 9 }).over({ list: other }, { list: removed })).toEqual({ list })
})

test('an entry that is put back after a save whose answer was lost has its old place again', () => {
  const edits = new Edits({ list: ['cover', 'a'] }, [], { list: 9 })
  const sent = edits.over({ list: ['a'] }, { list: ['cover', 'a'] })
  expect(edits.over({ list: ['cover', 'a'] }, sent)).toEqual({ list: ['cover', 'a'] })
})
