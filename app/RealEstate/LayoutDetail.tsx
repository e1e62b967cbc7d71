import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { HomeHeaderHandle } from '../component/bars/MerchantHomeHeader'
import { homeHeaderHeight, MerchantHomeHeader } from '../component/bars/MerchantHomeHeader'
import { Page } from '../component/layout/Page'
import { w1 } from '../component/screenScale'
import { GoodsSharePanel } from '../component/shareModule/GoodsSharePanel'
import { PageCover } from '../component/states/PageCover'
import type { VisitOrigin } from '../core/followVisit'
import { endVisit, followVisit, goodsVisit } from '../core/followVisit'
import { radarCollect } from '../core/radar'
import type { HouseType } from '../core/types/estate'
import type { GoodsEvent } from '../core/types/goods'
import { BaseScreen } from '../shell/BaseScreen'
import { EstateImageSwiper } from './blocks/EstateImageSwiper'
import { HouseTypeItem } from './blocks/HouseTypeItem'
import type { Contacts } from './blocks/ProjectContactsButton'
import { ProjectContactsButton } from './blocks/ProjectContactsButton'
import { estateApi } from './estateApi'
import { houseMedia, mediaTabs } from './estateMedia'
import { HouseTypeCard } from './HouseTypeCard'

export interface LayoutParams extends VisitOrigin {
  estateUnitInfo: Pick<HouseType, 'id' | 'estateCode'>
  phoneLinkManData?: Contacts | null
  /** The goods page that the house type was opened from. Without it nothing is shared or reported. */
  shareData?: { isMineClerk?: boolean; goodInfoData: GoodsEvent; isStaff: number; eventCode: string } | null
  isShowRight?: boolean
}

interface State {
  house: HouseType | null
  failure: string | null
  estateUnitInfos: HouseType[]
  shareRewardShow: boolean
}

/** One house type of a project, and the way to its others. */
export default class LayoutDetail extends BaseScreen<LayoutParams, State> {
  state: State = { house: null, failure: null, estateUnitInfos: [], shareRewardShow: false }
  private header = createRef<HomeHeaderHandle>()
  /** The house type that replaces this one goes on with the visit. */
  private isReplaced = false

  componentDidMount() {
    this.load()
  }

  componentWillUnmount() {
    if (!this.isReplaced) endVisit()
  }

  private load = async () => {
    const { id = '', estateCode = '' } = this.params.estateUnitInfo ?? {}
    this.setState({ failure: null })
    estateApi.getOtherLayoutDetail(
      { index: 1, limit: 10, estateCode, id },
      (_status, _code, _message, { list }) => this.setState({ estateUnitInfos: list ?? [] }),
    )
    const answer = await this.latest(estateApi.getLayoutDetail({ id }))
    if (!answer) return
    if (!answer.success) return this.setState({ failure: answer.message })
    this.setState({ house: answer.data })
    const { shareData } = this.params
    if (shareData?.eventCode)
      followVisit('goods', this.params, {
        ...goodsVisit(shareData.goodInfoData),
        productCode: undefined,
        progress: 100,
      })
  }

  private navLayoutDetail = (estateUnitInfo: HouseType) => {
    const { phoneLinkManData, shareData, isShowRight } = this.params
    this.isReplaced = true
    radarCollect.cancelRadarCollect()
    this.changeView('LayoutDetail', { estateUnitInfo, phoneLinkManData, shareData, isShowRight })
  }

  renderContentView() {
    const { house, failure, estateUnitInfos, shareRewardShow } = this.state
    if (!house) return <PageCover failure={failure} back={this.getBackView()} onRetry={this.load} />
    const { phoneLinkManData, shareData, isShowRight = true } = this.params
    const media = houseMedia(house)
    return (
      <>
        <Page
          contentStyle={styles.content}
          scrollProps={{
            scrollEventThrottle: 16,
            onScroll: ({ nativeEvent }) => this.header.current?.follow(nativeEvent.contentOffset.y),
          }}
        >
          {mediaTabs(media).length ? (
            <EstateImageSwiper media={media} />
          ) : (
            <View style={{ height: homeHeaderHeight() }} />
          )}
          <HouseTypeCard data={house} navProjectDetail={this.exitView} />
          {estateUnitInfos.length > 0 && (
            <HouseTypeItem name="本楼盘其他户型" data={estateUnitInfos} onRouter={this.navLayoutDetail} />
          )}
        </Page>
        <MerchantHomeHeader
          ref={this.header}
          menusList={['户型详情']}
          onBack={this.exitView}
          handleShare={isShowRight ? () => this.setState({ shareRewardShow: true }) : undefined}
        />
        {phoneLinkManData && <ProjectContactsButton {...phoneLinkManData} />}
        {shareRewardShow && shareData && (
          <GoodsSharePanel
            goods={shareData.goodInfoData}
            type="layout"
            titleString={house.title || '商品名称'}
            descriptionString="户型详情"
            imgUrl={media.cover}
            extraData={{ ...house, name: house.title, estatePanoramicUrl: media.cover }}
            isMineClerk={shareData.isMineClerk}
            isStaff={shareData.isStaff}
            onClose={() => this.setState({ shareRewardShow: false })}
          />
        )}
      </>
    )
  }
}

const styles = StyleSheet.create({ content: { gap: w1(12), paddingBottom: w1(24) } })
