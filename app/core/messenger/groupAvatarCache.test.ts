import { listen } from '../events'
import { load, save } from '../state'
import { downloadgruopImage } from './groupAvatarCache'

jest.mock('../native/files', () => ({ files: { download: async () => ({ status: 200 }) } }))

const openWith = (staff: object[]) => {
  global.fetch = jest.fn(async () => ({ status: 200, json: async () => ({ data: staff }) })) as any
  return downloadgruopImage(1, 'G1', 'M1')
}

test('only a changed portrait renews the kept staff and is announced', async () => {
  const clerk = { merchantCode: 'M1', userId: '7', headimg: 'https://a.com/old.png' }
  await save('groupIdG1', [clerk])
  await openWith([clerk])
  const announced = jest.fn()
  const stop = listen('LocalImageLoadComplete', announced)

  await openWith([{ ...clerk, name: '陆小满' }])
  expect(await load('groupIdG1')).toEqual([clerk])
  expect(announced).not.toHaveBeenCalled()

  const changed = { ...clerk, headimg: 'https://a.com/new.jpg' }
  await openWith([changed])
  expect(await load('groupIdG1')).toEqual([changed])
  expect(announced).toHaveBeenCalledTimes(1)
  stop()
})
