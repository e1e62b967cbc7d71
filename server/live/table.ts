import { table } from '../core/table'

/**
 * The live rooms of the demo world. `film` loops while a room is on air, `minutes` are used/held, and
 * `recorder` is the state of the recording service.
 */
export const roomTable = table(
  ['id', 'shop', 'title', 'icons', 'state', 'film', 'minutes', 'recorder'] as const,
  `
  9001 | M1001 | 果园直播 现摘现发       | peach basket              | live      | fruit |           | 1
  9002 | M1007 | 跑鞋实测 踩水看排水     | running-shoe sweat-droplets | live    | shoes |           | 1
  9003 | M1008 | 换季衣橱 一衣三穿       | dress coat                | live      | shoes |           | -1
  9004 | M1002 | 炒茶师傅的一下午        | teapot herb               | live      | tea   |           | 1
  9005 | M1010 | 录音棚里的耳机对比      | headphone studio-microphone | live    | music |           | 0
  9006 | M1020 | 码头收船 第一网         | crab sailboat             | recording |       |           | 1
  9007 | M1009 | 会员专场 沙发内部价     | couch-and-lamp            | private   | music |           | 1
  9008 | M1018 | 未设置                  | teddy-bear balloon        | closed    |       | 31/90     | 1
  9009 | M1016 | 后厨炒底料              | pot-of-food hot-pepper    | banned    |       |           | 1
  9010 | M1019 | 全家福怎么拍            | camera framed-picture     | closed    |       | 60/60     | 1
  9011 | M1003 | 今日新品试喝            | bubble-tea lemon          | closed    |       | 2160/6000 | 1
`,
)

export const recordingTable = table(
  ['room', 'name', 'icons', 'film'] as const,
  `
  9001 | 脐橙开园第一天 | tangerine basket   | fruit
  9001 | 草莓蛋糕现场做 | strawberry shortcake | cake
  9001 | 一起喝水果茶   | teapot lemon       | tea
  9006 | 码头收船 第一网 | crab sailboat     | fruit
`,
)

export const precastTable = table(
  ['room', 'title', 'icons', 'days'] as const,
  `
  9001 | 车厘子到港专场 | cherries wrapped-gift | 2
  9001 | 年货礼盒预订   | wrapped-gift pear     | 9
`,
)

/** User ids, by room. */
export const demoAdmins: Record<string, string[]> = { 9001: ['1006'] }
export const demoMutes: Record<string, string[]> = { 9001: ['3004', '3005', '3006'] }
