import { NavigationRouteContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { closeDialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { openFor } from '../../core/routing/openFor'
import type { TypedSku } from '../publish/rules/typedSku'
import { applyBatch } from './columns'
import type { EditorSetup } from './editorSetup'
import { discountSetup } from './fixed/discountSkus'
import { offerSetup, sentOfferSkus, typedOfferSkus } from './fixed/offerSkus'
import ProductEditSpecification from './fixed/ProductEditSpecification'
import { publishedSetup } from './fixed/publishedSkus'
import SkuDiscountPriceEditor from './fixed/SkuDiscountPriceEditor'
import { type SourceEditorParams, sentSourceSkus, sourceSetup, typedSourceSkus } from './fixed/sourceSkus'
import { channelSetup, physicalSetup, virtualSetup } from './free/freeSetups'

/** How often a card has been rendered. */
let mockRenders = 0
jest.mock('./view/SkuPicture', () => ({
  PICTURE_SIDE: 46,
  SkuPicture: () => {
    mockRenders++
    return null
  },
}))

const deposit = { productTypeCode: 'deposit', returnAble: 1 } as const
const branch = { has365: false, isBranchStore: true }
const forAgents = physicalSetup({ speType: 'productSource_agent' }, true)
const both = discountSetup({
  activityType: 'discountReward',
  skuArrData: [5000, 7000].map(channelPrice => ({ price: 0, stock: 1, channelPrice })),
})

/** What the editor says when these SKUs are saved. */
const refusalOf = ({ check, refusal }: EditorSetup, typed: Partial<TypedSku>) => {
  const sku = { productSpecs: [], price: '100', stock: '1', ...typed }
  return check(sku)?.text ?? (refusal?.([sku]) || undefined)
}

test.each<[EditorSetup, Partial<TypedSku>, string | undefined]>([
  [physicalSetup({ speType: 'onSelf-original', discountPrice: '100' }, true), {}, '收益必须大于0'],
  [physicalSetup({ speType: 'onSelf-inreward' }, true), { bonus: '0' }, '金额不能为0！'],
  [physicalSetup({ speType: 'onSelf-inreward' }, false), {}, undefined],
  [forAgents, { suggestedPrice: '100' }, '建议价必须大于出厂价'],
  [forAgents, { suggestedPrice: '100.01' }, undefined],
  [virtualSetup({ speType: 'onSelf-original', discountPrice: '100' }, true), {}, '收益必须大于0'],
  [
    virtualSetup({ speType: 'productSource_self_sell', ...deposit }, true),
    { damagePrice: '101' },
    '违约金不能超过出厂价',
  ],
  [
    virtualSetup({ speType: 'productSource_self_sell', isLockInrewardBonus: 1 }, true),
    {},
    '请填写共享合伙提成',
  ],
  [
    virtualSetup({ speType: 'onSelf-inreward' }, true),
    { bonus: 'x', managerBonus: '1' },
    '请填写正确的金额！',
  ],
  [
    virtualSetup({ speType: 'onSelf-inreward' }, true),
    { bonus: '1,200', managerBonus: '0' },
    '收益必须大于0',
  ],
  [
    virtualSetup({ speType: 'onSelf-inreward' }, true),
    { bonus: '８８。５', managerBonus: '-1' },
    '金额不能为负数！',
  ],
  [channelSetup, { price: 'x' }, undefined],
  [offerSetup({ activityType: 'original' }, false), { priceYuan: '100' }, '收益必须大于0'],
  [offerSetup({ activityType: 'original', isSelfSellCopy: true }, false), { priceYuan: '100' }, undefined],
  [offerSetup({ activityType: 'universalRebate' }, false), {}, '请填写全民赚佣'],
  [offerSetup({ activityType: 'inreward', isLockInrewardBonus: true }, false), {}, undefined],
  [publishedSetup({ activityType: 'inreward' }, branch), { bonus: '1' }, '请填写事业合伙人'],
  [publishedSetup({}, branch), { referencePrice: '1 200' }, '请填写正确的金额！'],
  [offerSetup({ activityType: 'original' }, false), { referencePrice: '9,9' }, '请填写正确的金额！'],
  [publishedSetup({ isShowWeight: true }, branch), { weight: '' }, '请填写重量'],
  [sourceSetup({ sourceType: 'agent' }), { suggestedPrice: '100' }, '建议零售价必须大于出厂价'],
  [sourceSetup({}), { price: '990001' }, '价格不能大于990000.00'],
  [sourceSetup({ isLockInrewardBonus: true }), { causePartnerBonus: '-2' }, '金额不能为负数！'],
  [both, { price: '60', priceDis: '55', bonus: '0' }, '原价不能小于渠道价'],
  [both, { priceDis: '80', bonus: '80' }, '佣金金额需要小于折后价'],
  [both, { priceDis: '100', bonus: '0' }, '折后价需要小于原价'],
  [both, { price: '10000000.01', priceDis: '80', bonus: '0' }, '原价不能超过 1千万'],
])('save %#', (setup, typed, message) => {
  expect(refusalOf(setup, typed)).toBe(message)
})

test.each<[string, EditorSetup]>([
  ['physical goods', physicalSetup({ speType: 'onSelf-original' }, true)],
  ['a source for agents', forAgents],
  ['virtual goods for agents', virtualSetup({ speType: 'productSource_agent' }, true)],
  ['a source to sell', offerSetup({ activityType: 'original' }, false)],
  ['published goods', publishedSetup({}, branch)],
  ['a stored source', sourceSetup({ sourceType: 'agent' })],
])('no price of %s may pass the largest', (_, setup) => {
  for (const { field } of setup.columns.filter(one => /^(p|suggestedP)rice$/.test(one.field)))
    expect(refusalOf(setup, { suggestedPrice: '990001', [field]: '990000.01' })).toMatch(/990000\.00$/)
})

const agentGoods = {
  editeType: '代理商品',
  productData: { code: 'P', typeCode: 'logistics', returnAble: 1 },
} as const

test.each<[string, EditorSetup, string[]]>([
  ['a locked price', publishedSetup({ ...agentGoods, isLockSku: 1 }, branch), []],
  [
    'a branch without the commission lock',
    publishedSetup({ ...agentGoods, isLockSku: 1, activityType: 'inreward' }, branch),
    ['price', 'bonus', 'managerBonus'],
  ],
  [
    'the commission lock',
    publishedSetup({ ...agentGoods, isLockInrewardBonus: 1, activityType: 'inreward' }, branch),
    [],
  ],
  ["another's source", offerSetup({ isLockSku: 1 }, false), ['referencePrice']],
  [
    'an own source',
    offerSetup({ isLockSku: 1, bIsSelf_Sell: true }, false),
    ['price', 'stock', 'referencePrice'],
  ],
])('what can be typed with %s', (_, { columns }, fields) => {
  expect(columns.filter(one => !one.isLocked).map(one => one.field)).toEqual(fields)
})

test('an empty batch value changes nothing, except in the editor of channel prices', () => {
  const skus = [{ price: '1', stock: '2', bonus: '3' }]
  expect(applyBatch(skus, { price: '9', bonus: '' })).toEqual([{ price: '9', stock: '2', bonus: '3' }])
  expect(channelSetup.batch!(skus, { price: '9' }).skuArr).toMatchObject([{ price: '9', stock: '' }])
})

test.each<[SourceEditorParams, object]>([
  [{ productTypeCode: 'logistics', logisticstempleData: { chargeType: 1 } }, { weight: 1500 }],
  [{ productTypeCode: 'logistics', logisticstempleData: { chargeType: 2 } }, { weight: '1' }],
  [{ productTypeCode: 'service', logisticstempleData: { chargeType: 1 } }, {}],
  [deposit, { damagePrice: 29 }],
  [{ productTypeCode: 'deposit' }, { damagePrice: 0 }],
])('a stored SKU comes back from the source editor %j with %j', (given, fields) => {
  const params = {
    ...given,
    skuArr: [{ properties: 'a', price: 1999, stock: 5, weight: 1500, damagePrice: 29 }],
  }
  expect(sentSourceSkus(typedSourceSkus(params), params)).toEqual([
    { properties: 'a', price: 1999, stock: '5', ...fields },
  ])
})

test('locked commissions come back as they were, in place of typed ones', () => {
  const locked = { price: 900, stock: 5, sharePartnerBonus: 100, causePartnerBonus: 200 }
  const params = {
    activityType: 'inreward' as const,
    isLockInrewardBonus: true,
    skuArr: [{ ...locked, bonus: 7 }],
  }
  const typed = typedOfferSkus(params)
  expect(sentOfferSkus(typed, params)).toEqual([locked])
  expect(offerSetup(params, false).facts?.(typed[0])).toEqual(['收益：¥6.00'])
})

/** Opens an editor as its form does. The mock is called with its answer. */
const openEditor = <K extends 'ProductEditSpecification' | 'SkuDiscountPriceEditor'>(
  name: K,
  Editor: ComponentType<any>,
  given: object,
) => {
  let params: object = {}
  const stop = listen('NavView', request => {
    params = request.options ?? {}
  })
  const answered = jest.fn()
  openFor(name, given as never).then(answered)
  stop()
  render(
    <NavigationRouteContext value={{ key: 'editor', name, params }}>
      <Editor {...params} />
    </NavigationRouteContext>,
  )
  return answered
}

describe('on the screen', () => {
  const save = () => fireEvent.press(screen.getByText('确认修改'))
  const later = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  test('a keystroke renders one of 219 cards, and a save waits for the first 1,500 ms', async () => {
    const skuArr = Array.from({ length: 219 }, (_, i) => ({ name: `${i}`, price: 100, stock: 1 }))
    const answered = openEditor('ProductEditSpecification', ProductEditSpecification, { skuArr })
    save()
    await act(async () => {})
    expect(answered).not.toHaveBeenCalled()
    later(1500)
    expect(screen.getAllByTestId('skuCard').length).toBeLessThanOrEqual(30)
    mockRenders = 0
    fireEvent.changeText(screen.getAllByLabelText('出厂价')[1], '2')
    expect(mockRenders).toBe(1)
    save()
    await act(async () => {})
    expect(answered.mock.calls[0][0][1].price).toBe(200)
  })

  test("the opener's records are written only when all have passed, and handed back", async () => {
    const toasts: string[] = []
    const stop = listen('toast', ({ message }) => toasts.push(message))
    const skuArrData = [8000, undefined].map(priceDis => ({
      price: 10000,
      priceDis,
      stock: 1,
      channelPrice: 100,
    }))
    const before = structuredClone(skuArrData)
    const answered = openEditor('SkuDiscountPriceEditor', SkuDiscountPriceEditor, { skuArrData })
    save()
    expect([toasts, skuArrData]).toEqual([['请填写折扣价格'], before])
    fireEvent.changeText(screen.getAllByLabelText('折后价')[1], '90')
    fireEvent.press(screen.getByLabelText('返回'))
    expect(dialogs()).toMatchObject([{ description: '内容还没有保存，确定离开吗？' }])
    closeDialog(dialogs()[0])
    later(1000)
    save()
    expect(skuArrData).toMatchObject([
      { discountPrice: 2000, bonus: '' },
      { discountPrice: 1000, priceDis: 9000 },
    ])
    await act(async () => {})
    expect(answered.mock.calls[0][0]).toBe(skuArrData)
    stop()
  })
})
