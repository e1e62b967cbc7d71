import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { TextButton } from '../../../component/buttons/TextButton'
import { QuickReplyTemplateRow } from '../../../component/chat/QuickReplyTemplateRow'
import { Page, PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { MessageTemplate } from '../../../core/calls/templates'
import { emit } from '../../../core/events'
import { quickReplyApi } from '../../../core/messenger/quickReplyApi'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { AlertDialog } from '../../../core/utils/alerts'
import { BaseScreen } from '../../../shell/BaseScreen'
import { cardApi, messageTemplates } from '../cardApi'
import { getTitleOfShare } from '../cardFacts'
import { saveSignature } from './SignContextController'
import { WordLimitTextArea } from './WordLimitTextArea'

export interface NoteListParams {
  clerkId: string
  clerkData: ClerkCard
  /** Receives the chosen template. */
  callback?: (template: MessageTemplate) => void
}

interface State {
  status: 'loading' | 'content'
  list: MessageTemplate[]
  ingTempId: number
  currentSign: MessageTemplate | null
  newContent: string
  isRefreshing: boolean
}

/** The signature templates of a card. */
export default class MerchantClertNoteList extends BaseScreen<NoteListParams, State> {
  state: State = {
    status: 'loading',
    list: [],
    ingTempId: 0,
    currentSign: null,
    newContent: '',
    isRefreshing: false,
  }

  private get clerkId() {
    return this.params.clerkId ?? ''
  }

  async componentDidMount() {
    this.listen('MerchantClerkNoteAdd', this.refresh)
    await this.apiGetNewTempLate()
    await this.refresh()
  }

  private apiGetNewTempLate = () =>
    quickReplyApi.getLastSignContext(this.clerkId).then(
      used => this.setState({ ingTempId: used?.selfTableId ?? 0 }),
      () => {},
    )

  private refresh = async () => {
    const answer = await this.latest(
      cardApi.getTemplateSignContextList({ clerkId: this.clerkId, type: 'public' }).catch(() => null),
    )
    const list = answer
      ? [{ id: 0, content: getTitleOfShare(this.params.clerkData ?? {}) }, ...answer.list]
      : this.state.list
    this.setState({ list, status: 'content', isRefreshing: false })
  }

  private saveSign = async () => {
    const { newContent } = this.state
    if (!newContent.trim()) return toast('新增模版内容为空')
    this.setState({ status: 'loading' })
    if (await saveSignature(this.clerkId, newContent, 'public')) {
      this.setState({ newContent: '' })
      // The newest template is the one in use, also when the user leaves without confirming it.
      emit('listenSignContext')
    }
    await this.refresh()
  }

  private select = async () => {
    const { currentSign } = this.state
    if (!currentSign) return
    this.setState({ status: 'loading' })
    try {
      await quickReplyApi.updateModifiedTimeSignContextSort(currentSign.id, this.clerkId)
    } catch (message) {
      toast(String(message))
      return this.setState({ status: 'content' })
    }
    this.params.callback?.(currentSign)
    emit('listenSignContext')
    this.exitView()
  }

  private deleteConfirm = async ({ id }: MessageTemplate) => {
    this.setState({ status: 'loading', currentSign: null })
    const { success } = await messageTemplates.clerk_template_del(id)
    if (success) toast('删除成功')
    emit('listenSignContext')
    await this.apiGetNewTempLate()
    await this.refresh()
  }

  renderContentView() {
    const { status, list, ingTempId, currentSign, newContent, isRefreshing } = this.state
    return (
      <Page
        title="名片签名"
        back={this.getBackView()}
        status={status}
        backgroundColor={colors.surface}
        contentStyle={styles.content}
        refreshing={isRefreshing}
        onRefresh={() => this.setState({ isRefreshing: true }, this.refresh)}
        foot={
          <PageFoot>
            <BigButton
              label="确定模版"
              backgroundColor={currentSign ? colors.main : `${colors.main}66`}
              onPress={this.select}
            />
          </PageFoot>
        }
      >
        <View style={styles.head}>
          <AppText style={type.title}>新增签名</AppText>
          <TextButton
            label="保存签名，并存入模版"
            labelStyle={{ color: colors.main }}
            margin={0}
            onPress={this.saveSign}
          />
        </View>
        <WordLimitTextArea
          value={newContent}
          maxLength={30}
          onPressChangeText={text => this.setState({ newContent: text })}
        />
        <AppText style={[type.title, { marginTop: w1(8) }]}>签名模版</AppText>
        {!list.length && [0, 1, 2, 3, 4, 5].map(place => <View key={place} style={styles.placeholder} />)}
        {list.map(template => (
          <QuickReplyTemplateRow
            key={template.id}
            data={{ ...template, isChange: template.id === currentSign?.id }}
            ingTempId={ingTempId}
            handleChange={chosen => this.setState({ currentSign: chosen })}
            del={gone => AlertDialog('提示', '是否删除该模版', () => this.deleteConfirm(gone))}
          />
        ))}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  content: { padding: w1(16), gap: w1(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  placeholder: { height: w1(64), borderRadius: radius.control, backgroundColor: colors.sunken },
})
