import { openViewAuto } from '../../../core/routing/open'
import type { Channel } from '../PayAttempt'

/** Alipay's page, given as an address or as HTML, opens over the paying screen. It closes when the payment has ended. */
export const alipay = (as: 'url' | 'html', title: string): Channel => ({
  watchedAtOnce: true,
  launch: ({ orderNo, params }) =>
    new Promise(done => {
      if (!params?.url) return done('nothing')
      openViewAuto('HtmlContent', {
        content: { title, [as]: params.url, orderNum: orderNo },
        onClosed: () => done('closed'),
      })
    }),
})
