/** Everyday journeys go the same way while the platform words its answers differently. */
import assert from 'node:assert/strict'
import runner, { beforeEach } from 'node:test'
import { control } from './person'

const JOURNEYS: Record<string, string[]> = {
  accounts: [
    'a new person registers with a phone number and is signed in',
    'a guest signs in by phone where a screen asks for it, and goes on there',
  ],
  banners: ['chats that came while the user was away are gathered; a name with 客服 gets no tag'],
  cards: [
    'a scanned card is collected, and its person saved; hidden contacts stay hidden',
    'from a card partners are invited, the card is deleted, and its group is applied for',
  ],
  chat: [
    'three texts raise the count, show in the list and the chat, and stay read, on a phone',
    'whoever was offline gets what he missed once, without what was recalled',
  ],
  groups: [
    'mute-all silences a member, but not while he is an administrator',
    'an administrator renames the group and removes a member, who finds out when he writes',
  ],
  joining: ['an enterprise is upgraded, and buys the smart card beside its type'],
  orders: [
    'unpaid orders are ticked and paid in one payment, to which nothing leads back',
    'what the seller does shows at once: the parcel is on its way',
  ],
  pay: ['a balance that covers all pays with the right pay password only, and nothing is asked afterwards'],
  publishing: ['weighed goods cost the typed price and freight, and what is sold during an edit stays sold'],
}

const { test } = runner
for (const [file, titles] of Object.entries(JOURNEYS)) {
  const missing = new Set(titles)
  // The file hands all its journeys to the runner; only the chosen ones get there.
  const choose = (title: string, journey: () => Promise<void>) =>
    missing.delete(title) && test(title, journey)
  Object.assign(runner, { test: choose })
  require(`./${file}.test`)
  assert.deepEqual([...missing], [], `e2e/${file}.test.ts has no such journeys`)
}

beforeEach(() => control('otherForms'))
