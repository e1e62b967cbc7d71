import { act, fireEvent, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { CERT, certificationCalls } from '../../core/calls/certification'
import { payOrderCalls } from '../../core/calls/payOrders'
import { dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { withdrawalCalls } from '../calls'
import { BalancePassword } from '../pay/BalancePassword'
import WalletCashWthdrawal, { type WalletCashWthdrawalParams } from './WalletCashWthdrawal'

jest.mock('../../core/settlement')
jest.mock('../pay/BalancePassword', () => ({ BalancePassword: () => null }))

const isCall = (url: string, name: keyof typeof withdrawalCalls) => url.endsWith(withdrawalCalls[name].path)

afterEach(() => jest.restoreAllMocks())

test.each([
  ['still holds is paid to the enterprise', 20_000, 1, 0],
  ['has changed is not sent, and the list behind reloads', 27_500, 0, 1],
])('a shown sum that %s', async (_, packageAmount, sent, reloads) => {
  const reload = jest.fn()
  const stop = listen('rechargeReload', reload)
  const passedWithCard = { status: 2, id: '7', bank: '中国工商银行', bankCard: '62223021' }
  const answer = async (url: string) =>
    succeeded(isCall(url, 'billout_user_pay_all_sum') ? { packageAmount } : passedWithCard, '', '') as never
  const get = jest.spyOn(httpClient, 'get').mockImplementation(answer)
  const post = jest.spyOn(httpClient, 'post').mockImplementation(answer)
  const params: WalletCashWthdrawalParams = {
    allSum: { packageAmount: 20_000 },
    time: 'shown',
    mode: 'merchant',
    licenseData: { status: 2 },
  }
  renderScreen(<WalletCashWthdrawal {...params} />, 'form')
  await screen.findByText('中国工商银行(3021)')
  fireEvent.press(screen.getByText('确认提现'))
  await act(() => screen.UNSAFE_getByType(BalancePassword).props.onPassword())

  const asked = get.mock.calls.find(([url]) => isCall(url, 'billout_user_pay_all_sum'))
  expect(asked?.[1]).toEqual({ time: 'shown', mode: 'merchant' })
  expect(post.mock.calls.filter(([url]) => isCall(url, 'billout_merchant_pay_all'))).toHaveLength(sent)
  expect(reload).toHaveBeenCalledTimes(reloads)
  stop()
})

test('whoever is paid as an enterprise is not asked for a card of his own, although the list behind does not know it', async () => {
  let tellLicence = () => {}
  const licence = new Promise<never>(done => {
    tellLicence = () => done(succeeded({ status: CERT.passed }, '', '') as never)
  })
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (url.endsWith(certificationCalls.authcCertFind.path)) return licence
    const card = { id: '7', bank: '中国工商银行', bankCard: '62223021' }
    return succeeded(url.endsWith(payOrderCalls.bankerCard_list.path) ? [] : card, '', '') as never
  })
  const params: WalletCashWthdrawalParams = {
    allSum: { packageAmount: 900 },
    time: 'shown',
    mode: 'merchant',
    licenseData: { status: CERT.underReview },
  }
  renderScreen(<WalletCashWthdrawal {...params} />, 'form')
  await act(async () => {})
  await act(async () => tellLicence())
  await screen.findByText('中国工商银行(3021)')
  expect(dialogs()).toEqual([])
})

test('an enterprise chosen before its licence turns out to have lapsed is not paid', async () => {
  const card = { id: '7', bank: '中国工商银行', bankCard: '62223021' }
  let tellLicence = () => {}
  const licence = new Promise<never>(done => {
    tellLicence = () => done(succeeded({ status: CERT.refused }, '', '') as never)
  })
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (url.endsWith(certificationCalls.authcCertFind.path)) return licence
    return succeeded(
      url.endsWith(payOrderCalls.bankerCard_list.path) ? [{ ...card, bank: '招商银行' }] : card,
      '',
      '',
    ) as never
  })
  const params: WalletCashWthdrawalParams = {
    allSum: { packageAmount: 900 },
    time: 'shown',
    mode: 'merchant',
    licenseData: { status: 2 },
  }
  renderScreen(<WalletCashWthdrawal {...params} />, 'form')
  fireEvent.press(await screen.findByText('企业账户'))
  await act(async () => dialogs()[0].buttons[1].onPress?.())
  await screen.findByText('中国工商银行(3021)')
  await act(async () => tellLicence())
  await screen.findByText('招商银行(3021)')
  expect(screen.queryByText('收款方')).toBeNull()
})

test.each([
  ['the licence', certificationCalls.authcCertFind.path],
  ['the card', 'merchantBankCard'],
])('an enterprise can be paid although %s could not be loaded at first', async (_, failing) => {
  let isFailing = true
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (isFailing && url.endsWith(failing)) return failed(0, 'http.timeout', '网络不给力') as never
    const passedWithCard = { status: CERT.passed, id: '7', bank: '中国工商银行', bankCard: '62223021' }
    return succeeded(url.endsWith(payOrderCalls.bankerCard_list.path) ? [] : passedWithCard, '', '') as never
  })
  renderScreen(
    <WalletCashWthdrawal allSum={{ packageAmount: 900 } as never} time="shown" mode="merchant" />,
    'form',
  )
  const again = await screen.findByLabelText('重新加载')
  expect(screen.queryByText('请添加银行卡')).toBeNull()
  isFailing = false
  fireEvent.press(again)
  await screen.findByText('中国工商银行(3021)')
  expect(screen.getByText('企业账户')).toBeTruthy()
})

test('nobody is asked to add a card while his cards load', async () => {
  let tellCards = () => {}
  const cards = new Promise<never>(done => {
    tellCards = () => done(succeeded([{ id: 'A', bank: '招商银行', bankCard: '62220001' }], '', '') as never)
  })
  jest.spyOn(httpClient, 'get').mockReturnValue(cards)
  renderScreen(<WalletCashWthdrawal allSum={{ packageAmount: 900 } as never} time="shown" />, 'form')
  expect(screen.queryByText('请添加银行卡')).toBeNull()
  await act(async () => tellCards())
  await screen.findByText('招商银行(0001)')
})

test('a chosen card stays chosen after a withdrawal that the platform did not take', async () => {
  let cards = [
    { id: 'A', bank: '招商银行', bankCard: '62220001', isDefaultEnum: 'YES' },
    { id: 'B', bank: '中国工商银行', bankCard: '62220002' },
  ]
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(
      async url =>
        succeeded(url.endsWith(payOrderCalls.bankerCard_list.path) ? cards : null, '', '') as never,
    )
  const refusal = failed(0, 'http.timeout', '网络不给力')
  const post = jest.spyOn(httpClient, 'post').mockResolvedValue(refusal as never)
  renderScreen(<WalletCashWthdrawal allSum={{ packageAmount: 90_000 } as never} time="shown" />, 'form')
  fireEvent.press(await screen.findByText('招商银行(0001)'))
  fireEvent.press(screen.getAllByText('中国工商银行(0002)')[0])
  // A new card, added elsewhere, stands before the others.
  cards = [{ id: 'C', bank: '农业银行', bankCard: '62220003', isDefaultEnum: 'YES' }, ...cards]
  for (const _ of ['first try', 'second try']) {
    fireEvent.press(screen.getByText('确认提现'))
    await act(() => screen.UNSAFE_getByType(BalancePassword).props.onPassword())
  }
  const paid = post.mock.calls.filter(([url]) => isCall(url, 'billout_user_pay_all'))
  expect(paid.map(([, sent]) => (sent as { bankCardId: string }).bankCardId)).toEqual(['B', 'B'])
})

test.each([
  ['has been made', { code: 'new', totalAmount: 90_000 }, 1],
  ['has not, when another sum was withdrawn', { code: 'new', totalAmount: 500 }, 0],
  ['has not, when the newest one is as large but older', { code: 'old', totalAmount: 90_000 }, 0],
])('only a new withdrawal tells whether one without an answer %s', async (_, newest, finished) => {
  const opened = jest.fn()
  const stop = listen('NavView', ({ name }) => opened(name))
  const scenes = d.scenes
  const refusal = failed(500, 'http.error', '网络请求失败')
  const post = jest.spyOn(httpClient, 'post').mockResolvedValue(refusal as never)
  d.scenes = [{ key: 'form', routeName: 'WalletCashWthdrawal' }] as never
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (url.endsWith(payOrderCalls.bankerCard_list.path))
      return succeeded([{ id: 'A', bank: '招商银行', bankCard: '62220001' }], '', '') as never
    if (isCall(url, 'fastSettlement_billouts'))
      return succeeded(
        { list: [post.mock.calls.length ? newest : { ...newest, code: 'old' }] },
        '',
        '',
      ) as never
    return succeeded({ packageAmount: 0 }, '', '') as never
  })
  renderScreen(<WalletCashWthdrawal allSum={{ packageAmount: 90_000 } as never} time="shown" />, 'form')
  await screen.findByText('招商银行(0001)')
  fireEvent.press(screen.getByText('确认提现'))
  await act(() => screen.UNSAFE_getByType(BalancePassword).props.onPassword())
  expect(opened.mock.calls.filter(([name]) => name === 'WalletCashWithDrawalFinish')).toHaveLength(finished)
  d.scenes = scenes
  stop()
})
