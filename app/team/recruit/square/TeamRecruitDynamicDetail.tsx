import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Store from 'lucide-react-native/icons/store'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ScreenLayer } from '../../../component/dialogs/ScreenLayer'
import { Page } from '../../../component/layout/Page'
import { AutoSizeImage } from '../../../component/media/AutoSizeImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { GoodsEvent } from '../../../core/types/goods'
import { quietPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { look } from '../../look'
import { advertPictures } from '../advertPictures'
import { internalRewardEventPage } from '../api'
import type { StaffingAd } from '../calls'
import { applyTo } from './applyTo'
import { CommissionGoodsStrip } from './CommissionGoodsStrip'
import { RecruitAdSharePanel } from './RecruitAdSharePanel'

/** One advert for partners, with the goods that earn them commission. */
export default function TeamRecruitDynamicDetail({ data }: { data: StaffingAd }) {
  const storeCode = data.merchant?.code
  const [showsGoods, setShowsGoods] = useState(false)
  const [isSharing, setSharing] = useState(false)
  const pageLimit = useRef(20)
  const { pager, paging: goods } = usePager<GoodsEvent>(
    async (pageIndex, isFirst) => {
      const answer = await internalRewardEventPage({ storeCode, pageIndex, pageLimit: pageLimit.current })
      if (answer.success) pageLimit.current = answer.data.limit
      return quietPage(answer) ?? (isFirst ? null : { rows: [], last: true })
    },
    { autoLoad: Boolean(storeCode) },
  )
  const actions = [
    { label: '企业', Icon: Store, run: () => openView('GuideRealEstate', { code: storeCode }) },
    { label: '商品', Icon: ShoppingBag, run: () => setShowsGoods(!showsGoods) },
    { label: '分享', Icon: Share2, run: () => setSharing(true) },
  ]
  const pictures = advertPictures(data)
  const stopSharing = () => setSharing(false)
  return (
    <>
      <View style={look.fill}>
        <Page title="招聘详情" back backgroundColor={colors.surface} contentStyle={styles.content}>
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
          <AppText style={type.label}>{data.description}</AppText>
        </Page>
        {showsGoods && (
          <CommissionGoodsStrip
            goods={goods}
            onRetry={() => pager.refresh()}
            onEndNear={() => pager.more()}
            onClose={() => setShowsGoods(false)}
          />
        )}
      </View>
      <View style={styles.bar}>
        {actions.map(({ label, Icon, run }) => (
          <Press key={label} guard={0} onPress={run} style={styles.action}>
            <Icon size={w1(20)} color={colors.text} />
            <AppText style={type.tiny}>{label}</AppText>
          </Press>
        ))}
        <Press onPressLogin onPress={() => applyTo(data)} style={styles.apply}>
          <AppText style={styles.applyText}>立即成为事业合伙人</AppText>
        </Press>
      </View>
      {isSharing && pictures.length > 0 && (
        <ScreenLayer onClose={stopSharing}>
          <RecruitAdSharePanel data={data} imgUrl={pictures[0]} onPress={stopSharing} />
        </ScreenLayer>
      )}
    </>
  )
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
