import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { FormPage } from '../../component/form/FormPage'
import { PageFoot } from '../../component/layout/Page'
import { ImageSlot } from '../../component/media/ImageSlot'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { link_agentAgreement } from '../../core/appConstants'
import { emit } from '../../core/events'
import { openPage } from '../../core/routing/openPage'
import { toast } from '../../core/toast'
import { GatedScreen } from '../../shell/GatedScreen'
import { common } from '../parts'
import { promoterApi } from '../promoterApi'
import { type AgentPartnerStatus, agentStatus } from '../types'
import { Waiting } from './Waiting'

export interface AgentParams {
  data?: AgentPartnerStatus
}

interface State {
  status: 'content' | 'loading'
  record?: AgentPartnerStatus
  front: string
  back: string
}

const MAY_APPLY = [-1, agentStatus.none, agentStatus.refused]
const FOLDER = 'auth/idcard'

/** A promoter's application to become a personal agent. */
export default class MineAgent extends GatedScreen<AgentParams, State> {
  state: State = {
    status: 'content',
    record: this.params.data,
    front: this.params.data?.idCardFront ?? '',
    back: this.params.data?.idCardBack ?? '',
  }

  protected async start() {
    const answer = await this.latest(promoterApi.biz_user_agent_partner_mine_status())
    if (answer?.success && answer.data) this.setState({ record: answer.data })
  }

  private submit = async () => {
    const { front, back } = this.state
    if (!front) return toast('请上传身份证正面照！')
    if (!back) return toast('请上传身份证反面照！')
    this.setState({ status: 'loading' })
    const answer = await promoterApi.biz_user_agent_partner_apply('', '', front, back)
    this.setState({ status: 'content' })
    if (!answer.success) return toast(`提交资料失败，${answer.message}`)
    toast('提交申请资料成功，请耐心等待审核！')
    if (answer.data) this.setState({ record: answer.data })
    emit('promoterApply')
  }

  private renderForm() {
    const { record, front, back } = this.state
    return (
      <>
        {record?.status === agentStatus.refused && Boolean(record.description) && (
          <View style={styles.refusal}>
            <AppText style={styles.reason}>您的申请被拒绝，请按要求进行修改并重新上传</AppText>
            <AppText style={styles.reason}>{`拒绝理由:${record.description}`}</AppText>
          </View>
        )}
        <AppText style={type.strong}>代理人身份证正面</AppText>
        <ImageSlot
          label="上传正面照"
          uploadPath={FOLDER}
          address={front}
          onChange={address => this.setState({ front: address })}
        />
        <AppText style={type.strong}>代理人身份证反面</AppText>
        <ImageSlot
          label="上传反面照"
          uploadPath={FOLDER}
          address={back}
          onChange={address => this.setState({ back: address })}
        />
        <Press guard={2000} onPress={() => openPage(link_agentAgreement, '个人代理协议')} style={common.row}>
          <CircleQuestionMark size={w1(15)} color={colors.main} />
          <AppText style={[type.body, { color: colors.main }]}>请认真阅读个人代理协议</AppText>
        </Press>
      </>
    )
  }

  renderContentView() {
    const { status, record } = this.state
    const isWaiting = record?.status === agentStatus.underReview
    const hasForm = !record || MAY_APPLY.includes(record.status)
    return (
      <FormPage
        back={this.getBackView()}
        title={isWaiting ? '代理申请审核中' : '填写申请资料'}
        status={status}
        backgroundColor={colors.surface}
        foot={
          hasForm && (
            <PageFoot>
              <BigButton label="提交申请" onPressLogin onPress={this.submit} />
            </PageFoot>
          )
        }
      >
        {isWaiting && (
          <Waiting tick={w1(40)} color={colors.main} text="您已提交代理申请资料，请耐心等待审核！" />
        )}
        {hasForm && this.renderForm()}
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  refusal: { padding: w1(12), gap: w1(4), borderRadius: radius.control, backgroundColor: colors.dangerSoft },
  reason: { ...type.body, color: colors.danger },
})
