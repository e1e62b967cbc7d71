import Star from 'lucide-react-native/icons/star'
import { useRef, useState } from 'react'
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
import { useListen, useMount, useUnmount } from '../../../core/hooks/lifetime'
import { useUser } from '../../../core/hooks/useData'
import { isCurrentMerchantType } from '../../../core/merchantTypeNames'
import { isMerchantStatusAble } from '../../../core/merchantTypes'
import { exit, openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import { FEE_PAID } from '../../../core/types/pushes'
import { staffRole } from '../../../core/utils/staffRole'
import { EstateGoodsCard, SupplyAgentCard } from '../../blocks/EntryCards'
import { EstateImageSwiper } from '../../blocks/EstateImageSwiper'
import { contactsOf, ProjectContactsButton } from '../../blocks/ProjectContactsButton'
import { EliteMembersBlock } from '../blocks/EliteMembersBlock'
import { LiveAndVipCard } from '../blocks/LiveAndVipCard'
import { MerchantHomeHeading } from '../blocks/MerchantHomeHeading'
import type { TemplateProps } from '../homeParams'
import { homeChannels, shareRefusal } from '../homeRules'
import { hasVipSystem, merchantHomeApi } from '../merchantHomeApi'
import { EnterpriseNewsBlock, type EnterpriseNewsHandle } from './EnterpriseNewsBlock'
import { EstateDocumentsBlock } from './EstateDocumentsBlock'
import { EstateProjectsBlock } from './EstateProjectsBlock'

/** The height by which the blocks cover the pictures. */
const OVERLAP = w1(35)

/** Loads what a developer's home shows besides the enterprise's record. */
function useEstateFacts(code: string) {
  const [merchantStatus, setMerchantStatus] = useState<MerchantStatus | null>(null)
  const [hasMembers, setHasMembers] = useState(false)
  const [hasGoods, setHasGoods] = useState(false)
  const load = () => {
    merchantHomeApi.bizUserMerchantVisit(code)
    merchantHomeApi.getMerchantStatus(code).then(({ success, data }) => success && setMerchantStatus(data))
    merchantHomeApi
      .eventFastPage({ storeCode: code, index: 1, limit: 1 })
      .then(({ success, data }) => success && setHasGoods(data.list?.length > 0))
    hasVipSystem(code).then(known => known !== null && setHasMembers(known))
  }
  useMount(load)
  return { merchantStatus, hasMembers, hasGoods, load }
}

/** The home of a developer: pictures, projects, documents and news. */
export function EstateHome({
  code,
  userId,
  userCode,
  merchantInfo,
  origin = {},
  reloadRecord,
  setRecord,
}: TemplateProps) {
  const { merchant } = merchantInfo
  const { merchantStatus, hasMembers, hasGoods, load } = useEstateFacts(code)
  const user = useUser()
  const [isSharing, setSharing] = useState(false)
  const header = useRef<HomeHeaderHandle>(null)
  const news = useRef<EnterpriseNewsHandle>(null)
  /** The height of the blocks above the news. */
  const newsTop = useRef(0)
  const role = staffRole(merchantInfo.role)
  const mayApply =
    isMerchantStatusAble(user?.merchantTypeStatus) &&
    isMerchantStatusAble(merchant.merchantTypeStatus) &&
    isCurrentMerchantType(merchant.merchantType)

  const follow = () => followVisit('merchant', origin, homeVisit(code, userCode))
  useMount(follow)
  useUnmount(endVisit)
  useListen(FEE_PAID, reloadRecord)
  useListen('onLoginSuccess', () => {
    reloadRecord()
    follow()
  })

  /** Counts the pulls. With each, the blocks that load by themselves do so again. */
  const [pulls, setPulls] = useState(0)
  const refresh = () => {
    reloadRecord()
    load()
    setPulls(count => count + 1)
  }

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    header.current?.follow(y, y >= newsTop.current ? 1 : 0)
  }

  const collect = async () => {
    if (merchant.isFavorites) return toast('已收藏')
    const { success } = await collectApi.addToMyCollect({ contentCode: code, type: 'company' })
    if (!success) return
    toast('收藏成功')
    setRecord({ ...merchantInfo, merchant: { ...merchant, isFavorites: 1 } })
    reloadRecord()
  }

  const share = () => {
    const refusal = shareRefusal(merchant, merchant.albumBg?.[0] || merchant.bgUrls?.[0])
    if (refusal) toast(refusal)
    else setSharing(true)
  }

  const renderCollect = (color: string) => {
    const isCollected = Boolean(merchant.isFavorites)
    return (
      <Press onPress={collect} onPressLogin accessibilityLabel="收藏企业" aria-selected={isCollected}>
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

  return (
    <>
      <EnterpriseNewsBlock ref={news} code={code} onScroll={onScroll} onRefresh={refresh}>
        <EstateImageSwiper
          media={{ imageData: merchant.albumBg?.length ? merchant.albumBg : (merchant.bgUrls ?? []) }}
          covered={OVERLAP}
        />
        <View
          style={styles.blocks}
          onLayout={({ nativeEvent }) => {
            newsTop.current = nativeEvent.layout.height
          }}
        >
          <MerchantHomeHeading data={merchant} />
          <LiveAndVipCard
            data={merchant}
            merchantStatus={merchantStatus}
            hasMembers={hasMembers}
            pulls={pulls}
          />
          <EliteMembersBlock data={merchant} role={role} pulls={pulls} />
          {mayApply && <SupplyAgentCard onPress={() => openView('ProductListByRealEstate', { code })} />}
          <EstateProjectsBlock code={code} pulls={pulls} />
          <EstateGoodsCard onPress={() => openView('RealEstateGoodList', { code })} />
          <EstateDocumentsBlock merchantCode={code} pulls={pulls} />
        </View>
      </EnterpriseNewsBlock>
      <MerchantHomeHeader
        ref={header}
        menusList={['房产项目', '动态']}
        switchItem={tab => news.current?.scrollTo(tab * newsTop.current + w1(250))}
        extraView={renderCollect}
        handleShare={share}
        onBack={exit}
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
          onClose={() => setSharing(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ blocks: { gap: w1(12), marginTop: -OVERLAP } })
