import { table } from '../core/table'

/** Parts of an enterprise that its owner lets others manage, by their nicknames. */
const rows = table(
  ['person', 'merchantCode', 'right', 'label'] as const,
  `
  程一诺 | M1001 | event         | 商品管理
  程一诺 | M1001 | customerorder | 订单管理
`,
)

export interface DelegatedRight {
  permission: string
  permissionStr: string
  /** 1: in force. */
  status: number
}

/** What a person may manage in an enterprise that is not his own. */
export const rightsOf = (nickname: string, merchantCode: string): DelegatedRight[] =>
  rows
    .filter(row => row.person === nickname && row.merchantCode === merchantCode)
    .map(({ right, label }) => ({
      permission: `biz:user:merchant:permission:${right}:manage`,
      permissionStr: label,
      status: 1,
    }))
