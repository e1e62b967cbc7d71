import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { FormPage } from '../../component/form/FormPage'
import { PageFoot } from '../../component/layout/Page'
import { ImageSlot } from '../../component/media/ImageSlot'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { whyFailed } from '../../core/answer'
import { link_agentAgreement } from '../../core/appConstants'
import { emit } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../core/hooks/useScreen'
import { openPage } from '../../core/routing/openPage'
import { toast } from '../../core/toast'
import { common } from '../parts'
import { promoterApi } from '../promoterApi'
import { type AgentPartnerStatus, agentStatus } from '../types'
import { Waiting } from './Waiting'

export interface AgentParams {
  data?: AgentPartnerStatus
}

const MAY_APPLY = [-1, agentStatus.none, agentStatus.refused]
const FOLDER = 'auth/idcard'

/** A promoter's application to become a personal agent. */
export default gated(function MineAgent({ data }: AgentParams) {
  const standing = useAnswer(promoterApi.biz_user_agent_partner_mine_status)
  const record = standing.data ?? data
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  /** Until the user changes them, the photos are those of his last application. */
  const [newFront, setFront] = useState<string>()
  const [newBack, setBack] = useState<string>()
  const front = newFront ?? record?.idCardFront ?? ''
  const back = newBack ?? record?.idCardBack ?? ''

  useListen('partnerAgree', useScreen().exitView)
  // The form comes back, with the reason.
  useListen('partnerDisagree', standing.refresh)

  const submit = async () => {
    if (!front) return toast('请上传身份证正面照！')
    if (!back) return toast('请上传身份证反面照！')
    setStatus('loading')
    const answer = await promoterApi.biz_user_agent_partner_apply({
      name: '',
      idCard: '',
      idCardFront: front,
      idCardBack: back,
    })
    setStatus('content')
    if (!answer.success) {
      // Only the answer may have been lost.
      standing.refresh()
      return toast(`提交资料失败，${whyFailed(answer.message)}`)
    }
    toast('提交申请资料成功，请耐心等待审核！')
    setFront(undefined)
    setBack(undefined)
    if (answer.data) standing.setData(answer.data)
    // A load that began before the application would bring the form back.
    standing.refresh()
    emit('promoterApply')
  }

  const isWaiting = record?.status === agentStatus.underReview
  const hasForm = !record || MAY_APPLY.includes(record.status)
  const leave = useAskBeforeLeaving({ isEdited: hasForm && Boolean(newFront || newBack) })
  return (
    <FormPage
      back={leave}
      title={isWaiting ? '代理申请审核中' : '填写申请资料'}
      // Without an answer nobody knows whether he has applied already.
      status={standing.status === 'error' && !record ? 'error' : status}
      onRetry={standing.reload}
      backgroundColor={colors.surface}
      foot={
        hasForm && (
          <PageFoot>
            <BigButton label="提交申请" onPressLogin onPress={submit} />
          </PageFoot>
        )
      }
    >
      {isWaiting && (
        <Waiting tick={w1(40)} color={colors.main} text="您已提交代理申请资料，请耐心等待审核！" />
      )}
      {hasForm && (
        <>
          {record?.status === agentStatus.refused && Boolean(record.description) && (
            <View style={styles.refusal}>
              <AppText style={styles.reason}>您的申请被拒绝，请按要求进行修改并重新上传</AppText>
              <AppText style={styles.reason}>{`拒绝理由:${record.description}`}</AppText>
            </View>
          )}
          <AppText style={type.strong}>代理人身份证正面</AppText>
          <ImageSlot label="上传正面照" uploadPath={FOLDER} address={front} onChange={setFront} />
          <AppText style={type.strong}>代理人身份证反面</AppText>
          <ImageSlot label="上传反面照" uploadPath={FOLDER} address={back} onChange={setBack} />
          <Press
            guard={2000}
            onPress={() => openPage(link_agentAgreement, '个人代理协议')}
            style={common.row}
          >
            <CircleQuestionMark size={w1(15)} color={colors.main} />
            <AppText style={[type.body, { color: colors.main }]}>请认真阅读个人代理协议</AppText>
          </Press>
        </>
      )}
    </FormPage>
  )
})

const styles = StyleSheet.create({
  refusal: { padding: w1(12), gap: w1(4), borderRadius: radius.control, backgroundColor: colors.dangerSoft },
  reason: { ...type.body, color: colors.danger },
})
