import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useRef, useState } from 'react'
import { useSelector } from 'react-redux'
import { useListen, useMount, useNewDay } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useFocus } from '../../core/hooks/useFocus'
import { useReturn } from '../../core/hooks/useReturn'
import { openView } from '../../core/routing/open'
import { getSettlementSum } from '../../core/settlement'
import { d } from '../../core/state'
import type { State } from '../../core/store'
import { BusinessAutoRouter } from '../../switch/business/BusinessAutoRouter'
import { type BusinessRouter, isBusinessRoute } from '../../switch/business/BusinessRouter'
import { MinePage } from './MinePage'
import type { NavRequest } from './mineData'
import { Workbench } from './Workbench'
import { WorkbenchPrompt } from './WorkbenchPrompt'

const WALLET_EVENTS = ['msgCenter_unread_walletBillCount', 'bankCardReload'] as const

/** The third main tab: "我的" while shopping, the workbench in business. */
export default function MainMine() {
  const navigation = useContext(NavigationContext)
  const [state, workbench] = useModel(() => new Workbench(navigation?.isFocused() === false))
  const mode = useSelector((state: State) => state.SwitchModeReducer)
  const router = useRef<BusinessRouter>(null)
  const [isFocused, setFocused] = useState(Boolean(navigation?.isFocused()))

  useMount(() => {
    workbench.showCached()
    workbench.load()
  })
  useFocus(
    () => {
      setFocused(true)
      workbench.comeBack()
    },
    () => setFocused(false),
  )
  useReturn(workbench.reloadFigures)
  useNewDay(() => {
    workbench.beginDay()
    if (isFocused) workbench.comeBack()
  })
  useListen(WALLET_EVENTS, () => getSettlementSum())
  useListen('pushesMissed', workbench.catchUp)
  useListen('getUserWorkSuccess', workbench.load)
  useListen('onLoginSuccess', workbench.refresh)
  useListen('user', workbench.meetUser)
  useListen('switchModeCompleteEvent', workbench.loadAhead)

  // With another function all sections would render again.
  const navigate = useCallback(({ key, options = {} }: NavRequest) => {
    if (isBusinessRoute(key)) router.current?.nav(key)
    else if (key === 'MerchantNewsManager') openView(key, { code: d.user?.merchantCode ?? undefined })
    else openView(key, options)
  }, [])

  const { pull, openSwitcher, toggleSwitcher, showGroup, chooseEnterprise } = workbench
  return (
    <>
      {/* The key lets the page of the other mode begin at its top. */}
      <MinePage
        key={mode}
        {...state}
        navigate={navigate}
        refresh={pull}
        openSwitcher={openSwitcher}
        toggleSwitcher={toggleSwitcher}
        showGroup={showGroup}
        chooseEnterprise={chooseEnterprise}
      />
      <BusinessAutoRouter ref={router} />
      <WorkbenchPrompt isFocused={isFocused} />
    </>
  )
}
