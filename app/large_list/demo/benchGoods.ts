import { w1 } from '../../component/screenScale'
import { HOST } from '../../core/config'
import type { DemoGoods } from './galleryCalls'

const kinds = [
  ['高山乌龙茶礼盒', 'teacup-without-handle.herb'],
  ['手工羊毛围巾', 'scarf.snowflake'],
  ['儿童防晒帽', 'womans-hat.sun'],
  ['陶瓷咖啡杯两只装', 'hot-beverage.croissant'],
  ['阿克苏苹果五斤', 'red-apple.green-apple'],
  ['无线降噪耳机', 'headphone.musical-note'],
]

const goods: DemoGoods[] = Array.from({ length: 10_000 }, (_, id) => {
  const [name, icons] = kinds[id % kinds.length]
  return {
    id,
    name: `${name} ${id + 1}`,
    price: 990 + ((id * 3700) % 90_000),
    sold: (id * 131) % 5000,
    picture: `${HOST}/pictures/goods/${icons}/${id % 7}.png`,
  }
})

export type BenchGoods = DemoGoods & { height: number }

export const benchRows: BenchGoods[] = goods.map(one => ({ ...one, height: w1(120) }))
export const benchCards: BenchGoods[] = goods.map(one => ({
  ...one,
  height: w1(230 + ((one.id * 53) % 5) * 20),
}))
