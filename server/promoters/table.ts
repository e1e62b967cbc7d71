import { table, words } from '../core/table'

export const STAR = '6001'
export const CONFIRMED_AGENT = '6002'
export const PROVISIONAL_AGENT = '6003'
export const UPGRADABLE = '6004'
export const REFUSED_AGENT = '6005'
/** A promoter under the confirmed agent. */
export const SECOND_LEVEL = '6011'
export const FORMER = '6030'

/** The demo promoters. Those without a nickname are in the table of people; `shops` counts their enterprises. */
export const promoterTable = table(
  ['id', 'under', 'role', 'shops', 'nickname', 'icon'] as const,
  `
  6001 |      | star     | 21 |        |
  6002 | 6001 | agent    | 4  |        |
  6003 | 6001 | agent    | 2  |        |
  6004 | 6001 | promoter | 3  |        |
  6005 | 6001 | refused  | 3  |        |
  6006 | 6001 | promoter | 2  | 白若云 | woman-singer-light
  6007 | 6001 | promoter | 2  | 高远   | man-running-light
  6008 | 6001 | promoter | 2  | 丁一鸣 | man-student-light
  6009 | 6001 | promoter | 1  | 余小鹿 | girl-light
  6010 | 6001 | promoter | 1  | 石磊   | man-mechanic-light
  6011 | 6002 | promoter | 2  | 乔安   | woman-light
  6012 | 6002 | promoter | 2  | 贺南   | man-light
  6013 | 6002 | promoter | 1  | 尹朵   | woman-cook-light
  6014 | 6002 | promoter | 1  | 邵东来 | man-cook-light
  6015 | 6002 | promoter | 1  | 傅晓   | woman-teacher-light
  6016 | 6002 | promoter | 1  | 段誉之 | man-artist-light
  6017 | 6003 | promoter | 2  | 阮青   | woman-artist-light
  6018 | 6003 | promoter | 1  | 雷鸣   | man-farmer-light
  6019 | 6003 | promoter | 1  | 柳依依 | woman-farmer-light
  6020 | 6003 | promoter | 1  | 毕胜   | man-teacher-light
  6021 | 6004 | promoter | 1  | 简宁   | woman-office-worker-light
  6022 | 6004 | promoter | 1  | 常青   | old-man-light
  6023 | 6005 | promoter | 1  | 路遥知 | man-technologist-light
  6024 | 6006 | promoter | 1  | 米粒   | rabbit
  6025 | 6006 | promoter | 1  | 舟舟   | panda
  6026 | 6007 | promoter | 1  | 安然   | fox
  6030 |      | former   | 2  |        |
`,
)

const trades = table(
  ['tag', 'word', 'icons'] as const,
  `
  fruit      | 果园 | peach grapes lemon strawberry
  bakery     | 烘焙 | shortcake croissant cookie bread
  restaurant | 小馆 | steaming-bowl pot-of-food hot-pepper leafy-green
  plants     | 花艺 | potted-plant rose hibiscus bouquet
  women      | 衣橱 | dress coat handbag high-heeled-shoe
  pets       | 宠物 | dog cat bone paw-prints
  tea        | 茶舍 | teapot herb teacup-without-handle honey-pot
`,
)
const NAMES = words('松间 晴川 半亩 云栖 南风 拾味 望山 初禾 溪畔 长乐 白露')
const CITIES = ['杭州', '成都', '广州']
const SURNAMES = [...'赵钱孙李吴郑王卫杨朱']
const SMART_CARD = 4
const EXPIRED = [18, 19, 20]

/** The small enterprises that the demo promoters have brought in, the star's first. */
export const promotedTable = promoterTable
  .flatMap(({ id, shops }) => Array.from({ length: Number(shops) }, (_, own) => ({ promoterId: id, own })))
  .map(({ promoterId, own }, place) => {
    const { tag, word, icons } = trades[place % trades.length]
    const city = CITIES[place % CITIES.length]
    const shortName = NAMES[place % NAMES.length] + word
    const isExpired = EXPIRED.includes(place)
    const isCard = place === SMART_CARD
    const owner = `${SURNAMES[place % SURNAMES.length]}掌柜`
    return {
      promoterId,
      ownerId: String(6101 + place),
      /** Days since the check-in. */
      ago: isExpired ? 300 + place * 5 : promoterId === STAR ? 3 + own * 17 : 8 + (place % 9) + own * 55,
      row: {
        city,
        tag,
        icons,
        owner,
        shortName,
        code: `M${6101 + place}`,
        type: isCard ? '365' : place % 4 === 2 ? '365store' : 'merchant',
        status: isExpired ? '3' : '1',
        name: isCard ? `${owner}的智能名片` : `${city}${shortName}有限公司`,
        address: `人民路${place * 7 + 12}号`,
        intro: `街坊们常来的${word}。`,
      },
    }
  })
