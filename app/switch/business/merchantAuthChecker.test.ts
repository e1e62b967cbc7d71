import { CHECKING_TEXT } from '../../core/merchantTypes'
import { merchantAuthChecker } from './merchantAuthChecker'

const ask = (record: any) => {
  merchantAuthChecker.initData(record)
  const { status, data, contentText } = merchantAuthChecker.getAuthInRoutes()
  return [status, data, CHECKING_TEXT.indexOf(contentText)]
}

test.each([
  ['in force, data passed', { merchantTypeStatus: 1, dataStatus: 1 }, [true, '获取成功', -1]],
  ['audit of the data in progress', { merchantTypeStatus: 1, dataStatus: 2 }, [true, '获取成功', -1]],
  ['data not audited', { merchantTypeStatus: 1, dataStatus: 0 }, [false, '企业资料问题', 0]],
  ['taken off the shelf', { merchantTypeStatus: 1, dataStatus: 1, hidden: 1 }, [false, '客服下架', -1]],
  [
    'off the shelf and expired: the state has the last word',
    { merchantTypeStatus: 3, dataStatus: 1, hidden: 1 },
    [false, '当前企业的状态不对', -1],
  ],
  [
    'type refused',
    { merchantTypeStatus: 4, merchantTypeAudit: 'merchant', statusAudit: -1 },
    [false, '企业资料问题', 3],
  ],
  ['no record', undefined, [false, '获取成功', -1]],
])('%s', (_, record, expected) => {
  expect(ask(record)).toEqual(expected)
})

test('an unpaid enterprise may go on with its open fee order only', () => {
  merchantAuthChecker.initData({ merchantTypeStatus: -1, merchantTypeAudit: null })
  expect(merchantAuthChecker.isCanContinuation(null).status).toBe(false)
  merchantAuthChecker.initData({ merchantTypeStatus: 1, dataStatus: 1 })
  expect(merchantAuthChecker.isCanContinuation(null).status).toBe(true)
})
