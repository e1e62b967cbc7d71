import { NavigationRouteContext } from '@react-navigation/native'
import { type ReactNode, useContext, useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import type { Answer } from '../../core/call'
import { payOrderCalls } from '../../core/calls/payOrders'
import { emit } from '../../core/events'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { type During, useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { BalancePassword, type BalancePasswordHandle } from '../pay/BalancePassword'
import { type BankCardForm, editsOf, formOf } from './bankCardForm'
import { PasswordQuestion } from './PasswordQuestion'

const { bankerCard_list } = service({ bankerCard_list: payOrderCalls.bankerCard_list })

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
  /** Something was typed, which leaving would lose. */
  onEdit: () => void
  /** Asks for the pay password, then saves the card with what `fieldsOf` makes of the form. */
  bind: <Fields extends Partial<BankCardRecord>>(
    form: BankCardForm,
    fieldsOf: (form: BankCardForm, card?: BankCardRecord) => Fields,
    save: (fields: Fields) => Promise<Answer<null>>,
  ) => void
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
  const [edits] = useState(() => editsOf(data))
  const isEdited = useRef(false)
  const leave = useAskBeforeLeaving({ isEdited: () => isEdited.current })
  const password = useRef<BalancePasswordHandle>(null)
  const confirmed = useRef(() => {})

  const bind: Binding['bind'] = (form, fieldsOf, save) => {
    confirmed.current = async () => {
      const cards = data ? await during(bankerCard_list()) : null
      if (cards && !cards.success) return toast(cards.message)
      const card = cards?.data.find(({ id }) => id === data?.id)
      const fields = fieldsOf(card ? edits.over(form, formOf(card)) : form, card)
      const { success, message } = await during(save(fields))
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
        back={leave}
        title={data ? '修改银行卡' : '添加银行卡'}
        status={pinStatus === 'loading' ? pinStatus : status}
        scroll={false}
      >
        {children({
          card: data,
          during,
          bind,
          onEdit() {
            isEdited.current = true
          },
        })}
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
