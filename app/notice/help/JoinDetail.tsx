import Share from 'lucide-react-native/icons/share'
import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { TextButton } from '../../component/buttons/TextButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { colors, pageMargin } from '../../component/theme'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { screenSize } from '../../core/native/screenSize'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { HelpQuestion, HelpQuestionDetail, HelpRole, Verdict } from './calls'
import { helpCenterApi } from './helpCenterApi'
import { Solution, shareImageOf, VerdictButtons } from './Solution'

export interface JoinDetailParams {
  data?: HelpQuestion
  id?: string
  type?: HelpRole
  title?: string
}

/** A question with its answer, and the user's verdict on it. */
export default function JoinDetail({ data, type = 0, title = '查看解决方案', ...params }: JoinDetailParams) {
  const id = data?.id ?? params.id ?? ''
  const { latest } = useScreen()
  const [detail, setDetail] = useState<HelpQuestionDetail | null>(null)
  const [hasFailed, setFailed] = useState(false)
  const [verdict, setVerdict] = useState<Verdict>('0')
  const [isSharing, setSharing] = useState(false)
  const [contentHeight, setContentHeight] = useState(() => screenSize().height - w1(90))

  const load = async () => {
    setFailed(false)
    const answer = await latest(helpCenterApi.getQuestionDetail({ id, userId: d.user?.id }))
    if (!answer) return
    if (!answer.success) return setFailed(true)
    setDetail(answer.data)
    setVerdict(answer.data.userOptions?.status ?? '0')
  }
  useMount(load)
  useListen('onLoginSuccess', load)

  const judge = async (operation: Verdict) => {
    if (!detail) return
    if (verdict !== '0') return toast('不能重复选择')
    const { success } = await helpCenterApi.operationHandle({ operation, questionId: detail.id })
    if (success) setVerdict(operation)
  }

  const sources = detail?.sources ?? []
  const shareImage = shareImageOf(sources)
  const share = shareImage && (
    <BarButton label="分享" onPress={() => setSharing(true)}>
      <Share size={w1(20)} color={colors.title} />
    </BarButton>
  )
  const feedback = verdict === '2' && (
    <PageFoot>
      <TextButton
        label="找不到解决方法？意见反馈"
        margin={pageMargin}
        labelStyle={{ textAlign: 'center', color: colors.main }}
        onPress={() => openView('FeedbackAdd', { type })}
      />
    </PageFoot>
  )
  return (
    <>
      <Page
        title={title}
        back
        right={share}
        // Without its answer a question must not read as answered.
        status={hasFailed && !detail ? 'error' : 'content'}
        onRetry={load}
        foot={feedback}
        onRefresh={load}
        scrollProps={{ onLayout: ({ nativeEvent }) => setContentHeight(nativeEvent.layout.height) }}
      >
        <Solution title={title} sources={sources} fullHeight={contentHeight} />
        <VerdictButtons chosen={verdict} onChoose={judge} />
      </Page>
      {shareImage && (
        <SharePanel
          isShow={isSharing}
          type="helpCancer"
          titleString={title}
          descriptionString="暂无"
          imgUrl={shareImage}
          data={{ pageId: id }}
          bottomArray={['微信', '朋友圈', '链接']}
          tempHiddenGround
          onClose={() => setSharing(false)}
        />
      )}
    </>
  )
}
