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
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'

export interface QuickReplyParams {
  /** Sends the text in the chat that opened the screen. */
  onSend?: (text: string) => void
}

const { templateList, templateDelete } = service(templateCalls)

interface RowProps {
  data: MessageTemplate
  del: (data: MessageTemplate) => void
  send: (data: MessageTemplate) => void
}

function QuickReplyRow({ data, del, send }: RowProps) {
  return (
    <View style={[styles.row, data.isChange && styles.chosen]}>
      <AppText style={styles.content}>{data.content}</AppText>
      <View>
        <Press onPress={del} data={data} style={styles.action}>
          <AppText style={styles.delete}>删除</AppText>
        </Press>
        <Press onPress={send} data={data} style={styles.action}>
          <AppText style={styles.send}>发送</AppText>
        </Press>
      </View>
    </View>
  )
}

interface State {
  status: PageState
  replies: MessageTemplate[]
}

export default class QuickReplyPage extends BaseScreen<QuickReplyParams, State> {
  state: State = { status: 'init', replies: [] }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const answer = await this.latest(templateList({}))
    if (answer)
      this.setState({
        status: answer.success ? 'content' : 'error',
        replies: answer.success ? answer.data : [],
      })
  }

  private remove = (reply: MessageTemplate) => {
    const mark = (id?: number) =>
      this.setState(({ replies }) => ({ replies: replies.map(one => ({ ...one, isChange: one.id === id })) }))
    const onSure = async () => {
      const { success, message } = await templateDelete(reply.id)
      if (!success) toast(message)
      this.load()
    }
    mark(reply.id)
    AlertDialog('温馨提示', '确定删除这条快捷回复吗？', onSure, () => mark())
  }

  private send = ({ content }: MessageTemplate) => {
    this.params.onSend?.(content)
    this.exitView()
  }

  renderContentView() {
    const { status, replies } = this.state
    const foot = (
      <PageFoot>
        <BigButton
          label="添加快捷回复"
          onPress={() => this.openView('AddQuickReplyPage', { onSaved: this.load })}
        />
      </PageFoot>
    )
    return (
      <Page title="快捷回复" back={this.getBackView()} status={status} onRetry={this.load} foot={foot}>
        {replies.length ? (
          <View style={styles.card}>
            {replies.map(reply => (
              <QuickReplyRow key={reply.id} data={reply} del={this.remove} send={this.send} />
            ))}
          </View>
        ) : (
          <EmptyView noticeString="还没有快捷回复" />
        )}
      </Page>
    )
  }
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
  chosen: { backgroundColor: 'rgba(46,109,255,0.08)' },
  content: { ...type.body, flex: 1, paddingVertical: w1(10), fontWeight: '500' },
  action: { height: w1(40), justifyContent: 'center', paddingHorizontal: w1(12) },
  delete: { ...type.note, color: colors.hint },
  send: { ...type.note, color: colors.main },
})
