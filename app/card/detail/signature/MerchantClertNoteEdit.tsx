import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import type { MessageTemplate } from '../../../core/calls/templates'
import { emit } from '../../../core/events'
import { toast } from '../../../core/toast'
import { BaseScreen } from '../../../shell/BaseScreen'
import { messageTemplates } from '../cardApi'
import { NO_CARD } from './SignContextController'
import { WordLimitTextArea } from './WordLimitTextArea'

/** Writes or changes a message that can go with a shared card. */
export default class MerchantClertNoteEdit extends BaseScreen<
  { data?: MessageTemplate; clerkId?: string },
  { content: string; status: 'loading' | 'content' }
> {
  state = { content: this.params.data?.content ?? '', status: 'content' as 'loading' | 'content' }

  private submit = async () => {
    const { data, clerkId = '' } = this.params
    const { content } = this.state
    if (!data && !clerkId) return toast(NO_CARD)
    if (!content) return toast('请填写留言信息')
    this.setState({ status: 'loading' })
    const { success } = await (data
      ? messageTemplates.clerk_template_edit({ ...data, content })
      : messageTemplates.clerk_template_add({ content, clerkId }))
    this.setState({ status: 'content' })
    toast(success ? '保存成功' : '保存失败')
    if (!success) return
    emit('MerchantClerkNoteAdd')
    this.exitView()
  }

  renderContentView() {
    return (
      <Page
        title={this.params.data ? '编辑名片留言' : '新建名片留言'}
        back={this.getBackView()}
        right={this.getPressView('保存', this.submit)}
        status={this.state.status}
        backgroundColor={colors.surface}
        contentStyle={{ padding: w1(16) }}
      >
        <WordLimitTextArea
          value={this.state.content}
          maxLength={80}
          onPressChangeText={content => this.setState({ content })}
        />
      </Page>
    )
  }
}
