import type { HouseType } from '../core/types/estate'
import type { GoodsEvent } from '../core/types/goods'
import { houseMedia, mediaTabs, projectMedia, tilePicture } from './estateMedia'
import { dataRefusal } from './goods/deposit'
import { arrayByFillerString, fillerProjectArray, housePrice } from './realEstateUtils'

const project = (attach: object, fileJson = '{"illustration":["a.png"]}') =>
  ({
    title: '云邸',
    fileJson,
    orderRealEstateAttach: { estateExpandModules: [], ...attach },
  }) as unknown as GoodsEvent

test.each([
  [
    {},
    {
      estateStatus: '暂未定',
      preType: '住宅',
      preUnitDesc: '暂无',
      address: '暂无',
      area: 0,
      aroundId: '',
      url: 'a.png',
    },
  ],
  [
    { estateStatus: 1, price: 2680000 },
    { estateStatus: '在售', minProPrice: 2680000 },
  ],
  [{ estateStatus: 2 }, { estateStatus: '待售' }],
])('the summary of a project with %j', (attach, summary) => {
  expect(fillerProjectArray([project(attach)])).toMatchObject([summary])
})

test.each([project({}, 'no json'), project({ estateExpandModules: undefined })])(
  'one unreadable project hides all',
  broken => {
    expect(fillerProjectArray([project({}), broken])).toEqual([])
  },
)

test.each([
  ['[交通,餐饮]', ['交通', '餐饮']],
  ['[交通, 餐饮]', ['交通', ' 餐饮']],
  ['', ['']],
])('the categories of "%s"', (text, parts) => {
  expect(arrayByFillerString(text)).toEqual(parts)
})

test.each([
  ['{"illustration":["a.png","b.mp4"]}', { panoramicUrl: 'p' }, ['VR看房', '视频', '图片']],
  ['{"illustration":["a.png"]}', null, ['图片']],
  ['broken', {}, []],
])('the media tabs of %s with %j', (fileJson, attach, tabs) => {
  expect(mediaTabs(projectMedia(fileJson, attach && { estateExpandModules: [], ...attach }))).toEqual(tabs)
})

test('a house type shows its last video, and on its tile never a video', () => {
  const house = (...urls: string[]) =>
    ({
      coverImg: 'cover',
      medias: urls.map(url => ({ url, type: url.startsWith('v') ? 'video' : 'image' })),
    }) as HouseType
  expect(houseMedia(house('v1', 'p', 'v2'))).toMatchObject({ videoUrl: 'v2', imageData: ['p'] })
  expect([house('v', 'p'), house('v'), house()].map(tilePicture)).toEqual(['p', '', 'cover'])
  expect(
    ['2', 3, undefined].map(sellingPriceType => housePrice({ ...house(), price: 9, sellingPriceType })),
  ).toEqual(['¥9起', null, null])
})

test.each([
  [{ onshelf: { onshelfSkus: [] } }, '林', '1', '获取价格信息失败，请稍后再试'],
  [{}, '', '1', '请填写购买人姓名'],
  [{}, '林', '', '请填写手机号码'],
  [{}, '林', '1', ''],
])('a deposit for %j by "%s", "%s"', (change, name, phone, refusal) => {
  const goods = {
    code: 'E',
    productCode: 'P',
    product: {},
    onshelf: { onshelfSkus: [{ price: 1 }] },
    ...change,
  }
  expect(dataRefusal(goods as unknown as GoodsEvent, name, phone)).toBe(refusal)
})
