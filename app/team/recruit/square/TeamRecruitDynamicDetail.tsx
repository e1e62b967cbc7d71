import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ScreenLayer } from '../../../component/dialogs/ScreenLayer'
import { Page } from '../../../component/layout/Page'
import { AutoSizeImage } from '../../../component/media/AutoSizeImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { GoodsEvent } from '../../../core/types/goods'
import { Pager } from '../../../large_list/Pager'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { quietPage } from '../../lists'
import { look } from '../../look'
import { advertPictures } from '../advertPictures'
import { internalRewardEventPage } from '../api'
import type { StaffingAd } from '../calls'
import { applyTo } from './applyTo'
import { CommissionGoodsStrip } from './CommissionGoodsStrip'
import { RecruitAdSharePanel } from './RecruitAdSharePanel'

interface State {
  goods: Paging<GoodsEvent>
  showsGoods: boolean
  isSharing: boolean
}

export default class TeamRecruitDynamicDetail extends BaseScreen<{ data: StaffingAd }, State> {
  state: State = { goods: begin(), showsGoods: false, isSharing: false }
  private storeCode = this.params.data?.merchant?.code
  private pageLimit = 20
  private pager = new Pager<GoodsEvent>(
    page => this.loadGoods(page),
    goods => this.setState({ goods }),
  )

  componentDidMount() {
    if (this.storeCode) this.pager.refresh()
  }

  private async loadGoods(pageIndex: number) {
    const answer = await internalRewardEventPage({
      storeCode: this.storeCode,
      pageIndex,
      pageLimit: this.pageLimit,
    })
    if (answer.success) this.pageLimit = answer.data.limit
    return quietPage(answer) ?? { rows: [], last: true }
  }

  private renderBar() {
    const actions = [
      { label: '企业', Icon: Store, run: () => this.openView('GuideRealEstate', { code: this.storeCode }) },
      { label: '商品', Icon: ShoppingBag, run: () => this.setState({ showsGoods: !this.state.showsGoods }) },
      { label: '分享', Icon: Share2, run: () => this.setState({ isSharing: true }) },
    ]
    return (
      <View style={styles.bar}>
        {actions.map(({ label, Icon, run }) => (
          <Press key={label} guard={0} onPress={run} style={styles.action}>
            <Icon size={w1(20)} color={colors.text} />
            <AppText style={type.tiny}>{label}</AppText>
          </Press>
        ))}
        <Press onPressLogin onPress={() => applyTo(this.params.data)} style={styles.apply}>
          <AppText style={styles.applyText}>立即成为事业合伙人</AppText>
        </Press>
      </View>
    )
  }

  render() {
    const { data } = this.params
    const { goods, showsGoods, isSharing } = this.state
    const pictures = advertPictures(data)
    const stopSharing = () => this.setState({ isSharing: false })
    return (
      <>
        <View style={look.fill}>
          <Page
            title="招聘详情"
            back={this.getBackView()}
            backgroundColor={colors.surface}
            contentStyle={styles.content}
          >
            {pictures.map((picture, index) => (
              <AutoSizeImage
                key={index}
                source={picture}
                width={w1(345)}
                isMediaView
                index={index}
                sources={pictures}
              />
            ))}
            <AppText style={type.label}>{data?.description}</AppText>
          </Page>
          {showsGoods && (
            <CommissionGoodsStrip
              goods={goods.items}
              onEndNear={() => this.pager.more()}
              onClose={() => this.setState({ showsGoods: false })}
            />
          )}
        </View>
        {this.renderBar()}
        {isSharing && pictures.length > 0 && (
          <ScreenLayer onClose={stopSharing}>
            <RecruitAdSharePanel data={data} imgUrl={pictures[0]} onPress={stopSharing} />
          </ScreenLayer>
        )}
      </>
    )
  }
}

const styles = StyleSheet.create({
  content: { gap: w1(12), padding: w1(15) },
  bar: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(10),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  action: { width: w1(50), alignItems: 'center', gap: w1(2) },
  apply: {
    flex: 1,
    alignItems: 'center',
    marginLeft: w1(10),
    paddingVertical: w1(10),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  applyText: { ...type.strong, color: colors.onMain },
})
