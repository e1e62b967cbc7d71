import type { Service } from './rows'

/** What the client needs until a new person has paid an order, by the steps that he takes, and what can follow. */
const ROAD = {
  'He opens the client': ['GET /remote/init/data', 'GET /order/fastevent/homePage'],
  'He registers': [
    'POST /remote/register/captcha',
    'POST /remote/register/captcha/check',
    'POST /remote/register',
    'GET /remote/personal/info/detail',
  ],
  'He chooses goods, and says where they go': [
    'GET /order/event/info',
    'GET /order/product/specList',
    'GET /remote/personal/address/default',
    'GET /remote/city/children',
    'POST /remote/personal/address/save',
  ],
  'He orders and pays': [
    'GET /order/logistics/template/product',
    'GET /order/settlement/codes',
    'POST /order/originalEvent/newSkuOrder',
    'POST /order/unipay_thirdpay',
    'GET /order/settlement/info',
    'GET /order/batchOrder/info',
  ],
  'He fills a cart, and pays for it': [
    'POST /order/cart/new',
    'GET /order/cart/count',
    'GET /order/cart/list',
    'POST /order/cart/updateCount',
    'GET /order/logistics/template/products',
    'GET /vip/coupon/calculationCartCoupon',
    'POST /order/cart/unipay_thirdpay',
    'GET /order/package/info',
  ],
  'He comes back': [
    'POST /remote/login/phone',
    'GET /remote/logout',
    'GET /order/batchOrder/memberOrders',
    'GET /remote/personal/address/list',
  ],
  'Without these the client shows less, or tells of a failure, but nobody is held up': [
    'GET /im/account',
    'GET /remote/advert/list',
    'GET /remote/city/list',
  ],
}

/** The steps with their services. One that no longer exists is an error. */
export const road = (all: Service[]): [step: string, services: Service[]][] =>
  Object.entries(ROAD).map(([step, places]) => [
    step,
    places.map(place => {
      const service = all.find(({ verb, path }) => `${verb} ${path}` === place)
      if (!service)
        throw new Error(`A person needs ${place} on his way to a paid order, and no table has it.`)
      return service
    }),
  ])
