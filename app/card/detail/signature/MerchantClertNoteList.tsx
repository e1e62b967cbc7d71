import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { TextButton } from '../../../component/buttons/TextButton'
import { QuickReplyTemplateRow } from '../../../component/chat/QuickReplyTemplateRow'
import { Page, PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { MessageTemplate } from '../../../core/calls/templates'
import { emit } from '../../../core/events'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useReply } from '../../../core/hooks/useReply'
import { useScreen } from '../../../core/hooks/useScreen'
import { quickReplyApi } from '../../../core/messenger/quickReplyApi'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { AlertDialog } from '../../../core/utils/alerts'
import { cardApi, messageTemplates } from '../cardApi'
import { getTitleOfShare } from '../cardFacts'
import { saveSignature } from './SignContextController'
import { WordLimitTextArea } from './WordLimitTextArea'

export interface NoteListParams {
  clerkId: string
  clerkData: ClerkCard
}

/** The signature templates of a card. Answers the chosen one. */
export default function MerchantClertNoteList({ clerkId = '', clerkData }: NoteListParams) {
  const { latest } = useScreen()
  const reply = useReply<'MerchantClertNoteList'>()
  const [status, setStatus] = useState<'loading' | 'content'>('loading')
  const [list, setList] = useState<MessageTemplate[]>([])
  /** The template in use. Undefined while nobody knows. */
  const [ingTempId, setIngTempId] = useState<number>()
  const [chosen, setChosen] = useState<MessageTemplate | null>(null)
  const [newContent, setNewContent] = useState('')
  const [isRefreshing, setRefreshing] = useState(false)
  const leave = useAskBeforeLeaving({ isEdited: Boolean(newContent.trim()) })

  const loadUsed = () =>
    quickReplyApi.getLastSignContext(clerkId).then(
      used => setIngTempId(used?.selfTableId ?? 0),
      () => {},
    )

  const refresh = async () => {
    const answer = await latest(
      cardApi
        .getTemplateSignContextList({ clerkId, type: 'public' })
        .catch(message => toast(String(message))),
    )
    if (answer) setList([{ id: 0, content: getTitleOfShare(clerkData ?? {}) }, ...answer.list])
    setStatus('content')
    setRefreshing(false)
  }
  useMount(async () => {
    await loadUsed()
    await refresh()
  })
  useListen('MerchantClerkNoteAdd', refresh)

  const add = async () => {
    if (!newContent.trim()) return toast('新增模板内容为空')
    setStatus('loading')
    if (await saveSignature(clerkId, newContent, 'public')) {
      setNewContent('')
      // The newest template is the one in use, also when the user leaves without confirming it.
      setIngTempId(undefined)
      emit('listenSignContext')
      await loadUsed()
    }
    await refresh()
  }

  const confirm = async () => {
    if (!chosen) return
    setStatus('loading')
    try {
      await quickReplyApi.updateModifiedTimeSignContextSort(chosen.id, clerkId)
    } catch (message) {
      toast(String(message))
      return setStatus('content')
    }
    reply(chosen)
    emit('listenSignContext')
  }

  const remove = async ({ id }: MessageTemplate) => {
    setStatus('loading')
    setChosen(null)
    const { success } = await messageTemplates.remove(id)
    if (success) toast('删除成功')
    setIngTempId(undefined)
    emit('listenSignContext')
    await loadUsed()
    await refresh()
  }

  return (
    <Page
      title="名片签名"
      back={leave}
      status={status}
      backgroundColor={colors.surface}
      contentStyle={styles.content}
      refreshing={isRefreshing}
      onRefresh={() => {
        setRefreshing(true)
        loadUsed()
        refresh()
      }}
      foot={
        <PageFoot>
          <BigButton
            label="确定模板"
            backgroundColor={chosen ? colors.main : `${colors.main}66`}
            onPress={confirm}
          />
        </PageFoot>
      }
    >
      <View style={styles.head}>
        <AppText style={type.title}>新增签名</AppText>
        <TextButton
          label="保存签名，并存入模板"
          labelStyle={{ color: colors.main }}
          margin={0}
          onPress={add}
        />
      </View>
      <WordLimitTextArea value={newContent} maxLength={30} onPressChangeText={setNewContent} />
      <AppText style={[type.title, { marginTop: w1(8) }]}>签名模板</AppText>
      {!list.length && [0, 1, 2, 3, 4, 5].map(place => <View key={place} style={styles.placeholder} />)}
      {list.map(template => (
        <QuickReplyTemplateRow
          key={template.id}
          data={{ ...template, isChange: template.id === chosen?.id }}
          ingTempId={ingTempId}
          handleChange={setChosen}
          del={gone => AlertDialog('提示', '是否删除该模板', () => remove(gone))}
        />
      ))}
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { padding: pageMargin, gap: w1(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  placeholder: { height: w1(64), borderRadius: radius.control, backgroundColor: colors.sunken },
})
