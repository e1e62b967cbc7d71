import { catalogueCalls } from '../../app/core/calls/catalogue'
import { demoWorld } from '../core/testing'

test.each([undefined, 'staffingMerchant', 'benchmarkingMerchant', 'food'])(
  'the tags of the root %s come in its `subs`, each with an id of its own',
  async rootCode => {
    const { subs = [] } = await demoWorld().ask(catalogueCalls, 'taskTagList', { rootCode })
    const ids = subs.flatMap(tag => [tag, ...(tag.subs ?? [])]).map(tag => tag.id)
    expect(ids.length).toBeGreaterThan(1)
    expect([...new Set(ids.filter(Boolean))]).toEqual(ids)
  },
)
