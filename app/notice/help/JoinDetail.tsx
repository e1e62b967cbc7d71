import Share from 'lucide-react-native/icons/share'
import type { LayoutChangeEvent } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { TextButton } from '../../component/buttons/TextButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { colors } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import type { HelpQuestion, HelpQuestionDetail, HelpRole, Verdict } from './calls'
import { helpCenterApi } from './helpCenterApi'
import { Solution, shareImageOf, VerdictButtons } from './Solution'

export interface JoinDetailParams {
  data?: HelpQuestion
  id?: string
  type?: HelpRole
  title?: string
}

interface State {
  detail: HelpQuestionDetail | null
  verdict: Verdict
  isSharing: boolean
  contentHeight: number
}

/** A question with its answer, and the user's verdict on it. */
export default class JoinDetail extends BaseScreen<JoinDetailParams, State> {
  state: State = { detail: null, verdict: '0', isSharing: false, contentHeight: screenSize().height - w1(90) }
  private readonly id = this.params.data?.id ?? this.params.id ?? ''

  componentDidMount() {
    this.load()
    this.listen('onLoginSuccess', this.load)
  }

  private load = async () => {
    const answer = await this.latest(helpCenterApi.getQuestionDetail({ id: this.id, userId: d.user?.id }))
    if (answer?.success)
      this.setState({ detail: answer.data, verdict: answer.data.userOptions?.status ?? '0' })
  }

  private judge = async (operation: Verdict) => {
    const { detail, verdict } = this.state
    if (!detail) return
    if (verdict !== '0') return toast('不能重复选择')
    const { success } = await helpCenterApi.operationHandle({ operation, questionId: detail.id })
    if (success) this.setState({ verdict: operation })
  }

  private measure = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ contentHeight: nativeEvent.layout.height })

  renderContentView() {
    const { detail, verdict, isSharing, contentHeight } = this.state
    const { title = '查看解决方案', type = 0 } = this.params
    const sources = detail?.sources ?? []
    const shareImage = shareImageOf(sources)
    const share = shareImage && (
      <BarButton label="分享" onPress={() => this.setState({ isSharing: true })}>
        <Share size={w1(20)} color={colors.title} />
      </BarButton>
    )
    const feedback = verdict === '2' && (
      <PageFoot>
        <TextButton
          label="找不到解决方法？意见反馈"
          margin={w1(16)}
          labelStyle={{ textAlign: 'center', color: colors.main }}
          onPress={() => this.openView('FeedbackAdd', { type })}
        />
      </PageFoot>
    )
    return (
      <>
        <Page
          title={title}
          back={this.getBackView()}
          right={share}
          foot={feedback}
          onRefresh={this.load}
          scrollProps={{ onLayout: this.measure }}
        >
          <Solution title={title} sources={sources} fullHeight={contentHeight} />
          <VerdictButtons chosen={verdict} onChoose={this.judge} />
        </Page>
        {shareImage && (
          <SharePanel
            isShow={isSharing}
            type="helpCancer"
            titleString={title}
            descriptionString="暂无"
            imgUrl={shareImage}
            data={{ pageId: this.id }}
            bottomArray={['微信', '朋友圈', '链接']}
            tempHiddenGround
            cancle={() => this.setState({ isSharing: false })}
          />
        )}
      </>
    )
  }
}
