import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { RefreshControl } from 'react-native'
import { Provider } from 'react-redux'
import { BUSINESS, SHOPPING } from '../../core/config'
import { emit } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d, save } from '../../core/state'
import { configureStore, merchantInfoAction, switchModeAction, userInfoAction } from '../../core/store'
import type { User } from '../../core/types/user'
import MainMine from './MainMine'
import { Workbench } from './Workbench'

/** The titles of the cards that have rendered. */
const mockRendered = new Set<string>()
jest.mock('./card/WorkbenchCard', () => {
  const real = jest.requireActual('./card/WorkbenchCard')
  const WorkbenchCard = (props: { title: string }) => {
    mockRendered.add(props.title)
    return real.WorkbenchCard(props)
  }
  return { ...real, WorkbenchCard }
})

const place = (code: string, role: string) => ({
  code,
  name: `企业${code}`,
  role,
  userId: '1',
  permission: 0,
})
const owner = {
  id: '1',
  nickname: '店主',
  merchantPermissions: 1,
  merchants: [place('A', 'merchant_owner'), place('B', 'clerk_normal')],
} as unknown as User

/** What the platform answers, by the end of the path and the enterprise asked about. */
let answers: Record<string, object | Promise<object>>

jest.spyOn(httpClient, 'get').mockImplementation(async (url, params) => {
  const path = url.split('/').at(-1)
  const data = (await (answers[`${path} ${params?.merchantCode}`] ?? answers[path!])) ?? null
  return { success: data !== null, status: 200, resultCode: '', message: '', data }
})

const show = async () => {
  const store = configureStore()
  d.user = owner
  store.dispatch(userInfoAction(owner))
  store.dispatch(switchModeAction(BUSINESS))
  renderScreen(
    <Provider store={store}>
      <MainMine />
    </Provider>,
  )
  await screen.findByText('111')
  return store
}

beforeEach(() => {
  answers = {
    detail: owner,
    mainStoreSas: {},
    merchant: { merchantData: true },
    getManagementSas: {},
    counts: { favoritesCount: 0, browRecordCount: 0, vipCardCount: 0 },
    'overview A': { views: 111 },
    'overview B': { views: 222 },
  }
})

test('figures that are older than a minute are asked for again when the user comes back', async () => {
  d.user = owner
  const workbench = new Workbench()
  const shows = (views: number) => waitFor(() => expect(workbench.state.radarData?.views).toBe(views))
  workbench.load()
  await shows(111)
  answers['overview A'] = { views: 112 }
  const clock = jest.spyOn(Date, 'now')
  clock.mockReturnValue(Date.now() + 50_000)
  workbench.comeBack()
  clock.mockReturnValue(Date.now() + 20_000)
  await act(async () => {})
  expect(workbench.state.radarData?.views).toBe(111)
  workbench.comeBack()
  await shows(112)
  clock.mockRestore()
})

test('a workbench that the platform has failed is loaded whole when the user comes to it', async () => {
  d.user = owner
  const { detail, merchant } = answers
  const workbench = new Workbench()
  const comesBack = async () => {
    workbench.comeBack()
    await act(async () => {})
  }
  delete answers.detail
  workbench.load()
  await act(async () => {})
  expect(workbench.state.currentMerchant).toEqual({})
  answers.detail = detail
  delete answers.merchant
  await comesBack()
  expect(workbench.state).toMatchObject({ currentMerchantName: '企业A', userAuth: {} })
  answers.merchant = merchant
  await comesBack()
  expect(workbench.state).toMatchObject({ userAuth: { merchantData: true }, radarData: { views: 111 } })
})

test('while shopping, a tab that is drawn ahead shows what is known and asks when it is opened', async () => {
  d.user = { ...owner, myIncome: true }
  d.switchMode = SHOPPING
  const get = jest.mocked(httpClient.get)
  get.mockClear()
  const workbench = new Workbench(true)
  workbench.load()
  await waitFor(() => expect(workbench.state).toMatchObject({ isLoading: false, merchantData: d.user }))
  expect(get).not.toHaveBeenCalled()
  workbench.comeBack()
  await waitFor(() => expect(workbench.state.counts.vipCardCount).toBe(0))
  expect(workbench.state.radarData?.views).toBe(111)
  d.switchMode = BUSINESS
  get.mockClear()
  new Workbench(true).load()
  await waitFor(() => expect(get).toHaveBeenCalled())
})

test('a pull brings the numbers of orders and of the cart that have failed', async () => {
  const store = configureStore()
  d.user = owner
  store.dispatch(userInfoAction(owner))
  store.dispatch(switchModeAction(SHOPPING))
  renderScreen(
    <Provider store={store}>
      <MainMine />
    </Provider>,
  )
  await act(async () => {})
  expect(screen.queryByText('33')).toBeNull()
  Object.assign(answers, { tips: { orderUserUnPayCount: 33 }, count: 55 })
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh())
  expect(screen.getByText('33')).toBeTruthy()
  expect(screen.getByText('55')).toBeTruthy()
})

test('on a new day the figures of today are asked for at once', async () => {
  d.user = owner
  const workbench = new Workbench()
  workbench.load()
  await waitFor(() => expect(workbench.state.radarData?.views).toBe(111))
  answers['overview A'] = { views: 0 }
  workbench.beginDay()
  workbench.comeBack()
  await waitFor(() => expect(workbench.state.radarData?.views).toBe(0))
})

test.each([[null], [[]]])('whoever has no enterprise, here %j, keeps his own functions', async merchants => {
  d.user = { ...owner, merchants: [] }
  answers.detail = { id: owner.id, myIncome: true, merchants }
  const workbench = new Workbench()
  workbench.load()
  await waitFor(() => expect(workbench.state.merchantData.myIncome).toBe(true))
})

const choose = async (group: string, name: string) => {
  fireEvent.press(screen.getByLabelText('切换企业'))
  fireEvent.press(screen.getByRole('tab', { name: group }))
  await act(async () => fireEvent.press(screen.getAllByText(name).at(-1)!))
}

test('figures that come late do not show under the name of another enterprise', async () => {
  await show()
  let answerLate = (_: object) => {}
  answers['overview B'] = new Promise(done => {
    answerLate = done
  })
  await choose('普通管理', '企业B')
  expect(screen.queryByText('111')).toBeNull()
  await choose('高级管理', '企业A')
  await screen.findByText('111')
  await act(async () => answerLate({ views: 222 }))
  expect(screen.getByText('111')).toBeTruthy()
})

test('after missed pushes the chosen enterprise stays in view, and after any other load the default one is back', async () => {
  await show()
  await choose('普通管理', '企业B')
  const shown = () => screen.queryByText('企业B') !== null
  emit('pushesMissed', null)
  await act(async () => emit('getUserWorkSuccess', owner))
  expect(shown()).toBe(true)
  await act(async () => emit('getUserWorkSuccess', owner))
  expect(shown()).toBe(false)
})

test('a section renders again only when its own data change', async () => {
  answers.detail = { ...owner, myIncome: true, myHelp: { renew: true } }
  await show()
  expect(mockRendered.size).toBeGreaterThan(4)
  mockRendered.clear()
  answers.detail = structuredClone(answers.detail)
  answers['overview A'] = { views: 333 }
  await act(async () => emit('getUserWorkSuccess', owner))
  await screen.findByText('333')
  expect([...mockRendered]).toEqual(['客户数据'])
})

test('what the workbench shows of an enterprise is asked for at once', async () => {
  const never = new Promise<object>(() => {})
  const asked = ['mainStoreSas', 'merchant', 'overview', 'getManagementSas']
  for (const path of asked) answers[path] = never
  delete answers['overview A']
  const get = jest.mocked(httpClient.get)
  get.mockClear()
  const store = configureStore()
  d.user = owner
  store.dispatch(userInfoAction(owner))
  renderScreen(
    <Provider store={store}>
      <MainMine />
    </Provider>,
  )
  await act(async () => {})
  expect(get.mock.calls.map(([url]) => url.split('/').at(-1))).toEqual(expect.arrayContaining(asked))
})

test('the workbench begins at its top again after a while of shopping', async () => {
  const store = await show()
  await act(async () => store.dispatch(merchantInfoAction({ code: 'A' } as never)))
  const contentOffset = { x: 0, y: 400 }
  fireEvent.scroll(screen.getByText('111'), { nativeEvent: { contentOffset } })
  expect(screen.getByText('设置')).toBeTruthy()
  for (const mode of [SHOPPING, BUSINESS]) await act(async () => store.dispatch(switchModeAction(mode)))
  expect(screen.queryByText('设置')).toBeNull()
})

test('the rights in one enterprise are not offered under another', async () => {
  answers['merchant A'] = { merchantData: true, permissions: [{ status: 1 }] }
  answers['merchant B'] = new Promise(() => {})
  await show()
  expect(screen.getByText('该企业的分管权限')).toBeTruthy()
  await choose('普通管理', '企业B')
  expect(screen.queryByText('该企业的分管权限')).toBeNull()
})

test('the next user sees nothing of the one before', async () => {
  await show()
  answers = {}
  await act(() => save('user', { id: '2', nickname: '新人' } as User).then(() => undefined))
  expect(screen.queryByText('企业A')).toBeNull()
  expect(screen.queryByText('111')).toBeNull()
  await act(() => save('user', null).then(() => undefined))
  expect(screen.getByText('Tel:--')).toBeTruthy()
})
