import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import * as opening from '../../core/routing/openFor'
import { d } from '../../core/state'
import { countWrite } from '../../core/writes'
import { useShippingAddress } from './useShippingAddress'

const home = {
  id: '1',
  linkman: '林晓岚',
  phone: '13800000001',
  provinceCode: '330000',
  address: '文三路1号',
}
const office = { ...home, id: '2', address: '江南大道2号' }

/** A checkout with its default address, over the buyer's address book. */
const checkout = async (book: object[]) => {
  d.user = { id: '1' } as typeof d.user
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    return succeeded(url.endsWith('/default') ? (book[0] ?? null) : [...book], '', '')
  })
  const listeners: Record<string, () => void> = {}
  const navigation = {
    addListener(event: string, listener: () => void) {
      listeners[event] = listener
      return () => {}
    },
  }
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={navigation as never}>{children}</NavigationContext>
  )
  const onAddress = jest.fn()
  const onNone = jest.fn()
  const { result } = renderHook(() => useShippingAddress({ onAddress, onNone }), { wrapper })
  await act(async () => {})
  /** The buyer visits his address book, changes something and goes back. */
  const visitBook = (change: () => void) =>
    act(async () => {
      listeners.blur()
      change()
      countWrite(Promise.resolve())
      listeners.focus()
    })
  return { result, onAddress, onNone, visitBook }
}

test('an address that the buyer has changed or deleted in his book is not the old one when he comes back', async () => {
  const book = [home, office]
  const { result, onAddress, onNone, visitBook } = await checkout(book)
  await visitBook(() => book.splice(1, 1))
  expect(onAddress.mock.calls).toEqual([[home]])

  const moved = { ...home, provinceCode: '110000' }
  await visitBook(() => book.splice(0, 1, moved))
  expect(result.current.address).toEqual(moved)
  expect(onAddress).toHaveBeenLastCalledWith(moved)

  await visitBook(() => book.splice(0, 1, office))
  expect(result.current).toMatchObject({ address: null, isMissing: true })
  expect(onAddress).toHaveBeenLastCalledWith(null)
  expect(onNone).not.toHaveBeenCalled()
})

test('another default address takes the place of the former one, but not of one that the buyer has picked', async () => {
  const book = [{ ...home, isDefault: 1 }, office]
  const { result, visitBook } = await checkout(book)
  const makeDefault = (id: string) =>
    visitBook(() => book.splice(0, 2, ...book.map(one => ({ ...one, isDefault: one.id === id ? 1 : 0 }))))
  await makeDefault('2')
  expect(result.current.address).toMatchObject(office)

  jest.spyOn(opening, 'openFor').mockResolvedValue(book[0])
  await act(() => result.current.pick())
  await makeDefault('1')
  await makeDefault('2')
  expect(result.current.address).toMatchObject(home)
})

test('an order waits when another phone has changed its address, until the buyer has seen the new one', async () => {
  const book = [home]
  const { result, onNone } = await checkout(book)
  const renew = () => act(() => result.current.renew())
  expect(await renew()).toBe('')
  book[0] = { ...home, phone: '13700000099' }
  expect(await renew()).toBe('收货地址已修改，请确认后再提交')
  expect(await renew()).toBe('')
  book.length = 0
  expect(await renew()).toBe('收货地址已删除，请重新选择')
  expect(onNone).toHaveBeenCalledTimes(1)
  expect(result.current.address).toBeNull()
})

test('the first address that was saved elsewhere counts at the return', async () => {
  const book: object[] = []
  const { result, visitBook } = await checkout(book)
  await visitBook(() => book.push(home))
  expect(result.current.address).toEqual(home)
  await visitBook(() => book.pop())
  expect(result.current.address).toBeNull()
  await visitBook(() => book.push(office))
  expect(result.current.address).toEqual(office)
})
