import { useRef } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { DialogCard, DialogText } from '../../component/dialogs/DialogCard'
import { DialogField } from '../../component/dialogs/DialogField'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { LoadingLine } from '../../component/states/LoadingLine'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useFields } from '../../core/hooks/useFields'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { AgentInviteParams } from '../invite/MineAgentInvite'
import { promoterApi } from '../promoterApi'
import type { FoundPartner } from '../types'

interface State {
  step: 'choice' | 'lookUp' | 'confirmation'
  phone: string
  isLoading: boolean
  /** Why the last look-up failed. */
  failure: string
  partner: Partial<FoundPartner>
}

const START: State = { step: 'choice', phone: '', isLoading: false, failure: '', partner: {} }

/** Leads to the code card with which promoters join the user's own team, or a partner's. */
export function ExpandTeamPopup({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const [{ step, phone, isLoading, failure, partner }, change] = useFields(START)
  /** How often the popup has closed. The answer of a look-up that was begun before is dropped. */
  const closings = useRef(0)

  const close = () => {
    closings.current++
    change(START)
    onClose()
  }

  const invite = (params: AgentInviteParams) => {
    close()
    openView('MineAgentInvite', params)
  }

  const lookUp = async () => {
    if (!phone) return toast('请填写推广号或者手机号')
    const begun = closings.current
    change({ isLoading: true })
    const answer = await promoterApi.cloud_kpi_user_relation_info({ userId: d.user?.id, filter: phone })
    if (begun !== closings.current) return
    change({ isLoading: false })
    if (!answer.success) {
      toast(answer.message)
      change({ failure: answer.message })
    } else if (answer.data) change({ partner: answer.data, step: 'confirmation' })
  }

  const confirm = () => invite({ data: partner.promoterCode, fromId: d.user?.id })
  const isChoice = step === 'choice'
  return (
    <ModalPopup visible={visible} onClose={isChoice ? close : null} backgroundColor={colors.mask}>
      <DialogCard
        banner
        title="拓展团队"
        guard={0}
        buttons={
          isChoice || isLoading ? [] : [{ label: '确定', onPress: step === 'lookUp' ? lookUp : confirm }]
        }
        onClose={close}
      >
        {step === 'choice' && (
          <>
            <BigButton
              type="large"
              label="拓展我的团队"
              onPress={() => invite({ data: d.user?.promoterCode })}
            />
            <BigButton
              type="large"
              label="帮助伙伴拓展团队"
              textColor={colors.main}
              backgroundColor={colors.mainSoft}
              onPress={() => change({ step: 'lookUp' })}
            />
          </>
        )}
        {step === 'lookUp' && (
          <>
            <DialogText>请输入需开拓市场的伙伴电话号码:</DialogText>
            <DialogField
              value={phone}
              editable={!isLoading}
              keyboardType="number-pad"
              isPhone
              maxLength={11}
              placeholder="请输入电话号码或推广号"
              onChangeText={text => /^\d*$/.test(text) && change({ phone: text })}
            />
            {Boolean(failure) && <DialogText color={colors.danger}>{failure}</DialogText>}
            {isLoading && <LoadingLine text="提交中..." />}
          </>
        )}
        {step === 'confirmation' && (
          <>
            <AppText style={type.strong}>是否确定帮该伙伴邀请推广员？</AppText>
            <AppText style={type.body}>{`昵称：${partner.nickname ?? ''}`}</AppText>
            <AppText style={type.body}>{`电话：${partner.phone ?? ''}`}</AppText>
            <AppText style={type.body}>{`岗位：${partner.roleName ?? ''}`}</AppText>
          </>
        )}
      </DialogCard>
    </ModalPopup>
  )
}
