import { StyleSheet, View } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { FormPage } from '../component/form/FormPage'
import { CountedTextInput } from '../component/inputs/CountedTextInput'
import { PageFoot } from '../component/layout/Page'
import { MediaGridEditor } from '../component/media/MediaGridEditor'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { LoginGate } from '../component/states/LoginGate'
import type { PageState } from '../component/states/multiStateConfig'
import { AppText } from '../component/text/AppText'
import { radius, type } from '../component/theme'
import { merchantCalls } from '../core/calls/merchants'
import { complaintCalls } from '../core/calls/news'
import { service } from '../core/service'
import { toast } from '../core/toast'
import type { Enterprise } from '../core/types/enterprise'
import { filter365Name, getMerchantInfoHeadimg } from '../core/utils/enterpriseLabels'
import { toSource } from '../core/utils/mediaAddress'
import { BaseScreen } from '../shell/BaseScreen'
import { ChoiceChips } from './parts/ChoiceChips'
import { FormSection, SECTION_INSETS } from './parts/FormSection'

const { merchantInfo, complaintAdd } = service({
  merchantInfo: merchantCalls.merchantInfo,
  ...complaintCalls,
})

const OTHER = '其他'
const REASONS = ['虚假宣传', '欺诈骗钱', '色情低俗', '违法违规', '侵犯权益', OTHER]

export interface ComlpaintsParams {
  /** The enterprise's. */
  code?: string
  /** Where the user met it: "dynamic", "videoSquare" or "live". */
  complaintType?: string
}

interface State {
  status: PageState
  merchant?: Enterprise
  reason: string
  content: string
  attached: string[]
}

/** A complaint to the platform about an enterprise. */
export default class Comlpaints extends BaseScreen<ComlpaintsParams, State> {
  state: State = { status: 'loading', reason: '', content: '', attached: [] }
  private isUploading = false

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(merchantInfo(this.params.code ?? ''))
    if (answer)
      this.setState(answer.success ? { status: 'content', merchant: answer.data } : { status: 'error' })
  }

  private submit = async () => {
    const { code = '', complaintType = '' } = this.params
    const { status, reason, content, attached } = this.state
    if (status === 'loading') return
    if (!reason) return toast('请选择投诉原因')
    if (reason === OTHER && !content.trim()) return toast('请填写投诉说明')
    if (this.isUploading) return toast('资料上传中，请耐心等待！')
    this.setState({ status: 'loading' })
    const { success, message } = await complaintAdd({
      code,
      complaintType,
      reason,
      content: content.trim(),
      pictures: JSON.stringify(attached),
    })
    toast(success ? '投诉已提交，我们会尽快处理' : message)
    if (success) this.exitView()
    else this.setState({ status: 'content' })
  }

  private renderForm = () => {
    const { status, merchant, reason, content, attached } = this.state
    return (
      <FormPage
        title="投诉"
        back={this.getBackView()}
        status={status}
        onRetry={this.load}
        foot={
          <PageFoot>
            <BigButton label="提交" onPress={this.submit} />
          </PageFoot>
        }
      >
        <FormSection title="投诉对象">
          <View style={styles.merchant}>
            <NetImage
              source={toSource(getMerchantInfoHeadimg(merchant))}
              width={w1(36)}
              height={w1(36)}
              borderRadius={radius.control}
            />
            <AppText style={styles.name}>{filter365Name(merchant?.name)}</AppText>
          </View>
        </FormSection>
        <FormSection title="投诉原因">
          <ChoiceChips
            names={REASONS}
            selected={REASONS.indexOf(reason)}
            onSelect={place => this.setState({ reason: REASONS[place] })}
          />
        </FormSection>
        <FormSection title="投诉说明" note="最多3张图片">
          <CountedTextInput
            value={content}
            maxLength={200}
            placeholderString="请描述您遇到的问题"
            onPressChangeText={typed => this.setState({ content: typed })}
          />
          <MediaGridEditor
            data={attached}
            size={3}
            off={SECTION_INSETS}
            mediaType="image"
            uploadProgressBlock={phase => {
              this.isUploading = phase === 'start'
            }}
            onSave={all => this.setState({ attached: all })}
          />
        </FormSection>
      </FormPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderForm} />
  }
}

const styles = StyleSheet.create({
  merchant: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  name: { ...type.body, flex: 1 },
})
