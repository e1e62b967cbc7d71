import type { Tag } from '../../app/core/types/basics'
import { table } from '../core/table'
import { iconPhoto } from '../pictures/address'

/** Industries with the ones below them, each `code name icon`. */
const rows = table(
  ['industry', 'below'] as const,
  `
  food     食品生鲜 red-apple        | fruit 水果 peach, tea 茶叶 teapot, snack 零食特产 cookie, bakery 烘焙糕点 shortcake, seafood 海鲜水产 shrimp, drinks 茶饮咖啡 bubble-tea
  fashion  服饰鞋包 dress            | women 女装 dress, men 男装 t-shirt, shoes 鞋靴 running-shoe, bags 箱包 handbag
  beauty   美妆个护 lipstick         | makeup 彩妆 lipstick, skincare 护肤 lotion-bottle
  home     家居生活 couch-and-lamp   | furniture 家具 couch-and-lamp, kitchen 厨具 cooking, plants 绿植花艺 potted-plant
  digital  数码家电 laptop           | audio 影音 headphone, computers 电脑办公 laptop, phones 手机通讯 mobile-phone
  family   母婴玩具 teddy-bear       | baby 婴童用品 baby-bottle, toys 玩具 teddy-bear
  catering 餐饮美食 pot-of-food      | hotpot 火锅 pot-of-food, restaurant 家常菜 steaming-bowl
  service  生活服务 camera           | photo 摄影写真 camera, fitness 运动健身 person-lifting-weights-light, pets 宠物服务 dog, card 职业顾问 briefcase
  culture  图书文创 books            | books 图书 books, stationery 文具 pencil
  estate   房产置业 house            | newHouse 新房 building-construction, decoration 装修 paintbrush
  official 公共事务 classical-building | community 社区服务 houses, museum 文化场馆 framed-picture
`,
)

const tag = (text: string, subs: Tag[] = []): Tag => {
  const [code, name, picture] = text.trim().split(/\s+/)
  const icon = iconPhoto(picture)
  return { id: code, code, name, icon, icons: [{ type: 'icon', url: icon }], subs }
}

/** The industry tree. Public affairs are the branch `official`. */
export const industries: Tag[] = rows.map(({ industry, below }) =>
  tag(
    industry,
    below.split(',').map(one => tag(one)),
  ),
)

const all = industries.flatMap(one => [one, ...one.subs!])

export const industry = (code: string): Tag => {
  const found = all.find(one => one.code === code)
  if (!found) throw new Error(`no industry ${code}`)
  return found
}

/** The code of the tree's root; it stands for every industry. */
export const ROOT = 'merchant'

/** Whether an industry is the wanted one or lies below it. */
export const isWithin = (code: string, wanted: string): boolean =>
  wanted === ROOT ||
  code === wanted ||
  industries.some(one => one.code === wanted && one.subs!.some(sub => sub.code === code))

export const isOfficial = (code: string): boolean => isWithin(code, 'official')
