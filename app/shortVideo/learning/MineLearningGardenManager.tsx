import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { d } from '../../core/state'
import { LearningListScreen, type LearningListState, LIST_START } from './LearningListScreen'

/** The learning items of one type. */
export default class MineLearningGardenManager extends LearningListScreen<LearningListState> {
  state = LIST_START
  private type = d.LearningTypeData

  componentDidMount() {
    this.reload()
  }

  protected filter() {
    return { cateId: this.type?.id }
  }

  renderContentView() {
    return (
      <>
        <Page
          title={this.type?.name ?? '学习园地'}
          back={this.getBackView()}
          status={this.listStatus}
          onRefresh={this.pull}
          refreshing={this.state.refreshing}
          contentStyle={{ paddingTop: w1(12) }}
        >
          {this.renderItems()}
        </Page>
        {this.renderSharePanel()}
      </>
    )
  }
}
