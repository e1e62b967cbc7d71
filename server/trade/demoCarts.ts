import { table } from '../core/table'
import type { World } from '../core/world'
import type { StoredLine } from './carts'
import { nextCode } from './codes'
import { demoChoices } from './demoChoices'

/** What lies in the carts of the demo world, oldest first. */
const rows = table(
  ['buyer', 'shop', 'goods'] as const,
  `
  1001 | M1001 | 哈密瓜 1, 陕西徐香猕猴桃 1
  1001 | M1019 | 婚纱旅拍 1
  1001 | M1007 | 步云轻跑 4 1, 中筒运动袜 2
  1001 | M1001 | 阳光玫瑰葡萄 2, 丹东九九草莓 1
  1008 | M1003 | 桂花酒酿拿铁 2
  1008 | M1010 | 声野 One 1
  1008 | M1001 | 无锡水蜜桃 2, 赣南脐橙 1, 现切水果拼盘 1
`,
)

export const demoCarts = (world: World): Map<string, StoredLine[]> => {
  const carts = new Map<string, StoredLine[]>()
  for (const { buyer, shop, goods } of rows) {
    const lines = demoChoices(world, shop, goods).map(choice => ({ ...choice, code: nextCode(world) }))
    carts.set(buyer, [...(carts.get(buyer) ?? []), ...lines])
  }
  return carts
}
