import { FormPage } from '../../../component/form/FormPage'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { link_howToPlay } from '../../../core/appConstants'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { BaseScreen } from '../../../shell/BaseScreen'
import { HelpButton } from './HelpButton'
import { PlayTypeCard } from './PlayTypeCard'
import { BARRED_TEXT, type GoodsFamily, isBarred, PUBLISHED_PLAYS, type PublishedPlay } from './playTypes'

export interface PlayChooserParams {
  type?: GoodsFamily
  /** `routeKey` lets the form close this screen together with itself. */
  onPress?: (play: PublishedPlay, kind: 'EntityProduct' | 'VirtualProduct', routeKey?: string) => void
  merchantData?: unknown
}

/** Asks for the play type of new goods, and stays open under the form that its opener then opens. */
export default class EventType extends BaseScreen<PlayChooserParams> {
  protected hasGate = true
  protected privateBadge?: string

  private get isVirtual() {
    return this.params.type === 'virtualGood'
  }

  private choose = (play: PublishedPlay) => {
    if (this.hasGate && isBarred(play, d.user)) return toast(BARRED_TEXT)
    this.params.onPress?.(play, this.isVirtual ? 'VirtualProduct' : 'EntityProduct', this.props.route?.key)
  }

  renderContentView() {
    return (
      <FormPage
        title={this.isVirtual ? '虚拟商品玩法' : '实体商品玩法'}
        back={this.getBackView()}
        right={<HelpButton title="产品玩法说明" url={link_howToPlay} />}
      >
        {this.isVirtual && (
          <AppText style={[type.note, { color: colors.muted }]}>
            定金、游戏币、话费、课程培训、电影票、优惠券等
          </AppText>
        )}
        {PUBLISHED_PLAYS.map(play => (
          <PlayTypeCard
            key={play}
            play={play}
            family={this.params.type}
            privateBadge={this.privateBadge}
            onPress={this.choose}
          />
        ))}
      </FormPage>
    )
  }
}
