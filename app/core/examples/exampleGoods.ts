import type { Enterprise } from '../types/enterprise'
import type { GoodsEvent } from '../types/goods'
import type { ProductSpecGroup } from '../types/sku'
import type { SourceRecord } from '../types/source'

/** Goods for tests: shoes in two colours and two sizes, of which one combination is missing. */
export const specs: ProductSpecGroup[] = [
  {
    name: '尺码',
    productSpecs: [
      { code: 's1', specCode: 'size', value: 'L' },
      { code: 's2', specCode: 'size', value: 'M' },
    ],
  },
  {
    name: '颜色',
    productSpecs: [
      { code: 'c1', specCode: 'color', value: '深空 灰' },
      { code: 'c2', specCode: 'color', value: '白' },
    ],
  },
]

type Changes = Partial<Omit<GoodsEvent, 'product' | 'merchant'>> & {
  product?: Partial<SourceRecord>
  merchant?: Partial<Enterprise>
}

export const exampleGoods = ({ product, merchant, ...event }: Changes = {}): GoodsEvent =>
  ({
    id: '1',
    code: 'E1',
    typeCode: 'original',
    title: '轻便跑鞋',
    status: 1,
    addressType: 'user',
    endTime: Date.now() + 86_400_000,
    storeCode: 'S1',
    merchant: { code: 'S1', name: '云步鞋店', hidden: 0, status: 1, lng: 113, lat: 23, ...merchant },
    productCode: 'P1',
    onshelfCode: 'O1',
    onshelf: {
      code: 'O1',
      onshelfSkus: [
        { properties: 'color=深空灰&size=L', name: 'L 深空灰', price: 2000, url: 'grey.png' },
        { properties: 'size=L&color=白', name: 'L 白', price: 2500, url: 'white.png', referencePrice: 3000 },
        { properties: 'color=白&size=M', name: 'M 白', price: 2600, url: 'white.png' },
      ],
    },
    originalEventProducts: [{ skuProperties: 'color=深空灰&size=L', discountPrice: 100, price: 0 }],
    ...event,
    product: {
      code: 'P1',
      name: '跑鞋',
      typeCode: 'logistics',
      typeCodeEnum: 'LOGISTICS',
      status: 1,
      storeCode: 'S1',
      store: { status: 1 },
      attachSpecList: null,
      logistictempCode: null,
      skus: [
        { properties: 'color=深空 灰&size=L', price: 1900, stock: 5, weight: 400 },
        { properties: 'size=L&color=白', price: 1900, stock: 2, weight: 400 },
        { properties: 'color=白&size=M', price: 1900, stock: 0, weight: 400 },
      ],
      ...product,
    },
  }) as GoodsEvent
