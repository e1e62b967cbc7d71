import Star from 'lucide-react-native/icons/star'
import { createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { StyleSheet, View } from 'react-native'
import type { HomeHeaderHandle } from '../../../component/bars/MerchantHomeHeader'
import { HeaderDisc, MerchantHomeHeader } from '../../../component/bars/MerchantHomeHeader'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { SharePanel } from '../../../component/shareModule/SharePanel'
import { colors } from '../../../component/theme'
import type { MerchantStatus } from '../../../core/calls/merchants'
import { collectApi } from '../../../core/favourites'
import { endVisit, followVisit, homeVisit } from '../../../core/followVisit'
import { isCurrentMerchantType } from '../../../core/merchantTypeNames'
import { isMerchantStatusAble } from '../../../core/merchantTypes'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EstateGoodsCard, SupplyAgentCard } from '../../blocks/EntryCards'
import { EstateImageSwiper } from '../../blocks/EstateImageSwiper'
import { contactsOf, ProjectContactsButton } from '../../blocks/ProjectContactsButton'
import { EliteMembersBlock } from '../blocks/EliteMembersBlock'
import { LiveAndVipCard } from '../blocks/LiveAndVipCard'
import { MerchantHomeHeading } from '../blocks/MerchantHomeHeading'
import type { TemplateProps } from '../homeParams'
import { homeChannels, shareRefusal, staffRole } from '../homeRules'
import { hasVipSystem, merchantHomeApi } from '../merchantHomeApi'
import { EnterpriseNewsBlock } from './EnterpriseNewsBlock'
import { EstateDocumentsBlock } from './EstateDocumentsBlock'
import { EstateProjectsBlock } from './EstateProjectsBlock'

interface State {
  merchantStatus: MerchantStatus | null
  isBuyVip: boolean
  hasGoods: boolean
  isSharing: boolean
}

/** How far the blocks reach over the pictures. */
const OVERLAP = w1(35)

/** The home of a developer: pictures, projects, documents and news. */
export class EstateHome extends BaseScreen<object, State, TemplateProps> {
  state: State = { merchantStatus: null, isBuyVip: false, hasGoods: false, isSharing: false }
  private header = createRef<HomeHeaderHandle>()
  private news = createRef<EnterpriseNewsBlock>()
  /** Where the news begin, counted from the first block. */
  private newsTop = 0

  componentDidMount() {
    this.listen('pastDuePay', this.props.reloadRecord)
    this.listen('onLoginSuccess', () => {
      this.props.reloadRecord()
      this.followVisit()
    })
    this.load()
    this.followVisit()
  }

  componentWillUnmount() {
    endVisit()
  }

  private followVisit() {
    const { code, userCode, origin = {} } = this.props
    followVisit('merchant', origin, homeVisit(code, userCode))
  }

  private load() {
    const { code } = this.props
    merchantHomeApi.bizUserMerchantVisit(code)
    merchantHomeApi
      .getMerchantStatus(code)
      .then(({ success, data }) => success && this.setState({ merchantStatus: data }))
    merchantHomeApi
      .eventFastPage({ storeCode: code, index: 1, limit: 1 })
      .then(({ success, data }) => success && this.setState({ hasGoods: data.list?.length > 0 }))
    hasVipSystem(code).then(isBuyVip => this.setState({ isBuyVip }))
  }

  private onRefresh = () => {
    this.props.reloadRecord()
    this.load()
  }

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    this.header.current?.follow(y, y >= this.newsTop ? 1 : 0)
  }

  private switchItem = (tab: number) => this.news.current?.scrollTo(tab * this.newsTop + w1(250))

  private collect = async () => {
    const { code, merchantInfo, reloadRecord } = this.props
    if (merchantInfo.merchant.isFavorites) return toast('已收藏')
    const { success } = await collectApi.addToMyCollect({ contentCode: code, type: 'company' })
    if (!success) return
    toast('收藏成功')
    reloadRecord()
  }

  private handleShare = () => {
    const { merchant } = this.props.merchantInfo
    const refusal = shareRefusal(merchant, merchant.albumBg?.[0] || merchant.bgUrls?.[0])
    if (refusal) toast(refusal)
    else this.setState({ isSharing: true })
  }

  private renderCollect = (color: string) => {
    const isCollected = Boolean(this.props.merchantInfo.merchant.isFavorites)
    return (
      <Press onPress={this.collect} onPressLogin accessibilityLabel="收藏企业" aria-selected={isCollected}>
        <HeaderDisc color={color}>
          <Star
            size={w1(17)}
            color={isCollected ? colors.warning : color}
            fill={isCollected ? colors.warning : 'none'}
          />
        </HeaderDisc>
      </Press>
    )
  }

  renderContentView() {
    const { code, userId, merchantInfo } = this.props
    const { merchant } = merchantInfo
    const { merchantStatus, isBuyVip, hasGoods, isSharing } = this.state
    const role = staffRole(merchantInfo.role)
    const mayApply =
      isMerchantStatusAble(d.user?.merchantTypeStatus) &&
      isMerchantStatusAble(merchant.merchantTypeStatus) &&
      isCurrentMerchantType(merchant.merchantType)
    return (
      <>
        <EnterpriseNewsBlock ref={this.news} code={code} onScroll={this.scrolled} onRefresh={this.onRefresh}>
          <EstateImageSwiper
            media={{ imageData: merchant.albumBg?.length ? merchant.albumBg : (merchant.bgUrls ?? []) }}
            covered={OVERLAP}
          />
          <View
            style={styles.blocks}
            onLayout={({ nativeEvent }) => {
              this.newsTop = nativeEvent.layout.height
            }}
          >
            <MerchantHomeHeading data={merchant} />
            <LiveAndVipCard data={merchant} merchantStatus={merchantStatus} isBuyVip={isBuyVip} />
            <EliteMembersBlock data={merchant} isPartner={role} />
            {mayApply && (
              <SupplyAgentCard navRouter={() => this.openView('ProductListByRealEstate', { code })} />
            )}
            <EstateProjectsBlock code={code} isChannel={mayApply} />
            <EstateGoodsCard navRouter={() => this.openView('RealEstateGoodList', { code })} />
            <EstateDocumentsBlock merchantCode={code} />
          </View>
        </EnterpriseNewsBlock>
        <MerchantHomeHeader
          ref={this.header}
          menusList={['房产项目', '动态']}
          switchItem={this.switchItem}
          extraView={this.renderCollect}
          handleShare={this.handleShare}
          onBack={this.exitView}
        />
        <ProjectContactsButton {...contactsOf(merchant)} isAbleMove />
        {isSharing && (
          <SharePanel
            isShow
            type="estate"
            data={merchant}
            titleString={merchant.name || '企业名称'}
            descriptionString="企业详情"
            imgUrl={merchant.bgUrls?.[0] ?? merchant.albumBg?.[0]}
            merchantCode={code}
            userId={userId ?? merchant.userId}
            goBackKey="RealEstate"
            isStaff={role}
            bottomArray={homeChannels(hasGoods)}
            cancle={() => this.setState({ isSharing: false })}
          />
        )}
      </>
    )
  }
}

const styles = StyleSheet.create({ blocks: { gap: w1(12), marginTop: -OVERLAP } })
