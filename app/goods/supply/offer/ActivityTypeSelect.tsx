import { FormPage } from '../../../component/form/FormPage'
import { EmptyView } from '../../../component/states/EmptyView'
import { link_playIntroduce } from '../../../core/appConstants'
import { goodsCalls } from '../../../core/calls/goods'
import { openPage } from '../../../core/routing/openPage'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { BaseScreen } from '../../../shell/BaseScreen'
import { PlayTypeCard } from '../../publish/play/PlayTypeCard'
import { BARRED_TEXT, isBarred, PUBLISHED_PLAYS, type PublishedPlay } from '../../publish/play/playTypes'

const { eventStorePage } = service(goodsCalls)

export interface PlaySelectParams {
  /** `goBackKey` lets the form close this screen, or the one named by `go_back_key`, together with itself. */
  onPress?: (play: PublishedPlay, goBackKey?: string) => void
  /** The source. Play types under which it is already sold are not offered. */
  data?: { code: string }
  /** "货源自卖" for an own source, "代理" for a brand's. */
  sendSourGoodType?: string
  /** The enterprise that publishes; the user's own by default. */
  storeCode?: string
  go_back_key?: string
}

interface State {
  status: 'loading' | 'content'
  menusArray: readonly PublishedPlay[]
}

/** Asks under which play type a source is published. */
export default class ActivityTypeSelect extends BaseScreen<PlaySelectParams, State> {
  state: State = { status: this.params.data ? 'loading' : 'content', menusArray: PUBLISHED_PLAYS }

  async componentDidMount() {
    const { data, sendSourGoodType, storeCode = d.user?.merchantCode } = this.params
    if (!data) return
    const whose =
      sendSourGoodType === '代理'
        ? { userId: d.user?.id, sortType: 'store', sourceType: 'agent', productStoreCodeExc: storeCode }
        : { productStoreCode: storeCode }
    const answer = await this.latest(
      eventStorePage({
        pageIndex: 1,
        pageLimit: 4,
        statuses: '[1,2,4]',
        storeCode,
        productCode: data.code,
        ...whose,
      }),
    )
    if (!answer) return
    const published = answer.success ? answer.data.list.map(goods => goods.typeCode) : []
    this.setState({
      status: 'content',
      menusArray: PUBLISHED_PLAYS.filter(play => !published.includes(play)),
    })
  }

  private typeSelect = (play: PublishedPlay) => {
    if (isBarred(play, d.user)) return toast(BARRED_TEXT)
    this.params.onPress?.(play, this.goBackKey ?? this.props.route?.key)
  }

  renderContentView() {
    const { status, menusArray } = this.state
    return (
      <FormPage
        title="选择玩法"
        back={this.getBackView()}
        right={this.getPressView('玩法说明', () => openPage(link_playIntroduce, '产品玩法说明'))}
        status={status}
      >
        {menusArray.map(play => (
          <PlayTypeCard key={play} play={play} privateBadge="私域流量" onPress={this.typeSelect} />
        ))}
        {!menusArray.length && <EmptyView noticeString="该商品的三种玩法都已经发布了" />}
      </FormPage>
    )
  }
}
