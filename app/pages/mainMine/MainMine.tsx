import { NavigationContext } from '@react-navigation/native'
import { useContext, useReducer, useRef } from 'react'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useFocus } from '../../core/hooks/useFocus'
import { open } from '../../core/routing/open'
import { d } from '../../core/state'
import { BusinessAutoRouter } from '../../switch/business/BusinessAutoRouter'
import { type BusinessRouter, isBusinessRoute } from '../../switch/business/BusinessRouter'
import { MinePage } from './MinePage'
import { mainMineApi } from './mainMineApi'
import type { NavRequest } from './mineData'
import { COUNTER_EVENTS } from './redPoints'
import { Workbench } from './Workbench'
import { WorkbenchPrompt } from './WorkbenchPrompt'

const loadSettlementSum = () => mainMineApi.getSettlementSum()

/** The third main tab: "我的" while shopping, the workbench in business. */
export default function MainMine() {
  const navigation = useContext(NavigationContext)
  const [state, workbench] = useModel(() => new Workbench())
  const router = useRef<BusinessRouter>(null)
  const [, redraw] = useReducer((count: number) => count + 1, 0)

  useMount(() => {
    workbench.getStorage()
    workbench.initLoadFilterAndAuth()
  })
  useFocus(() => {
    redraw()
    workbench.apiGetCounts()
  }, redraw)
  // The counters behind the red dots stand in `d`.
  useListen(COUNTER_EVENTS, redraw)
  useListen('msgCenter_unread_walletBillCount', loadSettlementSum)
  useListen('bankCardReload', loadSettlementSum)
  useListen('getUserWorkSuccess', workbench.initLoadFilterAndAuth)
  useListen('mainMineUserInfo', () => mainMineApi.getProfile())
  useListen('onLoginSuccess', workbench.onRefresh)
  useListen('user', workbench.meetUser)

  const navigate = ({ key, options = {} }: NavRequest) => {
    if (isBusinessRoute(key)) router.current?.nav(key)
    else if (key === 'MerchantNewsManager') open(key, { code: d.user?.merchantCode ?? undefined })
    else open(key, options)
  }

  const { onRefresh, openSwitcher, toggleSwitcher, showGroup, chooseEnterprise } = workbench
  return (
    <>
      <MinePage
        {...state}
        {...{ navigate, onRefresh, openSwitcher, toggleSwitcher, showGroup, chooseEnterprise }}
      />
      <BusinessAutoRouter ref={router} />
      <WorkbenchPrompt isFocused={Boolean(navigation?.isFocused())} />
    </>
  )
}
