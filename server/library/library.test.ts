import { libraryCalls } from '../../app/core/calls/library'
import { demoWorld } from '../core/testing'
import { libraryFiles } from './store'
import { viewerPage } from './viewer'

const PARTNER = '1005'

test('staff page through the library, narrowed by kind and title; strangers see estates only', async () => {
  const { world, ask } = demoWorld()
  const titles = async (query: object, userId?: string) => {
    const all = { merchantCode: 'M1001', index: 1, limit: 30, ...query }
    return (await ask(libraryCalls, 'getFolderAppDir', all, userId))!.map(file => file.title)
  }
  const own = libraryFiles(world).filter(file => file.merchantCode === 'M1001')
  expect([...(await titles({}, PARTNER)), ...(await titles({ index: 2 }, PARTNER))]).toEqual(
    own.map(file => file.title),
  )
  expect(await titles({ kind: 'audio' }, PARTNER)).toEqual(['门店迎宾曲.mp3'])
  expect(await titles({ kind: 'document', keyword: '门店' }, PARTNER)).toEqual(['门店卫生制度.docx'])
  await expect(titles({}, '1001')).rejects.toThrow('您不是该企业的成员')
  expect(await titles({ merchantCode: 'M1017', limit: 3 })).toHaveLength(3)
})

test('the address of a file cannot be known without the list', () => {
  const addresses = () => {
    const { world } = demoWorld()
    const kept = libraryFiles(world).filter(({ url }) => url?.includes('/objects/'))
    return kept.map(({ url }) => url)
  }
  const [one, other] = [addresses(), addresses()]
  expect(one.length).toBeGreaterThan(20)
  expect(one.filter(url => other.includes(url))).toEqual([])
})

test('the viewer shows stored documents and nothing from elsewhere', () => {
  const { world } = demoWorld()
  const view = (address: string) => {
    const response = { writeHead: jest.fn(), end: jest.fn() }
    viewerPage.handle({ url: new URL(`http://platform/viewer?i=1&furl=${address}`), response, world } as any)
    return response.end.mock.calls[0][0]
  }
  const { url } = libraryFiles(world).find(file => file.title === '合伙人手册.docx')!
  expect(view(`http://platform${url}`)).toContain('<p>欢迎加入青禾鲜果</p>')
  for (const address of ['http://example.com/a.docx', '/objects/..%2F..%2Fpackage.json', ''])
    expect(view(address)).toContain('文件不存在')
})
