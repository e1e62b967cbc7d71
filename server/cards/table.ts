import type { ClerkRole } from '../../app/core/types/card'
import { table } from '../core/table'
import { enterpriseTable } from '../enterprises/table'
import { peopleTable } from '../people/table'

/** Partners of enterprises: 0 shared, 1 business partner. Recruited by whom, unless by the owner. */
const partners = table(
  ['person', 'merchantCode', 'role', 'position', 'recruiter'] as const,
  `
  陆小满   | M1001 | 0 | 鲜果体验官   | 程一诺
  程一诺   | M1001 | 1 | 华东区经理   |
  阿木     | M1001 | 1 | 社区团长     |
  白鹭     | M1001 | 0 | 鲜果体验官   | 阿木
  陈皮     | M1001 | 0 | 鲜果体验官   | 阿木
  冬青     | M1002 | 1 | 茶艺师       |
  周启明   | M1002 | 1 | 茶礼合伙人   |
  陆小满   | M1002 | 0 | 茶友         | 冬青
  格子     | M1002 | 0 | 茶友         | 冬青
  海盐     | M1004 | 1 | 品牌合伙人   |
  江小鱼   | M1004 | 0 | 吃货代表     | 海盐
  柠檬不酸 | M1007 | 1 | 跑团团长     |
  青团     | M1007 | 0 | 跑者         | 柠檬不酸
  山竹     | M1008 | 1 | 穿搭顾问     |
  糖炒栗子 | M1010 | 1 | 音频工程师   |
  雪梨     | M1018 | 0 | 二宝妈妈     |
  孙晓燕 | M1001 | 1 | 区域经理 | 
  吴桐 | M1001 | 1 | 区域经理 | 
  郑海波 | M1001 | 1 | 区域经理 | 
  王可欣 | M1001 | 0 | 鲜果体验官 | 程一诺
  李沐阳 | M1001 | 0 | 鲜果体验官 | 程一诺
  赵雨桐 | M1001 | 0 | 鲜果体验官 | 程一诺
  钱多多 | M1001 | 0 | 鲜果体验官 | 程一诺
  冯小棠 | M1001 | 0 | 鲜果体验官 | 阿木
  卫青山 | M1001 | 0 | 鲜果体验官 | 阿木
  韩露 | M1001 | 0 | 鲜果体验官 | 孙晓燕
  杨帆 | M1001 | 0 | 鲜果体验官 | 孙晓燕
  朱思远 | M1001 | 0 | 鲜果体验官 | 孙晓燕
  许安然 | M1001 | 0 | 鲜果体验官 | 吴桐
  吕一鸣 | M1001 | 0 | 鲜果体验官 | 吴桐
  施文静 | M1001 | 0 | 鲜果体验官 | 
  曹乐天 | M1001 | 0 | 鲜果体验官 | 
  严冬梅 | M1001 | 0 | 鲜果体验官 | 
`,
)

export interface CardRow {
  userId: string
  merchantCode: string
  role: ClerkRole
  position: string
  recruiterId: string | null
}

const idOf = (nickname: string) => peopleTable.find(one => one.nickname === nickname)?.id ?? null

/** The cards with which the demo world starts: the owners' first, then their partners'. */
export const cardTable: CardRow[] = [
  ...enterpriseTable.map(({ owner, code }) => ({
    userId: idOf(owner)!,
    merchantCode: code,
    role: 2 as const,
    position: '创始人',
    recruiterId: null,
  })),
  ...partners.map(({ person, merchantCode, role, position, recruiter }) => ({
    userId: idOf(person)!,
    merchantCode,
    role: Number(role) as ClerkRole,
    position,
    recruiterId: idOf(recruiter),
  })),
]
