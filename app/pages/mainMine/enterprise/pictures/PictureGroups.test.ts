import { failed, succeeded } from '../../../../core/answer'
import type { CertificateKind, PictureGroup } from '../../../../core/calls/pictureGroups'
import { type GroupService, PictureGroups } from './PictureGroups'

/** A platform that holds `stored`. The calls named in `failing` fail once each. */
const setUp = (stored: PictureGroup<CertificateKind>[], failing: string[] = []) => {
  const answer = async <T>(call: string, work: () => T) => {
    if (!failing.includes(call)) return succeeded(work(), '', '')
    failing.splice(failing.indexOf(call), 1)
    return failed(500, '', '服务忙')
  }
  const service: GroupService<CertificateKind> = {
    kinds: ['award', 'license'],
    list: () => answer('list', () => structuredClone(stored)),
    add: (type, urls) =>
      answer(type, () => stored.push({ id: `new ${type}`, type, fileUrls: JSON.parse(urls) })),
    edit: (id, type, urls) =>
      answer(type, () => Object.assign(stored.find(one => one.id === id)!, { fileUrls: JSON.parse(urls) })),
  }
  return {
    service,
    groups: new PictureGroups(service),
    held: () => stored.map(({ id, fileUrls }) => `${id}: ${fileUrls}`),
  }
}

test('without groups and pictures nothing is sent', async () => {
  const { groups, held } = setUp([])
  expect((await groups.save((await groups.load())!)).outcome).toBe('nothing')
  expect(held()).toEqual([])
})

test('an empty group is filled, and a full one emptied, under its own id', async () => {
  const { groups, held } = setUp([
    { id: '1', type: 'award' },
    { id: '2', type: 'license', fileUrls: ['a'] },
  ])
  await groups.load()
  await groups.save({ award: ['b'], license: [] })
  expect(held()).toEqual(['1: b', '2: '])
})

test.each([
  ['another kind', { license: ['c'] }, { award: ['d'] }, ['1: d', '2: c']],
  ['the same kind', { award: ['a', 'c'] }, { award: ['a', 'd'] }, ['1: a,d,c', '2: b']],
])('%s keeps what somebody else has saved meanwhile', async (_, theirChange, change, expected) => {
  const { service, groups, held } = setUp([
    { id: '1', type: 'award', fileUrls: ['a'] },
    { id: '2', type: 'license', fileUrls: ['b'] },
  ])
  const loaded = (await groups.load())!
  const theirs = new PictureGroups(service)
  await theirs.save({ ...(await theirs.load())!, ...theirChange })
  await groups.save({ ...loaded, ...change })
  expect(held()).toEqual(expected)
})

test('where two people have added too many together, the later one is told, and nothing is lost', async () => {
  const { service, groups, held } = setUp([{ id: '1', type: 'award', fileUrls: [...'1234567'] }])
  const theirs = new PictureGroups(service)
  for (const editor of [groups, theirs]) await editor.load()
  await theirs.save({ award: [...'1234567ab'], license: [] })
  const result = await groups.save({ award: [...'1234567c'], license: [] })
  expect(result).toMatchObject({ outcome: 'failed', message: '别处已添加图片，合计最多9张' })
  expect(held()).toEqual(['1: 1,2,3,4,5,6,7,a,b'])
  await groups.save({ ...result.lists, award: result.lists.award.slice(1) })
  expect(held()).toEqual(['1: 2,3,4,5,6,7,c,a,b'])
})

test('after a failed save the editor does not show what somebody else has added', async () => {
  const failing: string[] = []
  const { service, groups, held } = setUp([{ id: '1', type: 'award', fileUrls: ['a'] }], failing)
  const theirs = new PictureGroups(service)
  for (const editor of [groups, theirs]) await editor.load()
  await theirs.save({ award: ['a', 'b'], license: [] })
  failing.push('award')
  const { lists } = await groups.save({ award: ['a', 'c'], license: [] })
  expect(lists.award).toEqual(['a', 'c'])
  await groups.save(lists)
  expect(held()).toEqual(['1: a,c,b'])
})

test('a save that half failed adds nothing twice when it is repeated', async () => {
  const { groups, held } = setUp([], ['license'])
  await groups.load()
  const lists = { award: ['a'], license: ['b'] }
  expect(await groups.save(lists)).toMatchObject({ outcome: 'failed', message: '服务忙' })
  expect((await groups.save(lists)).outcome).toBe('saved')
  expect(held()).toEqual(['new award: a', 'new license: b'])
})

test('after a failed load new pictures join the stored ones, once', async () => {
  const { groups, held } = setUp([{ id: '1', type: 'award', fileUrls: ['a'] }], ['list', 'list', 'award'])
  expect(await groups.load()).toBeNull()
  let lists = { award: ['b'], license: [] as string[] }
  for (const outcome of ['failed', 'failed', 'saved']) {
    const result = await groups.save(lists)
    expect(result.outcome).toBe(outcome)
    lists = result.lists
  }
  expect(held()).toEqual(['1: a,b'])
})

test('pictures that no longer fit beside the stored ones are not reported as saved', async () => {
  const { groups } = setUp([{ id: '1', type: 'award', fileUrls: [...'123456789'] }], ['list'])
  await groups.load()
  expect(await groups.save({ award: ['b'], license: [] })).toMatchObject({
    outcome: 'failed',
    message: '最多9张',
  })
})
