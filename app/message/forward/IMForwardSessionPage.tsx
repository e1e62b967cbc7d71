/*
 * Offers the user's sessions as targets for forwarding a message, with an entry above them that
 * leads to the list of groups. The sessions come from the store: a subscription copies each change
 * into the `Forwarding` model, whose `targets` feed the list. Loading therefore only has to update
 * the store, and its result is not read here. The group list gets the same message, and the source
 * chat under the name `groupData`.
 */
import Users from 'lucide-react-native/icons/users'
import { useState } from 'react'
import { colors } from '../../component/theme'
import { emit } from '../../core/events'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { loadSessions } from '../../core/messenger/sessions'
import { openView } from '../../core/routing/open'
import { configureStore } from '../../core/store'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { connectAndLoad } from '../sessions/connect'
import { GroupsEntry } from '../sessions/SessionListItem'
import { isReadable } from '../sessions/sessionFacts'
import { Forwarding, type ForwardParams } from './Forwarding'
import { ForwardPage, TargetRow } from './ForwardPage'

export interface ForwardSessionParams extends ForwardParams {
  sessionInfo?: ImSession
}

const store = configureStore()

/**
 * The present sessions in the order in which they are shown: a new message must not move another row under the
 * finger.
 */
const presentSessions = (shown: ImSession[]): ImSession[] => {
  // With a, b shown and c, b, a in the store, the places are a = 0, b = 1 and c = 2, so the result
  // is a, b, c. Sessions not yet shown share the place after the last row, and the stable sort
  // leaves them in store order. On the first call nothing is shown, so the store order stands.
  // `filter` makes a new array, which keeps `sort` from reordering the one in the store.
  const places = new Map(shown.map(({ userId }, i) => [userId, i]))
  const placeOf = ({ userId }: ImSession) => places.get(userId) ?? shown.length
  return store
    .getState()
    .ImSessionReducer.filter(isReadable)
    .sort((a, b) => placeOf(a) - placeOf(b))
}

/** Forwards a message to people and groups with whom the user has a session. */
export default function IMForwardSessionPage({ sessionInfo, ...message }: ForwardSessionParams) {
  const screen = useScreen()
  const [{ targets }, forwarding] = useModel(
    () =>
      new Forwarding(screen, {
        ...message,
        source: sessionInfo,
        texts: { none: '请选择至少一个会话', tooMany: '最多只能选择9个会话' },
      }),
  )
  const [isRefreshing, setRefreshing] = useState(false)

  useMount(() => {
    // Passes in the targets shown so far, since their order decides the new one.
    const follow = () => forwarding.set({ targets: presentSessions(forwarding.state.targets) })
    follow()
    // Subscribed before the loading starts, so that its changes to the store reach the list.
    screen.hold(store.subscribe(follow))
    connectAndLoad()
  })
  useListen('ringLetterLoginSuccess', () => loadSessions())
  useUnmount(() => emit('MessageCallbackRefresh'))

  const refresh = async () => {
    setRefreshing(true)
    await connectAndLoad({ rebuild: true })
    setRefreshing(false)
  }

  return (
    <ForwardPage forwarding={forwarding}>
      <LongList
        items={targets}
        renderItem={session => <TargetRow forwarding={forwarding} session={session} />}
        header={
          <GroupsEntry
            icon={<Users color={colors.onMain} />}
            title="群组"
            onPress={() => openView('IMForwardingGroupList', { ...message, groupData: sessionInfo })}
          />
        }
        refreshing={isRefreshing}
        onRefresh={refresh}
      />
    </ForwardPage>
  )
}
