import { customerDots, storeDots } from './orderDots'

test('dots of a store: what is on its way or to be used is not to deliver', () => {
  expect(storeDots({ activeCount: 5, serviceCount: 2, trackingCount: 4 })).toEqual({
    storeNewRedDot: 5,
    storeTrackingRedDot: 4,
    storeServiceRedDot: 2,
    storeUnDeliverRedDot: 0,
    storeNewOrder: 2,
    storeFinishRedDot: 0,
    storeIssueRedDot: 0,
    storeRedDot: 5,
  })
})

test('dots of a buyer', () => {
  const dots = customerDots({
    activeCount: 3,
    serviceCount: 1,
    trackingCount: 1,
    payCount: 2,
    finishedCount: 4,
  })
  expect(dots).toMatchObject({ customerUnSendDot: 1, customerUnPayRedDot: 2, customerRedDot: 9 })
})
