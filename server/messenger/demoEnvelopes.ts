/*
 * Seeds the demo's red envelopes from a table, with their shares already drawn and their money
 * booked. Each row becomes an envelope dated back from the world's present, its claimers draw in
 * turn, and it is then stored and booked. Opening the ledger opens the envelopes too, so the
 * bookings are there whichever is read first.
 */
import { HOUR } from '../../app/core/utils/dates'
import { table, words } from '../core/table'
import { findGroup } from '../groups/store'
import { ledger } from '../wallet/ledger'
import { bookEnvelope, drawShare, type RedEnvelope, redEnvelopes } from './redEnvelopes'

/** `claimers` "all" is the whole group. */
const envelopeTable = table(
  ['code', 'groupId', 'from', 'hoursAgo', 'fen', 'shares', 'claimers', 'goods', 'greeting'] as const,
  `
  R1003 | 100001 | 1006 | 30  | 500  | 5  | 3001      |        | 周末愉快
  R1002 | 100001 | 3001 | 5   | 200  | 2  | 3002 3003 |        | 手快有手慢无
  R1004 | 100001 | 1006 | 3   | 800  | 4  |           | E10001 | 看看新品再领
  R1001 | 100001 | 1002 | 2   | 1000 | 5  | 3002      |        | 开市大吉
  R1005 | 100003 | 2007 | 4   | 8800 | 25 | all       |        | 完赛快乐
`,
)

redEnvelopes.alsoSeed((all, world) => {
  for (const { code, groupId, from, hoursAgo, fen, shares, claimers, goods, greeting } of envelopeTable) {
    const envelope: RedEnvelope = {
      relationCode: code,
      groupId,
      from,
      amount: Number(fen),
      num: Number(shares),
      contentText: greeting,
      attachedType: goods ? 'goods' : '',
      attachedId: goods || undefined,
      createdTime: world.now() - Number(hoursAgo) * HOUR,
      claims: new Map(),
    }
    // An empty cell gives no claimers, as for R1004. The slice below keeps "all" within the number
    // of shares: R1005 has 25, so at most 25 members draw, three seconds apart.
    const ids = claimers === 'all' ? findGroup(world, groupId).affiliations : words(claimers).filter(Boolean)
    for (const [i, id] of ids.slice(0, envelope.num).entries())
      drawShare(world, envelope, id, envelope.createdTime + 3000 * (i + 1))
    all.set(code, envelope)
    bookEnvelope(world, envelope, '微信支付')
  }
})

// The wallets of their senders know them before anybody opens the chat.
ledger.alsoSeed((_, world) => void redEnvelopes(world))
