import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { payOrders } from '../../core/payOrders'
import { d } from '../../core/state'
import type { BankCardRecord, PayChannels } from '../../core/types/payment'
import type { User } from '../../core/types/user'
import { Cashier } from '../../wallet/pay/Cashier'
import { chooseWechat } from './rechargeChannel'

const card = { id: '1', bankCard: '6217001' } as BankCardRecord
const toasts: string[] = []
listen('toast', ({ message }) => toasts.push(message))

test('WeChat pays a charge, else the first card; Alipay never does', async () => {
  d.user = { id: '1' } as User
  const channels = jest.spyOn(payOrders, 'settlement_pre_codes')
  jest.spyOn(payOrders, 'bankerCard_list').mockResolvedValue(succeeded([card], '', ''))
  const cashier = new Cashier({ routeName: '', chooseChannel: chooseWechat })
  const load = async (enabled: PayChannels) => {
    channels.mockResolvedValueOnce(succeeded(enabled, '', ''))
    await cashier.loadChannels()
    return cashier.state.selection
  }

  expect(await load({ ALIPAY_H5: 1 })).toBeNull()
  expect(toasts.splice(0)).toEqual(['支付方式暂不能使用！'])
  expect(await load({ ALIPAY_H5: 1, BANK: 1 })).toEqual({ selectType: 'card', selectPay: card })
  expect(toasts.splice(0)).toEqual(['支付方式暂不能使用！'])
  // Whoever has chosen a card need not hear again that there is nothing else.
  expect(await load({ BANK: 1 })).toEqual({ selectType: 'card', selectPay: card })
  expect(await load({ BANK: 1, WEIXIN_APP: 1, WEIXIN_APP3: 1 })).toEqual({
    selectType: 'third',
    selectPay: 'WEIXIN_APP3',
  })
  expect(toasts).toEqual([])
})
