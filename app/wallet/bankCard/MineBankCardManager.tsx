import { useRef, useState } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { bankCardCalls } from '../../core/calls/bankCards'
import { emit } from '../../core/events'
import { useScreen } from '../../core/hooks/useScreen'
import { payOrders } from '../../core/payOrders'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { hiddenString } from '../../core/utils/texts'
import { FactLines } from '../bills/FactLines'
import { BalancePassword, type BalancePasswordHandle } from '../pay/BalancePassword'
import { BankCardTile } from './BankCardTile'
import { PasswordQuestion } from './PasswordQuestion'

const { bankerCard_unbind } = service(bankCardCalls)

export interface MineBankCardManagerParams {
  data: BankCardRecord
}

/** After a failure only the cards tell: the answer may have been lost. */
const isUnbound = async ({ id }: BankCardRecord) => {
  const { success, data } = await payOrders.bankerCard_list()
  return success && !data.some(card => card.id === id)
}

/** One of the user's cards, to change or to unbind. */
export default function MineBankCardManager({ data }: MineBankCardManagerParams) {
  const { exitView } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const [card, setCard] = useState(data)
  const password = useRef<BalancePasswordHandle>(null)
  /** What the pay password is asked for. The form shows the numbers that this page hides. */
  const [wish, setWish] = useState<'修改银行卡' | '解绑银行卡'>('解绑银行卡')

  const ask = (next: typeof wish) => {
    setWish(next)
    password.current?.ask()
  }

  const change = () =>
    openView(card.isCompanyAccount ? 'BankCardNewCompany' : 'BankCardNewPersonal', {
      data: card,
      onSaved: setCard,
    })

  const unbind = async () => {
    setStatus('loading')
    const { success, message } = await bankerCard_unbind(card.id)
    const isGone = success || (await isUnbound(card))
    setStatus('content')
    toast(isGone && !success ? '已解除绑定' : message)
    if (!isGone) return
    emit('bankCardReload')
    exitView()
  }

  return (
    <>
      <Page back title="管理银行卡" status={status} contentStyle={{ paddingTop: w1(16) }}>
        <BankCardTile data={card} />
        <FactLines
          lines={[
            [card.isCompanyAccount ? '公司名称' : '持卡人', card.name ?? ''],
            ['预留手机号', hiddenString(card.phone, 3, 4)],
          ]}
        />
        <BigButton label="修改银行卡" onPress={() => ask('修改银行卡')} />
        <BigButton
          label="解除绑定"
          backgroundColor={colors.surface}
          textColor={colors.danger}
          onPress={() => ask('解绑银行卡')}
        />
      </Page>
      <BalancePassword
        ref={password}
        routeName="MineBankCardManager"
        setLoadStatus={setStatus}
        middleView={<PasswordQuestion title={wish} />}
        onPassword={wish === '修改银行卡' ? change : unbind}
      />
    </>
  )
}
