import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { type MessageTemplate, templateCalls } from '../../core/calls/templates'
import { useMount } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'

const { templateList, clerk_template_del } = service(templateCalls)

interface RowProps {
  data: MessageTemplate
  isMarked: boolean
  onDelete: (data: MessageTemplate) => void
  onSend: (data: MessageTemplate) => void
}

function QuickReplyRow({ data, isMarked, onDelete, onSend }: RowProps) {
  return (
    <View style={[styles.row, isMarked && styles.chosen]}>
      <AppText style={styles.content}>{data.content}</AppText>
      <View>
        <Press onPress={onDelete} data={data} style={styles.action}>
          <AppText style={styles.delete}>删除</AppText>
        </Press>
        <Press onPress={onSend} data={data} style={styles.action}>
          <AppText style={styles.send}>发送</AppText>
        </Press>
      </View>
    </View>
  )
}

/** Texts that the user has saved. A tap on "发送" answers the chat that has opened the screen. */
export default function QuickReplyPage() {
  const { latest } = useScreen()
  const reply = useReply<'QuickReplyPage'>()
  const [status, setStatus] = useState<PageState>('init')
  const [replies, setReplies] = useState<MessageTemplate[]>([])
  /** The id of the reply in the open question whether to delete it. */
  const [marked, setMarked] = useState<number>()

  const load = async () => {
    const answer = await latest(templateList({}))
    if (!answer) return
    setStatus(answer.success ? 'content' : 'error')
    setReplies(answer.success ? answer.data : [])
    setMarked(undefined)
  }
  useMount(load)

  const remove = ({ id }: MessageTemplate) => {
    const onSure = async () => {
      const { success, message } = await clerk_template_del(id)
      if (!success) toast(message)
      load()
    }
    setMarked(id)
    AlertDialog('温馨提示', '确定删除这条快捷回复吗？', onSure, () => setMarked(undefined))
  }

  const add = async () => {
    if (await openFor('AddQuickReplyPage')) load()
  }

  return (
    <Page
      back
      title="快捷回复"
      status={status}
      onRetry={load}
      foot={
        <PageFoot>
          <BigButton label="添加快捷回复" onPress={add} />
        </PageFoot>
      }
    >
      {replies.length ? (
        <View style={styles.card}>
          {replies.map(template => (
            <QuickReplyRow
              key={template.id}
              data={template}
              isMarked={template.id === marked}
              onDelete={remove}
              onSend={({ content }) => reply(content)}
            />
          ))}
        </View>
      ) : (
        <EmptyView noticeString="还没有快捷回复" />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: w1(10),
    margin: w1(12),
    padding: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: {
    flexDirection: 'row',
    gap: w1(10),
    paddingLeft: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.page,
  },
  chosen: { backgroundColor: `${colors.main}14` },
  content: { ...type.body, flex: 1, paddingVertical: w1(10), fontWeight: '500' },
  action: { height: w1(40), justifyContent: 'center', paddingHorizontal: w1(12) },
  delete: { ...type.note, color: colors.hint },
  send: { ...type.note, color: colors.main },
})
