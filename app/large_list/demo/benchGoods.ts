import { w1 } from '../../component/screenScale'
import type { DemoGoods } from './galleryCalls'

const names = [
  '高山乌龙茶礼盒',
  '手工羊毛围巾',
  '儿童防晒帽',
  '陶瓷咖啡杯两只装',
  '新疆阿克苏苹果五斤',
  '无线降噪耳机',
]

const goods: DemoGoods[] = Array.from({ length: 10_000 }, (_, id) => ({
  id,
  name: `${names[id % names.length]} ${id + 1}`,
  price: 990 + ((id * 3700) % 90_000),
  sold: (id * 131) % 5000,
}))

export type BenchGoods = DemoGoods & { height: number }

export const benchRows: BenchGoods[] = goods.map(one => ({ ...one, height: w1(120) }))
export const benchCards: BenchGoods[] = goods.map(one => ({
  ...one,
  height: w1(230 + ((one.id * 53) % 5) * 20),
}))
