import { table } from '../core/table'

/** The chat groups of the demo world: 1 of an enterprise, 2 of agents, 3 of partners. */
export const groupTable = table(
  ['groupId', 'type', 'merchantCode', 'name'] as const,
  `
  100001 | 1 | M1001 | 青禾鲜果大家庭
  100002 | 1 | M1002 | 龙坞茶友会
  100003 | 1 | M1007 | 步云跑团
  100004 | 2 | M1004 | 山野集门店代理群
  100005 | 3 | M1001 | 华东区合伙人
`,
)
