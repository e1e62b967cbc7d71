import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'

export interface ActivityPublishDoneParams {
  data?: GoodsEvent
  /** The screen that closes together with this one. */
  go_back_key?: string
}

/** Confirms that an offer is published. */
export default class ActivityPublishDone extends BaseScreen<ActivityPublishDoneParams> {
  componentWillUnmount() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private look = () => {
    const { data, go_back_key } = this.params
    if (data?.code) this.openView('MerchantProduct', { data, go_back_key })
  }

  renderContentView() {
    return (
      <Page
        title="发布完成"
        back={this.getBackView()}
        backgroundColor={colors.surface}
        contentStyle={styles.content}
      >
        <SelectedMark size={70} />
        <AppText fontSize={20} style={styles.done}>
          活动发布完成
        </AppText>
        <BigButton label="查看活动" onPress={this.look} />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: w1(72) },
  done: { marginTop: w1(20), marginBottom: w1(32), color: colors.title },
})
