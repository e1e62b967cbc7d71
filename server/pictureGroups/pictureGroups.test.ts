/*
 * Checks who may write and see an enterprise's picture groups, and how the wall of the album
 * carries over to the public merchant record. The tests write through the calls as the owner and
 * then read the result as a visitor, that is, without a user id. The middle test also sends a
 * picture through the audit and moves the clock to let it pass.
 */
import { merchantEditCalls } from '../../app/core/calls/merchantEdit'
import { merchantCalls } from '../../app/core/calls/merchants'
import { pictureGroupCalls as calls } from '../../app/core/calls/pictureGroups'
import { MINUTE } from '../../app/core/utils/dates'
import { demoWorld } from '../core/testing'
import { papersOf } from '../enterprises/audit'

const OWNER = '1002'

test('visitors get the pictures of the wall, which only its owner writes', async () => {
  const { ask } = demoWorld()
  // The first group in the demo owner's album has to be the 'bg' one, as the edits below send its
  // id with that type.
  const [{ id }] = (await ask(calls, 'bizUserMerchantAlbumList', {}, OWNER))!
  const edit = (fileUrls: string[], userId: string) =>
    ask(calls, 'bizUserMerchantAlbumEdit', { id, type: 'bg', fileUrls }, userId)
  await edit(['a.png', 'b.mp4', 'c.png'], OWNER)
  // The three refusals come from different checks: 2002 has an enterprise but not this group, 1006
  // has none of his own, and seven pictures exceed the limit of six.
  await expect(edit(['x.png'], '2002')).rejects.toThrow('记录不存在')
  await expect(edit(['x.png'], '1006')).rejects.toThrow('请先完成企业入驻')
  await expect(edit(Array(7).fill('x.png'), OWNER)).rejects.toThrow('最多6张')
  const { bgUrls, albumBg } = await ask(merchantCalls, 'merchantInfo', { merchantCode: 'M1001' })
  // The video is left out, and `x.png` from the refused edits has left no trace.
  expect([bgUrls, albumBg]).toEqual([
    ['a.png', 'c.png'],
    ['a.png', 'c.png'],
  ])
})

test('pictures that pass the audit take the place of those on the wall, beside its videos', async () => {
  const { ask, world } = demoWorld()
  const wall = async () => (await ask(calls, 'bizUserMerchantAlbumList', {}, OWNER))!.map(one => one.fileUrls)
  await wall()
  const [{ id }] = (await ask(calls, 'bizUserMerchantAlbumList', {}, OWNER))!
  const { albumBg: former } = await ask(merchantCalls, 'merchantInfo', { merchantCode: 'M1001' })
  // With a video alone `bgUrls` would be empty, so the album shown to visitors has to keep its
  // former pictures.
  await ask(calls, 'bizUserMerchantAlbumEdit', { id, type: 'bg', fileUrls: ['b.mp4'] }, OWNER)
  expect((await ask(merchantCalls, 'merchantInfo', { merchantCode: 'M1001' })).albumBg).toEqual(former)
  const sent = { items: 'albumBg', albumBg: JSON.stringify(['new.png']) }
  await ask(merchantEditCalls, 'bizMerchantEditData', sent, OWNER)
  // Nobody approves the submission here; a minute on the world's clock is enough for it to take
  // effect.
  world.clock.advance(MINUTE)
  // The video from the earlier edit survives, and the new picture goes in front of it.
  expect(await wall()).toEqual([['new.png', 'b.mp4']])
  expect(await ask(merchantCalls, 'merchantInfo', { merchantCode: 'M1001' })).toMatchObject({
    bgUrls: ['new.png'],
    albumBg: ['new.png'],
  })
})

test('everybody sees licences and awards, and nobody the filing certificate', async () => {
  const { world, ask } = demoWorld()
  const groups = (await ask(calls, 'bizUserMerchantCertList', { code: 'M1001', index: 0, limit: 10 }))!
  expect(groups.map(({ type }) => type)).toEqual(['license', 'award'])
  // The filing paper is read straight from the world, to compare its address with all those in the
  // public answer.
  expect(groups.flatMap(group => group.fileUrls)).not.toContain(papersOf(world, 'M1001').docs![0])
})
