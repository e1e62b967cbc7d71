import { table } from '../core/table'

/** The live rooms of the demo world. */
export const roomTable = table(
  ['id', 'shop', 'title', 'icons', 'state'] as const,
  `
  9001 | M1001 | 果园直播 现摘现发       | peach basket              | live
  9002 | M1007 | 跑鞋实测 踩水坑看排水   | running-shoe sweat-droplets | live
  9003 | M1008 | 换季衣橱 一衣三穿       | dress coat                | live
  9004 | M1002 | 炒茶师傅的一下午        | teapot herb               | live
  9005 | M1010 | 录音棚里的耳机对比      | headphone studio-microphone | live
  9006 | M1020 | 码头收船 第一网         | crab sailboat             | recording
  9007 | M1009 | 会员专场 沙发内部价     | couch-and-lamp            | private
  9008 | M1018 | 未设置                  | teddy-bear balloon        | closed
`,
)
