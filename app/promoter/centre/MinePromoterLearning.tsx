import { Page } from '../../component/layout/Page'
import { BaseScreen } from '../../shell/BaseScreen'

/** Gives way to the learning garden, which shows promoters their documents. */
export default class MinePromoterLearning extends BaseScreen {
  componentDidMount() {
    this.whenOnTop(() => this.changeViewAuto('MineLearningGarden'))
  }

  renderContentView() {
    return <Page back={this.getBackView()} title="学习园地" />
  }
}
