import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { EmptyView } from '../../component/states/EmptyView'
import { gated } from '../../component/states/LoginGate'
import { useReply } from '../../core/hooks/useReply'
import type { MerchantServiceItem } from '../../core/types/fees'
import { withTickets } from '../fees/feeRules'
import { CodeInput, withoutSpaces } from './CodeInput'

export interface EnterTicketParams {
  ticketCode?: string
  /** The kind of fee. With `services` only the tickets of the packages are asked for. */
  ticketCodeOp?: string
  servicesList?: MerchantServiceItem[]
}

export interface Tickets {
  ticketCode: string
  services: MerchantServiceItem[]
}

const WORDS: Record<string, string> = { checkin: '入驻', renew: '续费', upgrade: '升级' }

/** Asks for the recharge tickets of a fee and of each of its packages. */
export default gated(function MerchantEnterTicket({
  ticketCode = '',
  ticketCodeOp = 'checkin',
  servicesList = [],
}: EnterTicketParams) {
  const reply = useReply<'MerchantEnterTicket'>()
  const [code, setCode] = useState(ticketCode)
  const [services, setServices] = useState(servicesList)

  const save = () => reply({ ticketCode: withoutSpaces(code), services })

  return (
    <FormPage title="充值券" back right={<BarButton onPress={save}>保存</BarButton>}>
      {ticketCodeOp !== 'services' && (
        <CodeInput
          label={`${WORDS[ticketCodeOp] ?? ''}充值券`}
          placeholder="请输入券码"
          value={code}
          onChangeText={setCode}
        />
      )}
      {services.map(one => (
        <CodeInput
          key={one.code}
          label={`${one.name}券码`}
          placeholder="请输入券码"
          value={one.ticketCode}
          onChangeText={typed => setServices(withTickets(services, [{ ...one, ticketCode: typed }]))}
        />
      ))}
      {ticketCodeOp === 'services' && !services.length && <EmptyView noticeString="请先选择增值服务" />}
    </FormPage>
  )
})
