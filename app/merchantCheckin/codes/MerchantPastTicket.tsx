import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { useReply } from '../../core/hooks/useReply'
import { CodeInput, withoutSpaces } from './CodeInput'

export interface PastTicketParams {
  /** Anything but `ticketCode` asks for a referrer's number. */
  nameTxt?: string
  ticketCode?: string
  promoterCode?: string
}

/** Asks for one code: a recharge ticket's or a referrer's. */
export default gated(function MerchantPastTicket({
  nameTxt = 'ticketCode',
  ticketCode,
  promoterCode,
}: PastTicketParams) {
  const reply = useReply<'MerchantPastTicket'>()
  const isTicket = nameTxt === 'ticketCode'
  const [code, setCode] = useState((isTicket ? ticketCode : promoterCode) ?? '')

  const save = () => reply(withoutSpaces(code))

  return (
    <FormPage
      title={isTicket ? '充值券' : '推荐人编号'}
      back
      right={<BarButton onPress={save}>保存</BarButton>}
    >
      <CodeInput
        placeholder={isTicket ? '请输入充值券码' : '请输入推荐人编号'}
        value={code}
        onChangeText={setCode}
      />
    </FormPage>
  )
})
