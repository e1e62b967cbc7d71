import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import type { HomeHeaderHandle } from '../component/bars/MerchantHomeHeader'
import { homeHeaderHeight, MerchantHomeHeader } from '../component/bars/MerchantHomeHeader'
import { Page } from '../component/layout/Page'
import { w1 } from '../component/screenScale'
import { GoodsSharePanel } from '../component/shareModule/GoodsSharePanel'
import { PageCover } from '../component/states/PageCover'
import type { VisitOrigin } from '../core/followVisit'
import { endVisit, followVisit, goodsVisit } from '../core/followVisit'
import { useChange, useUnmount } from '../core/hooks/lifetime'
import { useAnswer } from '../core/hooks/useAnswer'
import { radarCollect } from '../core/radar'
import { changeView, exit } from '../core/routing/open'
import type { HouseType } from '../core/types/estate'
import type { GoodsEvent } from '../core/types/goods'
import { EstateImageSwiper } from './blocks/EstateImageSwiper'
import { HouseTypeItem } from './blocks/HouseTypeItem'
import type { Contacts } from './blocks/ProjectContactsButton'
import { ProjectContactsButton } from './blocks/ProjectContactsButton'
import { estateApi } from './estateApi'
import { houseMedia, mediaTabs } from './estateMedia'
import { HouseTypeCard } from './HouseTypeCard'
import { housePrice } from './realEstateUtils'

export interface LayoutParams extends VisitOrigin {
  estateUnitInfo: Pick<HouseType, 'id' | 'estateCode'>
  phoneLinkManData?: Contacts | null
  /** The goods page that the house type was opened from. Without it nothing is shared or reported. */
  shareData?: { isMineClerk?: boolean; goodInfoData: GoodsEvent; isStaff?: number; eventCode: string } | null
  isShowRight?: boolean
}

/** One house type of a project, and the way to its others. */
export default function LayoutDetail(params: LayoutParams) {
  const { estateUnitInfo, phoneLinkManData, shareData, isShowRight = true } = params
  const { id = '', estateCode = '' } = estateUnitInfo ?? {}
  const house = useAnswer(() => estateApi.getLayoutDetail({ id }), [id])
  const others = useAnswer(
    () => estateApi.getOtherLayoutDetail({ index: 1, limit: 10, estateCode, id }),
    [estateCode, id],
  )
  const [isSharing, setSharing] = useState(false)
  const header = useRef<HomeHeaderHandle>(null)
  /** Another house type has replaced this screen. The visit then goes on there, and does not end here. */
  const isReplaced = useRef(false)

  useChange(house.data, () => {
    if (shareData?.eventCode)
      followVisit('goods', params, {
        ...goodsVisit(shareData.goodInfoData),
        productCode: undefined,
        progress: 100,
      })
  })
  useUnmount(() => !isReplaced.current && endVisit())

  const reload = () => {
    house.reload()
    others.reload()
  }

  const openOther = (other: HouseType) => {
    isReplaced.current = true
    radarCollect.cancelRadarCollect()
    changeView('LayoutDetail', { estateUnitInfo: other, phoneLinkManData, shareData, isShowRight })
  }

  if (!house.data)
    return (
      <PageCover
        failure={house.status === 'error' ? house.message : null}
        back={<BackButton />}
        onRetry={reload}
      />
    )
  const { data } = house
  const media = houseMedia(data)
  const otherTypes = others.data?.list ?? []
  return (
    <>
      <Page
        contentStyle={styles.content}
        scrollProps={{
          scrollEventThrottle: 16,
          onScroll: ({ nativeEvent }) => header.current?.follow(nativeEvent.contentOffset.y),
        }}
      >
        {mediaTabs(media).length ? (
          <EstateImageSwiper media={media} />
        ) : (
          <View style={{ height: homeHeaderHeight() }} />
        )}
        <HouseTypeCard data={data} onProject={exit} />
        {otherTypes.length > 0 && (
          <HouseTypeItem title="本楼盘其他户型" data={otherTypes} onPress={openOther} />
        )}
      </Page>
      <MerchantHomeHeader
        ref={header}
        menusList={['户型详情']}
        onBack={exit}
        handleShare={isShowRight ? () => setSharing(true) : undefined}
      />
      {phoneLinkManData && <ProjectContactsButton {...phoneLinkManData} />}
      {isSharing && shareData && (
        <GoodsSharePanel
          goods={shareData.goodInfoData}
          type="layout"
          titleString={data.title || '商品名称'}
          descriptionString="户型详情"
          imgUrl={media.cover}
          extraData={{
            ...data,
            name: data.title,
            price: housePrice(data) ? data.price : undefined,
            estatePanoramicUrl: media.cover,
          }}
          isMineClerk={shareData.isMineClerk}
          isStaff={shareData.isStaff}
          onClose={() => setSharing(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ content: { gap: w1(12), paddingBottom: w1(24) } })
