import { NavigationRouteContext } from '@react-navigation/native'
import { type ReactNode, useContext, useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { type During, useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { BalancePassword, type BalancePasswordHandle } from '../pay/BalancePassword'
import { PasswordQuestion } from './PasswordQuestion'

export interface BankCardParams {
  /** A bound card to change; a new one without it. */
  data?: BankCardRecord
  /** Called with the changed card. */
  onSaved?: (card: BankCardRecord) => void
}

/** What the page hands to the form in it. */
export interface Binding {
  card?: BankCardRecord
  during: During
  /** Asks for the pay password, then saves the card. */
  bind: (fields: Partial<BankCardRecord>, save: () => Promise<Answer<null>>) => void
}

interface Props extends BankCardParams {
  children: (binding: Binding) => ReactNode
}

/** The page around the forms for bank cards. */
export function BankCardPage({ data, onSaved, children }: Props) {
  const { exitView } = useScreen()
  const routeName = useContext(NavigationRouteContext)?.name ?? ''
  const { status, during } = useLoading()
  const [pinStatus, setPinStatus] = useState<'loading' | 'content'>('content')
  const password = useRef<BalancePasswordHandle>(null)
  const confirmed = useRef(() => {})

  const bind: Binding['bind'] = (fields, save) => {
    confirmed.current = async () => {
      const { success, message } = await during(save())
      toast(message)
      if (!success) return
      emit('rechargeReload', 'success')
      if (data) onSaved?.({ ...data, ...fields })
      exitView()
    }
    password.current?.ask()
  }

  return (
    <>
      <Page
        back
        title={data ? '修改银行卡' : '添加银行卡'}
        status={pinStatus === 'loading' ? pinStatus : status}
        scroll={false}
      >
        {children({ card: data, during, bind })}
      </Page>
      <BalancePassword
        ref={password}
        routeName={routeName}
        setLoadStatus={setPinStatus}
        middleView={<PasswordQuestion title="绑定银行卡" />}
        onPassword={() => confirmed.current()}
      />
    </>
  )
}
