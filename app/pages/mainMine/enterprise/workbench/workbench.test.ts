/*
 * Checks the gates, the pending line and the entry blocks of the workbench by running tables of
 * cases through them. Gate cases lay a few fields over a record in force, and the refusal is
 * flattened to one string, so a row reads as what the user is told. Entry cases collect the names
 * from all three blocks and compare the order as well as the content.
 */
import type { AuditedEnterprise } from '../../../../core/types/enterprise'
import type { StepInfo } from '../../../../core/types/user'
import { type Facts, managementEntries, otherEntries, secondaryEntries } from './entries'
import {
  bothGates,
  checkMerchantCheckInStatus,
  checkMerchantTypeStatus,
  liveGate,
  renewalGate,
  sourcesGate,
  upgradeGate,
} from './gates'
import { pendingText } from './pending'

/**
 * The base record passes the check-in and type gates: status 1 is in force and dataStatus 1 is
 * complete. Its null merchantTypeAudit does no harm, because the check-in gate returns before
 * reading that field.
 */
const inForce = {
  merchantType: 'merchant',
  status: 1,
  merchantTypeStatus: 1,
  dataStatus: 1,
  merchantTypeAudit: null,
}
/**
 * Later fields win, even an explicit undefined. That lets one row replace the null
 * merchantTypeAudit by undefined, which gets the audit alert where null is refused in silence.
 */
const record = (fields: object) => ({ ...inForce, ...fields }) as AuditedEnterprise
/**
 * Status 2 passes the type gate, so a refusal from `both` on this record comes from the check-in
 * gate.
 */
const audited = { merchantTypeStatus: 2, merchantTypeAudit: 'merchant', statusAudit: 2 }
const OPEN = { status: 0 } as StepInfo
const PAID = { status: 1 } as StepInfo

const gates = {
  checkIn: checkMerchantCheckInStatus,
  type: checkMerchantTypeStatus,
  both: bothGates,
  renewal: renewalGate,
  upgrade: upgradeGate,
  sources: sourcesGate,
  live: liveGate,
}

// Rows with two reasons to refuse fix which one wins. A hidden enterprise with failed documents
// reads "taken down", since that rule is asked first, and a personal enterprise hears of its type
// before its open order.
test.each<[keyof typeof gates, object | 'loading' | 'failed', StepInfo | null, string]>([
  ['both', {}, OPEN, 'opens'],
  ['live', 'loading', null, '企业数据获取中！'],
  ['type', 'failed', null, '企业数据获取失败！'],
  ['checkIn', { merchantTypeStatus: 0 }, null, '企业已注销！'],
  ['checkIn', { ...audited, merchantTypeStatus: -1 }, null, ''],
  ['checkIn', { ...audited, merchantTypeStatus: -1, statusAudit: 0 }, OPEN, '审核中，功能暂未开放'],
  ['renewal', { dataStatus: 0 }, null, '资料未完善，请尽快完善 前去完善'],
  ['both', { ...audited, dataStatus: 0 }, null, '审核中，请尽快完善资料 前去完善'],
  ['both', { ...audited, merchantTypeAudit: null }, null, ''],
  ['both', { ...audited, merchantTypeAudit: undefined }, null, '审核中，功能暂未开放'],
  ['both', { ...audited, statusAudit: 1 }, null, ''],
  ['both', { ...audited, merchantTypeStatus: 4, statusAudit: -1 }, null, '审核失败，请重新上传资料 重新上传'],
  ['checkIn', { merchantTypeStatus: 3 }, null, 'opens'],
  ['sources', { merchantTypeStatus: 3 }, null, '企业已过期！'],
  ['type', { merchantTypeStatus: 2 }, null, 'opens'],
  ['type', { merchantTypeStatus: -1 }, null, '未入驻企业！'],
  ['type', { merchantTypeStatus: 4 }, null, '企业审核不通过！'],
  ['type', { merchantTypeStatus: 9 }, null, ''],
  ['renewal', { merchantTypeStatus: 3 }, PAID, 'opens'],
  ['renewal', {}, OPEN, '存在进行中的续费/升级线上缴纳，请完成缴费或终止缴费 前往查看'],
  ['upgrade', { natureSrc: 0 }, OPEN, '个人企业不允许升级品牌厂家，请在企业信息中修改入驻类型 前去修改'],
  ['sources', { hidden: 1, docsAudit: -1 }, null, 'taken down'],
  ['sources', { docsAudit: -1 }, null, '资料审核未通过，无法使用该功能 前去完善'],
  ['live', { hidden: 1 }, null, 'taken down'],
  ['live', { status: 4 }, null, '名片所属企业被拒绝'],
])('the gate %s, for %j with the fee order %j: %s', (gate, fields, feeOrder, expected) => {
  const refusal = gates[gate](typeof fields === 'string' ? fields : record(fields), feeOrder)
  // The title is left out, so no row checks it. Status 9 has no toast text and therefore gives "".
  const words = [refusal?.toast, refusal?.alert, refusal?.remedy?.label, refusal?.isTakenDown && 'taken down']
  // Null means the gate opens, while an empty refusal is still an object and reads "". The two
  // must stay distinct.
  expect(refusal ? words.filter(Boolean).join(' ') : 'opens').toBe(expected)
})

test.each([
  [0, 0, 0, ''],
  [3, 0, 2, '待处理：3笔订单、2条名片申请'],
  [0, 1, 0, '待处理：1条代理申请'],
])('%s orders, %s agencies and %s cards read "%s"', (taskCount, agentCount, clerkCount, text) => {
  expect(pendingText({ taskCount, agentCount, clerkCount })).toBe(text)
})

/**
 * Null fields stand for a record that is not there, and reach the blocks as null.
 */
const names = (fields: object | null, branchSources?: string) => {
  const facts: Facts = {
    record: fields && record(fields),
    user: null,
    branchSources,
    hasServices: false,
    counts: {},
  }
  return [managementEntries, secondaryEntries, otherEntries].flatMap(block =>
    block(facts).map(({ name }) => name),
  )
}

test('a public body has neither trade nor fees', () => {
  expect(names({ merchantType: 'official', official: 1 })).toEqual(['企业展示', '企业信息'])
})

// The branch setting matters to a branch store only: "0" takes 货源管理 from it but leaves it to a
// merchant.
test.each([
  [null, undefined, []],
  [{ merchantType: '365store' }, undefined, ['商品管理']],
  [{ merchantType: 'merchant' }, '0', ['商品管理', '货源管理']],
  [{ merchantType: 'branchStore' }, '1', ['商品管理', '货源管理', '人脉雷达']],
  [{ merchantType: 'branchStore' }, '0', ['商品管理', '人脉雷达']],
])('%j with the branch setting %s has %j', (fields, branchSources, expected) => {
  const byType = ['商品管理', '货源管理', '人脉雷达']
  // The filter keeps the order of the entries, not that of `byType`, so a changed order fails too.
  expect(names(fields, branchSources).filter(name => byType.includes(name))).toEqual(expected)
})
