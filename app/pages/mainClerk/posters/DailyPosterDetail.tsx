import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page, PageFoot } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { ShareTargetButton } from '../../../component/shareModule/ShareTargetButton'
import type { PageState } from '../../../component/states/multiStateConfig'
import { colors } from '../../../component/theme'
import { BaseScreen } from '../../../shell/BaseScreen'
import type { DailyPosterTemplate } from '../calls'
import { common } from '../parts/common'
import { dailyPosterService } from './dailyPosterService'
import { POSTER_TARGETS, sharePoster } from './posterTargets'

interface State {
  status: PageState
  url: string
}

/** One daily poster with the user's card on it. */
export default class DailyPosterDetail extends BaseScreen<DailyPosterTemplate, State> {
  private poster = createRef<View>()

  state: State = { status: 'init', url: '' }

  componentDidMount() {
    this.compose()
  }

  private compose = async () => {
    this.setState({ status: 'init' })
    const url = await dailyPosterService.getDaliyPosterDetail(this.params)
    this.setState({ url: url ?? '', status: url ? 'loading' : 'error' })
  }

  private renderTargets = () => (
    <PageFoot style={styles.targets}>
      {POSTER_TARGETS.map(target => (
        <ShareTargetButton
          key={target.channel}
          target={target}
          ground={colors.sunken}
          onChannel={channel => sharePoster(channel, this.poster)}
          style={common.fill}
        />
      ))}
    </PageFoot>
  )

  renderContentView() {
    const { status, url } = this.state
    return (
      <Page
        title="每日海报"
        back={this.getBackView()}
        status={status}
        onRetry={this.compose}
        stateProps={{ errorText: '海报生成失败，点击重试' }}
        foot={this.renderTargets}
        contentStyle={styles.content}
      >
        <View ref={this.poster} collapsable={false} testID="daily-poster">
          <NetImage
            source={url}
            width={w1(343)}
            height={w1(444)}
            onFinish={() => this.setState({ status: 'content' })}
            onLoadEnd={() =>
              this.setState(({ status }) => ({ status: status === 'loading' ? 'error' : status }))
            }
          />
        </View>
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: w1(16) },
  targets: { flexDirection: 'row', paddingVertical: w1(16) },
})
