/*
 * Shows rows for groups with made-up data in the gallery, except for the cards, which come from a
 * service call.
 */
import { useEffect, useState } from 'react'
import { Sample } from '../../component/gallery/Sample'
import { cardCalls } from '../../core/calls/cards'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import { EnterpriseCardRow } from './cards/EnterpriseCardRow'
import { ConversationEntryItem } from './list/ConversationEntryItem'
import { TeamPickRow } from './picker/TeamPickRow'

const { im_clerk_list } = service(cardCalls)

const TEAM = {
  title: '华东战队',
  name: '程一诺',
  position: '华东区经理',
  business: '社区团购',
  numberTeam: 36,
}
const GROUP = { userId: '100005', nickname: '华东区合伙人', type: 3 }
/**
 * `as const` keeps the literal types, such as 'text' instead of string. The time is taken once,
 * when the module loads, so both rows that use it show the same moment.
 */
const LAST = {
  type: 1,
  timestamp: Date.now(),
  ext: { type: 'text', text: '周五下午开会', userName: '程一诺' },
} as const

/** Samples of the rows for groups, for the gallery. */
export function GroupSamples() {
  const [selected, setSelected] = useState(false)
  const [cards, setCards] = useState<ClerkCard[]>([])
  // `void` drops the promise, because React takes a value returned from an effect for its cleanup
  // function. The empty list of dependencies makes the call run on mounting only. Without success
  // `cards` stays empty, and its sample has no rows.
  useEffect(
    () => void im_clerk_list(0, 2, '', 'M1001').then(({ success, data }) => success && setCards(data)),
    [],
  )
  // The conversation rows cover a count of three, a count of zero, and an entry without a message
  // whose user id equals `kfUserId`.
  return (
    <>
      <Sample title="ConversationEntryItem" wide>
        <ConversationEntryItem data={GROUP} dataSource={{ ...LAST, count: 3 }} />
        <ConversationEntryItem data={GROUP} dataSource={{ ...LAST, count: 0 }} />
        <ConversationEntryItem data={{ userId: '8000' }} dataSource={{ type: 0 }} kfUserId="8000" />
      </Sample>
      <Sample title="TeamPickRow" wide>
        <TeamPickRow data={TEAM} index={0} selected={selected} onPress={() => setSelected(!selected)} />
      </Sample>
      <Sample title="EnterpriseCardRow" wide>
        {cards.map(card => (
          <EnterpriseCardRow key={card.id} data={card} onMore={({ name }) => toast(name)} />
        ))}
      </Sample>
    </>
  )
}
