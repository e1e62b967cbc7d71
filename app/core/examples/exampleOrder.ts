import type { AfterSale, BatchOrder, OrderItem } from '../types/order'

/** An after-sale for tests, just applied for. */
export const exampleClaim = (changes: Partial<AfterSale> = {}): AfterSale => ({
  code: 'A1',
  typeCode: 'refund_order',
  typeCodeName: '仅退款',
  status: 1,
  title: '其它',
  description: '',
  url: '[]',
  createdTime: 0,
  replys: [],
  ...changes,
})

type Changes = Partial<BatchOrder> & { line?: Partial<OrderItem> }

/** An order for tests: one delivered pair of shoes, sold by its own maker S1, paid and not yet sent. */
export const exampleOrder = ({ line, ...order }: Changes = {}): BatchOrder => {
  const items = [
    {
      code: '100000000001',
      typeCode: 'logistics',
      productTypeCode: 'logistics',
      returnAble: 1,
      num: 1,
      price: 2000,
      ...line,
    } as OrderItem,
  ]
  return {
    code: '200000000001',
    status: 2,
    addressType: 'user',
    storeCode: 'S1',
    onshelfStoreCode: 'S1',
    isSigned: 0,
    trackingNumberExist: false,
    variables: [],
    items,
    ...order,
  } as BatchOrder
}
