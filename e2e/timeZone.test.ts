import assert from 'node:assert/strict'
import { test } from 'node:test'
import { buyerOf } from '../server/trade/deals'
import { ordersFor } from '../server/trade/orderQuery'
import { person, restart, until, world } from './person'

// One of the two differs from the platform's zone, whichever that is.
for (const timezoneId of ['Asia/Shanghai', 'America/Bogota']) {
  test(`the platform reads a time as a browser in ${timezoneId} means it`, async () => {
    const page = await person()
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Emulation.setTimezoneOverride', { timezoneId })
    await restart(page)

    const [order] = ordersFor(world(), buyerOf('1001'))
    const second = await page.evaluate(time => new Date(time).toLocaleString('sv'), order.createdTime)
    const found = () => ordersFor(world(), buyerOf('1001'), { startTime: second, endTime: second })
    await until(() => found().length, `the order of ${second}`)
    assert.equal(found()[0].code, order.code)
  })
}
