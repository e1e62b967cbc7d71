import { Component } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { DialogCard, DialogText } from '../../component/dialogs/DialogCard'
import { DialogField } from '../../component/dialogs/DialogField'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { LoadingLine } from '../../component/states/LoadingLine'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { open } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { AgentInviteParams } from '../invite/MineAgentInvite'
import { promoterApi } from '../promoterApi'
import type { FoundPartner } from '../types'

interface State {
  showAlert: boolean
  showStep: 'choice' | 'lookUp' | 'confirmation'
  phone: string
  loading: boolean
  /** Why the last look-up failed. */
  noticeStr: string
  agentData: Partial<FoundPartner> | null
}

const CLOSED: State = {
  showAlert: false,
  showStep: 'choice',
  phone: '',
  loading: false,
  noticeStr: '',
  agentData: null,
}

/** Leads to the code card with which promoters join the user's own team, or a partner's. */
export class ExpandTeamPopup extends Component<object, State> {
  state = CLOSED
  /** A look-up that was begun before a reset is dropped. */
  private resets = 0

  showPop = () => this.setState({ showAlert: true })

  private reset = () => {
    this.resets++
    this.setState(CLOSED)
  }

  private invite(params: AgentInviteParams) {
    this.reset()
    open('MineAgentInvite', params)
  }

  private getInfo = async () => {
    const { phone } = this.state
    if (!phone) return toast('请填写推广码或者手机号')
    const { resets } = this
    this.setState({ loading: true })
    const answer = await promoterApi.cloud_kpi_user_relation_info({ userId: d.user?.id, filter: phone })
    if (resets !== this.resets) return
    this.setState({ loading: false })
    if (!answer.success) {
      toast(answer.message)
      this.setState({ noticeStr: answer.message })
    } else if (answer.data) this.setState({ agentData: answer.data, showStep: 'confirmation' })
  }

  private renderStep() {
    const { showStep, phone, loading, noticeStr, agentData } = this.state
    if (showStep === 'choice')
      return (
        <>
          <BigButton
            type="large"
            label="拓展我的团队"
            onPress={() => this.invite({ data: d.user?.promoterCode })}
          />
          <BigButton
            type="large"
            label="帮助伙伴拓展团队"
            textColor={colors.main}
            backgroundColor={colors.mainSoft}
            onPress={() => this.setState({ showStep: 'lookUp' })}
          />
        </>
      )
    if (showStep === 'lookUp')
      return (
        <>
          <DialogText>请输入需开拓市场的伙伴电话号码:</DialogText>
          <DialogField
            value={phone}
            editable={!loading}
            keyboardType="number-pad"
            maxLength={11}
            placeholder="请输入电话号码或工号"
            onChangeText={text => /^\d*$/.test(text) && this.setState({ phone: text })}
          />
          {Boolean(noticeStr) && <DialogText color={colors.danger}>{noticeStr}</DialogText>}
          {loading && <LoadingLine text="提交中..." />}
        </>
      )
    return (
      <>
        <AppText style={type.strong}>是否确定帮该伙伴邀请推广员？</AppText>
        <AppText style={type.body}>{`昵称：${agentData?.nickname ?? ''}`}</AppText>
        <AppText style={type.body}>{`电话：${agentData?.phone ?? ''}`}</AppText>
        <AppText style={type.body}>{`岗位：${agentData?.roleName ?? ''}`}</AppText>
      </>
    )
  }

  render() {
    const { showAlert, showStep, loading, agentData } = this.state
    const isChoice = showStep === 'choice'
    const onPress =
      showStep === 'lookUp'
        ? this.getInfo
        : () => this.invite({ data: agentData?.promoterCode, fromId: d.user?.id })
    return (
      <ModalPopup visible={showAlert} onClose={isChoice ? this.reset : null} backgroundColor={colors.mask}>
        <DialogCard
          banner
          title="拓展团队"
          guard={0}
          buttons={isChoice || loading ? [] : [{ label: '确定', onPress }]}
          onClose={this.reset}
        >
          {this.renderStep()}
        </DialogCard>
      </ModalPopup>
    )
  }
}
