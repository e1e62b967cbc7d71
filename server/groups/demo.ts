/** The runners of 步云, and the applications to join groups. */
import { HOUR } from '../../app/core/utils/dates'
import { cards } from '../cards/cards'
import { words } from '../core/table'
import { people } from '../people/people'
import { portrait } from '../pictures/address'
import { groupApplications, groups } from './store'

const RUNNING_CLUB = { merchantCode: 'M1007', groupId: '100003', size: 25 }
/** The demo card that the runners' cards are copied from. */
const MODEL_HOLDER = '3009'

const NAMES = words(
  '安然 包小天 蔡一帆 丁宁 范晓雨 高远 韩露 贾明 孔乐 李四 马跃 倪虹 欧阳朔 潘越 钱多多 任飞 孙畅 田野 王晴 徐风 杨帆 张三 ' +
    '艾青禾 毕成 崔健行 戴云 鄂小江 傅山 龚琳 胡杨 金晨曦 康桥 林间 孟夏 聂远航 彭程 齐步 阮星 宋词 陶然 吴双 谢桥 余味 赵千里 张弛 7号跑者 leo',
)
const ICONS = words('man-running-light woman-light fox panda girl-light man-light rabbit tiger cat frog bird')

const runners = NAMES.map((name, place) => ({
  id: String(7101 + place),
  name,
  phone: String(13_600_007_101 + place),
  headimg: portrait(ICONS[place % ICONS.length]),
}))

people.alsoSeed(all => {
  const model = all.get(MODEL_HOLDER)!
  for (const { id, name: nickname, phone, headimg } of runners) {
    const user = { ...model.user, id, code: `U${id}`, username: phone, phone, nickname, headimg }
    all.set(id, { id, phone, password: model.password, pin: model.pin, user })
  }
})

cards.alsoSeed(all => {
  const cardOf = (userId: string, merchantCode: string) =>
    [...all.values()].find(card => card.userId === userId && card.merchantCode === merchantCode)!
  const model = cardOf(MODEL_HOLDER, RUNNING_CLUB.merchantCode)
  for (const { id, ...own } of runners)
    all.set(id, { ...model, ...own, id, userId: id, userCode: `U${id}`, email: '', wx: '', hot: 0 })
  Object.assign(cardOf('1005', 'M1002'), { name: '小满爱喝茶', headimg: portrait('rabbit') })
})

groups.alsoSeed(all => {
  all.get(RUNNING_CLUB.groupId)!.affiliations.length = RUNNING_CLUB.size
  all.get('100001')!.admins = ['3001']
})

groupApplications.alsoSeed((all, world) => {
  runners.slice(0, 18).forEach(({ id: userId }, place) => {
    const merchantCode = place < 15 ? 'M1001' : 'M1003'
    const status = ([2, 2, 1] as const)[place] ?? 0
    // An applicant who was agreed to is a member.
    const applicant = status === 1 ? '3003' : userId
    const createdTime = world.now() - (40 - place) * HOUR
    all.push({ id: String(place + 1), merchantCode, clerkId: '', userId: applicant, status, createdTime })
  })
})
