import AsyncStorage from '@react-native-async-storage/async-storage'
import { wholeStaff } from '../cards/wholeStaff'
import { files } from '../native/files'
import { thumbnailImg } from '../utils/mediaAddress'
import {
  compareMap,
  getServerImgMap,
  headDownloadAllFile,
  headMembersDownloadAllFile,
  isFirstgetHeadImg,
  loadPortraits,
  portraitOf,
} from './avatars'

jest.mock('../native/files', () => ({ files: { download: jest.fn(), find: jest.fn() } }))
const download = jest.mocked(files.download)

let members: object[]
const portrait = 'https://a.com/a.png'
const staff = (count: number) =>
  Array.from({ length: count }, (_, i) => ({ merchantCode: 'M1', userId: String(i), headimg: portrait }))

beforeEach(async () => {
  await AsyncStorage.clear()
  download.mockReset().mockResolvedValue({ status: 200, uri: '' })
  global.fetch = jest.fn(async () => ({ status: 200, json: async () => ({ data: members }) })) as any
})

const isFirst = async (group: string) => {
  const answer = jest.fn()
  await isFirstgetHeadImg(group, answer)
  return answer.mock.calls[0][0]
}

test('a portrait is kept under enterprise, member and ending', async () => {
  members = [
    { merchantCode: 'M1', userId: '7', headimg: portrait },
    { merchantCode: 'M1', userId: '8', headimg: 'https://a.com/picture' },
    { merchantCode: 'M1', userId: '9' },
  ]
  expect(await getServerImgMap('M1')).toEqual({
    'M1_:_7.png': thumbnailImg(portrait, 100),
    'M1_:_8': thumbnailImg('https://a.com/picture', 100),
    'M1_:_9': '',
  })
})

test('a long staff is loaded once for all who need it at the moment', async () => {
  members = staff(1)
  const [one, other] = await Promise.all([wholeStaff('M1'), wholeStaff('M1')])
  expect(one).toBe(other)
  members = []
  expect((await wholeStaff('M1')).data).toEqual([])
})

test('the portraits of 25 members come ten at a time, failures aside, and the end is told once', async () => {
  members = staff(25)
  let running = 0
  const waves: number[] = []
  download.mockImplementation(async () => {
    running++
    await new Promise(setImmediate)
    if (running) waves.push(running)
    running = 0
    return { status: download.mock.calls.length === 3 ? 404 : 200, uri: '' }
  })
  const done = jest.fn()
  await headDownloadAllFile('M1', done)
  expect(waves).toEqual([10, 10, 5])
  expect(done).toHaveBeenCalledTimes(1)
})

test('a member shows his downloaded portrait, but not after he has chosen another card', async () => {
  members = staff(1)
  jest.mocked(files.find).mockReturnValue('file:///kept.png')
  const other = 'https://a.com/other.png'
  await headDownloadAllFile('M1')
  await AsyncStorage.setItem('file:M1_:_8.png', thumbnailImg(portrait, 100))
  await loadPortraits()
  const shown = (userId: string, headimg: string) => portraitOf('enterprise', 'M1', { userId, headimg })
  expect([shown('0', portrait), shown('8', portrait)]).toEqual(['file:///kept.png', 'file:///kept.png'])
  expect(shown('0', other)).toBe(thumbnailImg(other, 100))
})

test('an empty group is marked as fetched for an enterprise, not for partners', async () => {
  members = []
  const done = jest.fn()
  await headDownloadAllFile('M1', done)
  await headMembersDownloadAllFile('G1', done)
  await headMembersDownloadAllFile('', done)
  expect(done.mock.calls).toEqual([[0], [0], [-1]])
  expect([await isFirst('M1'), await isFirst('G1')]).toEqual([false, true])
})

test('only new and changed portraits are fetched again', () => {
  expect(compareMap({ a: '1', b: '2', c: '3', d: '' }, { a: '1', b: 'old' })).toEqual({ b: '2', c: '3' })
})
