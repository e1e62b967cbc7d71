import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { ImGroupType } from '../../core/groups/groupRights'
import { useChange, useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useFocus } from '../../core/hooks/useFocus'
import { useScreen } from '../../core/hooks/useScreen'
import { keptHistoryKey } from '../../core/messenger/keptKeys'
import { FIRST_PAGE } from '../../core/messenger/messages'
import { openFor } from '../../core/routing/openFor'
import { isCurrent, sessionNumber } from '../../core/session'
import { d, load, save } from '../../core/state'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import { RedEnvelopePopup } from '../redEnvelope/RedEnvelopePopup'
import { ChatGroup, senderIn } from './ChatGroup'
import { ChatPage } from './ChatPage'
import { ChatRoom } from './ChatRoom'
import { Conversation } from './Conversation'
import { GroupChatAddMenu } from './GroupChatAddMenu'
import { GroupChatSettingsButton } from './GroupChatSettingsButton'
import type { GroupChange, GroupChatParams } from './params'

/**
 * Saves the newest messages on the phone when the chat closes. The returned function shows them if the messaging
 * service has none.
 */
const useKeptHistory = (conversation: Conversation) => {
  const [key] = useState(() => keptHistoryKey(conversation.id))
  const [session] = useState(sessionNumber)
  useUnmount(() => {
    // A chat that closes with the session leaves nothing to the phone's next user.
    if (!conversation.id || !isCurrent(session)) return
    const sent = conversation.messages
      .filter(({ messageId, state }) => messageId && state === 'sendSuccessful')
      .slice(-FIRST_PAGE)
    save(
      key,
      sent.map(({ messageId, envelope, time }) => ({ messageId, ext: envelope, timestamp: time })).reverse(),
    )
  })
  return async () => {
    if (!conversation.messages.some(({ messageId }) => messageId)) conversation.merge((await load(key)) ?? [])
  }
}

export default function IMGroupChatPage(params: GroupChatParams) {
  const { MerchantData, messageHistory, onSessionChange } = params
  const screen = useScreen()
  const [state, chatGroup] = useModel(() => new ChatGroup(screen, params))
  const { group, isDissolved, members, hasMembers, admins, muted, lookEachOther, envelopes } = state
  const [room] = useState(
    () => new ChatRoom(screen, new Conversation(group.groupId, 1, messageHistory), chatGroup, params),
  )
  const [{ messages }] = useModel(room.conversation)
  const restoreHistory = useKeptHistory(room.conversation)
  const [isMenuOpen, setMenuOpen] = useState(false)

  useMount(() => {
    room.open(() => {
      onSessionChange?.()
      return restoreHistory()
    })
    chatGroup.load()
  })
  useFocus(chatGroup.refresh)
  useListen('groupSpeech', change => change?.groupId === group.groupId && chatGroup.loadRights())
  useListen('pushesMissed', chatGroup.refresh)
  useListen('RedPackageStatusPush', chatGroup.loadEnvelopes)
  // Renders the rows again with the portraits that have been downloaded.
  useListen('LocalImageLoadComplete', () => chatGroup.set({}))
  useEffect(() => {
    if (hasMembers) chatGroup.meet(messages)
  }, [chatGroup, messages, hasMembers])
  // A sender of whom the answer was lost is looked up again when the members load.
  useChange(members, () => hasMembers && chatGroup.meet(messages))

  const groupChanged = (change: GroupChange) => {
    if (change.jsonStr) room.showSent({ text: change.jsonStr })
    if (change.type === 'modifyGroupName' && change.name) onSessionChange?.(change)
    chatGroup.changed(change)
  }

  const sendRedEnvelope = async () => {
    const paid = await openFor('IMSendRedEnvelopePage', {
      groupId: group.groupId,
      owner: group.owner,
      merchantCode: group.merchantCode,
      groupNumber: members.length || group.affiliations?.length,
      information: chatGroup.ownCard,
    })
    if (paid) room.showSent(paid)
  }

  const senderOf = useCallback((userId: string) => senderIn(state, userId), [state])
  const isOwner = group.owner === d.user?.id
  const isAdmin = admins.includes(d.user?.id ?? '')
  const hasMenu = isOwner && group.type === ImGroupType.enterprise && d.user?.merchantType === 'mainStore'
  return (
    <View style={styles.screen}>
      <ChatPage
        room={room}
        senderOf={senderOf}
        envelopes={envelopes}
        title={
          <View style={styles.title}>
            <AppText numberOfLines={1} style={styles.name}>
              {filter365Name(group.name)}
            </AppText>
            {members.length > 0 && <AppText style={type.title}>{`(${members.length})`}</AppText>}
          </View>
        }
        right={
          !isDissolved && (
            <GroupChatSettingsButton
              groupId={group.groupId}
              navigationKey={screen.key}
              MerchantData={MerchantData}
              groupMembersList={members}
              lookEachOther={lookEachOther}
              onGroupChange={groupChanged}
              onPressMenu={hasMenu ? () => setMenuOpen(true) : undefined}
            />
          )
        }
        merchantCode={group.merchantCode}
        silence={isDissolved ? '该群已解散' : muted.length > 0 && !isOwner && !isAdmin && '全员禁言中'}
        onRedEnvelope={sendRedEnvelope}
      />
      {isMenuOpen && <GroupChatAddMenu onClose={() => setMenuOpen(false)} />}
      <RedEnvelopePopup opening={chatGroup.opening} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  name: { ...type.title, flexShrink: 1, maxWidth: w1(220) },
})
