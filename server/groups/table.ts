import { table } from '../core/table'
import { piece } from '../core/world'

/** The chat groups of the demo world: 1 of an enterprise, 2 of agents, 3 of partners. `guests` are members beside the staff, or in a group of agents beside the owner. */
export const groupTable = table(
  ['groupId', 'type', 'merchantCode', 'name', 'guests'] as const,
  `
  100001 | 1 | M1001 | 青禾鲜果大家庭   |
  100002 | 1 | M1002 | 龙坞茶友会       |
  100003 | 1 | M1007 | 步云跑团         |
  100004 | 2 | M1004 | 山野集门店代理群 | 2005 2006
  100005 | 3 | M1001 | 华东区合伙人     |
  100006 | 1 | M1004 | 山野集总店群     |
  100007 | 1 | M1005 | 山野集锦里店群   | 2004
`,
)

/** The enterprise group of each enterprise, which its cards name. */
export const enterpriseGroupIds = piece(
  () =>
    new Map<string, string | undefined>(
      groupTable.filter(row => row.type === '1').map(row => [row.merchantCode, row.groupId]),
    ),
)
