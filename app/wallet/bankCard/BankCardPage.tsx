import { NavigationRouteContext } from '@react-navigation/native'
import { type ReactNode, useContext, useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { BalancePassword, type BalancePasswordHandle } from '../pay/BalancePassword'
import { PasswordQuestion } from './PasswordQuestion'

export interface BankCardParams {
  /** A bound card to change; a new one without it. */
  data?: BankCardRecord
  /** Receives the changed card. */
  callback?: (card: BankCardRecord) => void
}

/** What a form needs of its page. */
export interface Binding {
  card?: BankCardRecord
  /** Shows that a request runs. */
  during: <Out>(work: Promise<Out>) => Promise<Out>
  /** Asks for the pay password, then saves the card. */
  bind: (fields: Partial<BankCardRecord>, save: () => Promise<Answer<null>>) => void
}

interface Props extends BankCardParams {
  children: (binding: Binding) => ReactNode
}

/** The page around the forms for bank cards. */
export function BankCardPage({ data, callback, children }: Props) {
  const { exitView } = useScreen()
  const routeName = useContext(NavigationRouteContext)?.name ?? ''
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const password = useRef<BalancePasswordHandle>(null)
  const confirmed = useRef(() => {})

  const during = async <Out,>(work: Promise<Out>) => {
    setStatus('loading')
    const out = await work
    setStatus('content')
    return out
  }

  const bind: Binding['bind'] = (fields, save) => {
    confirmed.current = async () => {
      const { success, message } = await during(save())
      toast(message)
      if (!success) return
      emit('rechargeReload', 'success')
      if (data) callback?.({ ...data, ...fields })
      exitView()
    }
    password.current?.ask()
  }

  return (
    <>
      <Page back title={data ? '修改银行卡' : '添加银行卡'} status={status} scroll={false}>
        {children({ card: data, during, bind })}
      </Page>
      <BalancePassword
        ref={password}
        routeName={routeName}
        setLoadStatus={setStatus}
        middleView={<PasswordQuestion title="绑定银行卡" />}
        onPassword={() => confirmed.current()}
      />
    </>
  )
}
