import { backgroundsOf, selectItem } from './backgrounds'

const marked = (...marks: boolean[]) => marks.map(isshow => ({ isshow }))

test.each([
  [0, { bckbglist: marked(false, true), indexnum: 1 }],
  [1, { imgUrllist: marked(false, true, false), indexnum: 1 }],
  [2, { indexnum: 0 }],
] as const)('choosing the second entry of menu %d after its first', (ismenu, change) => {
  const form = {
    vckbglist: [],
    bckbglist: backgroundsOf(['a', 'b']),
    imgUrllist: backgroundsOf(['c', 'd', 'e']),
    ismenu,
    indexnum: 5,
  }
  expect(selectItem({ ...form, ...selectItem(form, 0) }, 1)).toMatchObject(change)
})
