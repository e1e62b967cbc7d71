import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { listen } from '../../core/events'
import { exampleClaim, exampleOrder } from '../../core/examples/exampleOrder'
import type { NavView } from '../../core/types/navigation'
import type { BatchOrder } from '../../core/types/order'
import { OrderAddressBlock } from './OrderAddressBlock'
import { OrderAfterSaleInfoBlock } from './OrderAfterSaleInfoBlock'
import { OrderLogisticsBlock } from './OrderLogisticsBlock'
import { OrderPriceGoodsBlock } from './OrderPriceGoodsBlock'
import { OrderSerialCodeBlock } from './OrderSerialCodeBlock'
import { OrderUserBlock } from './OrderUserBlock'
import { OrderVoucherCodeBlock } from './OrderVoucherCodeBlock'

const virtual = { typeCode: 'virtual', productTypeCode: 'virtual' } as const
const estate = { typeCode: 'estate', productTypeCode: 'estate' } as const
const seller = { userNickname: '周启明', userPhone: '139' } as BatchOrder['onshelfStore']
const sent = { variables: [{ keyName: 'tracking_number', value: 'SF1' }] } as Partial<BatchOrder>
const agency = { onshelfStoreCode: 'S2', addressType: 'merchant' } as const

const user = (order: BatchOrder) => <OrderUserBlock data={order} />
const sellersUser = (order: BatchOrder) => <OrderUserBlock data={order} role="merchant" />
const code = (order: BatchOrder) => <OrderSerialCodeBlock data={order} orderRoleType="customer" />
const agentsCode = (order: BatchOrder) => (
  <OrderSerialCodeBlock data={order} orderRoleType="merchant" merchantCode="S2" />
)
const address = (order: BatchOrder) => <OrderAddressBlock data={order} orderRoleType="customer" />
const voucher = (order: BatchOrder) => <OrderVoucherCodeBlock data={order} />
const parcel = (order: BatchOrder) => <OrderLogisticsBlock data={order} />
const goods = (order: BatchOrder) => <OrderPriceGoodsBlock data={order} orderRoleType="customer" />
const claim = (order: BatchOrder) => <OrderAfterSaleInfoBlock data={order} line={order.items[0]} />
const receipt = { typeCode: 'upload_return_info', content: '{}', url: '["a.jpg"]' } as const
const numbered = (trackingNumber: string) => ({ ...receipt, content: JSON.stringify({ trackingNumber }) })

type Case = [string, (order: BatchOrder) => ReactElement, Parameters<typeof exampleOrder>[0], string | null]

const cases: Case[] = [
  ['a contact without a name is none', user, { line: virtual, phone: '138' }, null],
  [
    'estate names its seller',
    user,
    { line: estate, linkman: '张三', phone: '1', onshelfStore: seller },
    '周启明 139',
  ],
  [
    'the seller of estate reads who ordered',
    sellersUser,
    { line: estate, linkman: '张三', phone: '1', onshelfStore: seller },
    '张三 1',
  ],
  ['unpaid serial code', code, { line: virtual, status: 1 }, '待付款无法查看！'],
  ['serial code to come', code, { line: virtual }, '卖家暂未提供串码！'],
  ['serial code of a supplier', agentsCode, { ...agency, line: virtual }, '厂家暂未提供串码！'],
  ['serial code', code, { ...sent, line: virtual }, 'SF1'],
  ['collected after all', address, { toShop: 1, address: '文三路' }, '到店自提'],
  ['place of a service', address, { line: { typeCode: 'service' }, addressType: 'merchant' }, '核销地址'],
  ['place of virtual goods', address, { line: virtual }, '活动地址'],
  ['goods on their way to the agent', voucher, agency, '***** ***** *****'],
  ['voucher', voucher, { ...agency, isSigned: 1 }, '100000000001'],
  ['no parcel before the payment', parcel, { ...sent, status: 1 }, null],
  ['parcel without news', parcel, sent, '暂无物流信息'],
  ['an after-sale can begin', goods, {}, '发起售后'],
  ['a refused one can begin again', goods, { line: { afterSale: exampleClaim({ status: 3 }) } }, '发起售后'],
  ['an open one can end', goods, { status: 5, line: { afterSale: exampleClaim() } }, '取消申请'],
  [
    'a claim of a kind unheard of',
    claim,
    {
      line: {
        afterSale: exampleClaim({ typeCode: 'exchange_order' as 'return_order', typeCodeName: '换货' }),
      },
    },
    '换货理由',
  ],
  [
    'photos of goods on their way back',
    claim,
    { line: { afterSale: exampleClaim({ replys: [receipt] }) } },
    '寄回凭证',
  ],
  [
    'the corrected number of goods on their way back',
    claim,
    { line: { afterSale: exampleClaim({ replys: [numbered('SF1'), numbered('SF2')] }) } },
    'SF2',
  ],
]

test.each(cases)('%s', (_, block, changes, text) => {
  render(block(exampleOrder(changes)))
  if (text) expect(screen.getByText(text)).toBeTruthy()
  else expect(screen.toJSON()).toBeNull()
})

test('a place opens on the map only where it is known', () => {
  const requests: NavView[] = []
  const stop = listen('NavView', request => requests.push(request))
  const place = { addressType: 'merchant', address: '文三路', lng: 120 } as const
  render(address(exampleOrder({ ...place, lat: 0 })))
  fireEvent.press(screen.getByText('导航'))
  expect(requests).toEqual([])
  screen.unmount()
  render(address(exampleOrder({ ...place, lat: 30 })))
  fireEvent.press(screen.getByText('导航'))
  const location = { addr: '文三路', lng: 120, lat: 30, name: '到店导航' }
  expect(requests).toMatchObject([{ name: 'LocationFullScreen', options: { location } }])
  stop()
})
