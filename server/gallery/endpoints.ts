import { payDemoCalls } from '../../app/component/gallery/payDemoCalls'
import { type DemoGoods, galleryCalls } from '../../app/large_list/demo/galleryCalls'
import { isRightPin } from '../account/pins'
import { answers } from '../core/answers'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { openPayOrder } from '../gateway/payOrders'
import { goodsPhoto } from '../pictures/address'

const COUNT = 46

const icons = new Map([
  ['茶叶', ['teacup-without-handle', 'herb']],
  ['水果', ['grapes', 'green-apple']],
  ['瓷器', ['amphora', 'teacup-without-handle']],
])

const goods = (kind: string, origin: string): DemoGoods[] =>
  Array.from({ length: COUNT }, (_, place) => ({
    id: kind.length * 1000 + place,
    name: `${kind} ${place + 1}号`,
    price: 990 + ((place * 3700) % 90_000),
    sold: (place * 131) % 5000,
    picture: origin + goodsPhoto(icons.get(kind) ?? ['package'], place % 12),
  }))

const paying = answers(payDemoCalls, {
  galleryPay({ amount, password }, { world, user }) {
    if (!isRightPin(world, user, password)) return refuse('支付密码错误', 'check_pin_error')
    const { orderNo, token } = openPayOrder(world, {
      userId: user.id,
      orderType: 'user_settlement',
      channel: 'ALIPAY_H5',
      charge: {
        title: '组件演示',
        subjects: [],
        amount: Number(amount),
        balance: 0,
        settle: () => true,
        abandon: () => {},
      },
    })
    return { orderNo, token }
  },
})

const lists = answers(galleryCalls, {
  galleryGoods: ({ kind = '', index }, { origin }) => pageOf(goods(kind, origin), { index }),
})

export const galleryEndpoints = [...lists, ...paying]
