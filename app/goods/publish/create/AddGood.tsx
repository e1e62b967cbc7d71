import { BaseScreen } from '../../../shell/BaseScreen'
import { GoodsForm } from './GoodsForm'
import type { PublishParams } from './PublishForm'

/** Publishes physical goods with every section of the `GoodsForm`. */
export default class AddGood extends BaseScreen<PublishParams> {
  renderContentView() {
    return <GoodsForm route={this.props.route} navigation={this.props.navigation} />
  }
}
