import { emit } from '../../../core/events'
import type { Channel } from '../PayAttempt'

/** The pay page, as an address or as HTML, opens above the host and closes at the payment's end. */
export const alipay = (as: 'url' | 'html', title: string): Channel => ({
  watchedAtOnce: true,
  launch: ({ orderNo, params }) =>
    new Promise(done => {
      if (!params?.url) return done('nothing')
      emit('NavView', {
        func: 'navigateAuto',
        name: 'HtmlContent',
        options: { content: { title, [as]: params.url, orderNum: orderNo }, callback: () => done('closed') },
      })
    }),
})
