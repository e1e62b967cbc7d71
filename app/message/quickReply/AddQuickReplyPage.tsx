import { BigButton } from '../../component/buttons/BigButton'
import { ServiceIntroInput } from '../../component/inputs/ServiceIntroInput'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { templateCalls } from '../../core/calls/templates'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'

const { templateSave } = service(templateCalls)

export default class AddQuickReplyPage extends BaseScreen<{ onSaved?: () => void }, { isSaving: boolean }> {
  state = { isSaving: false }
  private text = ''

  private type = (text: string) => {
    this.text = text
  }

  private save = async () => {
    const content = this.text.trim()
    if (!content) return toast('请输入快捷回复内容')
    if (this.state.isSaving) return
    this.setState({ isSaving: true })
    const { success, message } = await templateSave({ content })
    this.setState({ isSaving: false })
    if (!success) return toast(message)
    this.params.onSaved?.()
    this.exitView()
  }

  renderContentView() {
    const foot = (
      <PageFoot>
        <BigButton label="保存" onPress={this.save} />
      </PageFoot>
    )
    return (
      <Page
        title="添加快捷回复"
        back={this.getBackView()}
        status={this.state.isSaving ? 'loading' : 'content'}
        backgroundColor={colors.surface}
        contentStyle={{ padding: w1(16) }}
        foot={foot}
      >
        <ServiceIntroInput
          maxLength={200}
          placeholderString="请输入快捷回复内容"
          onPressChangeText={this.type}
          style={{ minHeight: w1(140), padding: w1(12), fontSize: 14 }}
        />
      </Page>
    )
  }
}
