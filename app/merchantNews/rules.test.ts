import type { GoodsEvent } from '../core/types/goods'
import { videoInView } from './detail/videoInView'
import { choiceRefusal } from './form/attachedGoods'
import { draftOf, draftRefusal, pickedMedia, postBody } from './form/postDraft'
import { nameRefusal, sortOfNewType } from './types/newsTypes'

const daily = { id: '1', type: '1', typeName: '日常', sort: -1 }
const custom = (sort: number) => ({ id: `${sort}`, type: `T${sort}`, typeName: `类${sort}`, sort })

test.each([
  [{ content: '\n ' }, false, '动态内容不能为空！'],
  [{ content: '桃' }, true, '资料上传中，请耐心等待！'],
  [pickedMedia(['a.mp4', 'a.png', 'b.mp4']), false, '图片和视频不能同时发布'],
  [{ img3DFileUrl: 'a.png' }, false, '请填写文字或选择图片/视频、全景图'],
  [{ videoFileUrls: ['a.mp4', 'b.mp4'] }, false, '只能上传1个视频'],
  [{ videoFileUrls: ['a.pdf'] }, false, '视频格式不正确'],
  [pickedMedia(['a.mp4', 'b.mp4', 'c.pdf']), false, ''],
])('a draft with %j', (part, isUploading, refusal) => {
  expect(draftRefusal({ ...draftOf(), ...part }, daily, isUploading)).toBe(refusal)
})

test.each([
  [
    {
      json: JSON.stringify([{ type: 'web', value: { value: 'https://x', image: 'p.png' } }]),
      description: '桃',
    },
    [
      { type: 'text', value: '桃' },
      { type: 'link', value: 'https://x', image: 'p.png', is3D: true },
    ],
  ],
  [{ fileUrls: ['a.png'] }, [{ type: 'image', value: 'a.png' }]],
  [{ json: '{', description: '桃' }, []],
])('an edit writes back what the post holds: %#', (post, blocks) => {
  expect(JSON.parse(postBody(draftOf(post), daily, {}).json)).toEqual(blocks)
})

test('only a main store asks for copies', () => {
  const draft = draftOf({ syncBranchCodes: ['M2'] })
  expect(postBody(draft, daily, { merchantType: 'mainStore' }).syncToBranch).toBe(true)
  expect(postBody(draft, daily, { merchantType: 'merchant' })).not.toHaveProperty('syncToBranch')
})

test("an older post's goods must be put right before they are confirmed", () => {
  expect(choiceRefusal(Array(7).fill({}))).toBe('最多选择6个商品，请移除多余商品')
  expect(choiceRefusal([{ typeCode: 'inreward' } as GoodsEvent])).toBe('不能携带名片商城商品')
})

test.each([
  ['', true, '请填写分类名称'],
  ['五个字 名', true, '分类名称不能超过4个字'],
  ['果 园', true, '分类名称不能包含空格'],
  ['果园', true, '自定义类型个数不能大于30个'],
  ['日常', false, '分类名称重复'],
  ['果园', false, ''],
])('with 30 custom types, the name "%s", new: %s', (name, isNew, refusal) => {
  expect(nameRefusal(name, [daily, ...Array.from({ length: 30 }, (_, n) => custom(n))], isNew)).toBe(refusal)
})

test('a new type takes the largest place', () => {
  expect([sortOfNewType([daily]), sortOfNewType([0, 3, 1].map(custom))]).toEqual([0, 3])
})

test.each([
  [0, -1],
  [450, 1],
  [850, 1],
  [900, -1],
  [1000, 3],
])('scrolled to %i, block %i plays', (offset, index) => {
  const videos = new Map([
    [3, { y: 1200, height: 300 }],
    [1, { y: 800, height: 300 }],
  ])
  expect(videoInView(videos, offset, 600)).toBe(index)
})
