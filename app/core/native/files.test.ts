import { File } from 'expo-file-system'
import { files } from './files'

/** The files of the phone's cache. */
const mockKept = new Set<string>()
jest.mock('expo-sharing', () => ({}))
jest.mock('expo-file-system', () => {
  class Directory {
    uri: string
    constructor(...parts: { uri?: string }[] | string[]) {
      this.uri = parts.map(part => (typeof part === 'string' ? part : part.uri)).join('/')
    }
    create() {}
  }
  class File extends Directory {
    static downloadFileAsync = jest.fn()
    get exists() {
      return mockKept.has(this.uri)
    }
    delete() {
      mockKept.delete(this.uri)
    }
  }
  return { Directory, File, Paths: { cache: { uri: 'cache' } } }
})
const download = jest.mocked(File.downloadFileAsync)

/** Writes a part of the file, as a download does before it breaks off. */
const breakOff = (message: string) =>
  download.mockImplementation(async (_, target) => {
    mockKept.add(target.uri)
    throw new Error(`Call to function 'FileSystem.downloadFileAsync' has been rejected.\n${message}`)
  })

test('a download answers its status, and leaves nothing behind when it breaks off', async () => {
  breakOff('→ Caused by: Unable to download a file: response has status: 404')
  await expect(files.download('https://a.com/a.jpg', 'x', 'a.jpg')).resolves.toEqual({ status: 404, uri: '' })
  breakOff('→ Caused by: unexpected end of stream')
  await expect(files.download('https://a.com/a.jpg', 'x', 'a.jpg')).rejects.toThrow('end of stream')
  expect([...mockKept]).toEqual([])
})

test('an address with a blank, brackets or a bare % is asked for in a form that Java takes', async () => {
  download.mockImplementation(async (_, target) => target as File)
  const { uri } = await files.download('https://a.com/邀请 函%20[50%].docx?x=a/b,c', 'documents', 'a.docx')
  expect([uri, download.mock.lastCall![0]]).toEqual([
    'cache/documents/a.docx',
    'https://a.com/邀请%20函%20%5B50%25%5D.docx?x=a/b,c',
  ])
})
