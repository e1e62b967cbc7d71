import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { emit } from '../../../core/events'
import { toast } from '../../../core/toast'
import type { Occasion } from '../../../core/types/occasion'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api } from '../api'
import { Heading, NameInput } from './NameInput'

/** The creator renames his occasion. */
export default class MerchantClerkOccasionEditInfo extends BaseScreen<
  { data: Occasion; callback?: () => void },
  { groupName: string; isSending: boolean }
> {
  state = { groupName: this.params.data?.groupName ?? '', isSending: false }

  private submit = async () => {
    const { groupName } = this.state
    if (!groupName) return toast('名称为空！')
    this.setState({ isSending: true })
    const { success } = await api.clerk_situation_eidt({ id: this.params.data?.id ?? '', groupName })
    this.setState({ isSending: false })
    if (!success) return toast('提交失败！')
    emit('MerchantOccasionReLoad')
    toast('编辑成功！')
    this.params.callback?.()
    this.exitView()
  }

  renderContentView() {
    const { groupName, isSending } = this.state
    return (
      <Page
        title="编辑场合名称"
        back={this.getBackView()}
        status={isSending ? 'loading' : 'content'}
        foot={
          <PageFoot>
            <BigButton label="提交" onPress={this.submit} />
          </PageFoot>
        }
      >
        <Heading>场合名称</Heading>
        <NameInput
          value={groupName}
          placeholder="请输入场合名称"
          onChangeText={text => this.setState({ groupName: text })}
        />
      </Page>
    )
  }
}
