import { useRef } from 'react'
import { View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { TipDialog, type TipDialogHandle } from '../../../component/dialogs/TipDialog'
import { AutoHeightTextInput } from '../../../component/inputs/AutoHeightTextInput'
import { Page, PageFoot } from '../../../component/layout/Page'
import { MediaThumb } from '../../../component/media/MediaThumb'
import { MediaUploadPicker } from '../../../component/media/MediaUploadPicker'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import type { Enterprise } from '../../../core/types/enterprise'
import type { GoodsEvent } from '../../../core/types/goods'
import { loadedOf } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { PartnerBanner } from '../../PartnerBanner'
import { internalRewardEventPage } from '../api'
import { LONGEST_ADVERT } from '../calls'
import { AdvertForm } from './AdvertForm'
import { CommissionGoodsGrid } from './CommissionGoodsGrid'

const SLOT = { width: w1(60), height: w1(60) }

/** Publishes the enterprise's advert, or replaces its content. */
export default function TeamSalesmanRecruitPublic({
  merchantInfo: merchantData,
}: {
  merchantInfo?: Enterprise
}) {
  const screen = useScreen()
  const [{ text, picture, adverts, isBusy }, form] = useModel(() => new AdvertForm(screen))
  const tip = useRef<TipDialogHandle>(null)
  const { pager, paging: goods } = usePager<GoodsEvent>(
    async pageIndex =>
      loadedOf(await internalRewardEventPage({ storeCode: ownStoreCode(), pageIndex, pageLimit: 18 })),
    { autoLoad: false },
  )

  const leave = useAskBeforeLeaving({ isEdited: form.isEdited })

  const load = () => {
    if (!ownStoreCode()) return
    pager.refresh()
    form.load()
  }
  useMount(load)
  useListen('ActivityNewSuccess', () => pager.renew())

  const publish = async () => {
    if (!(await form.publish())) return
    const published = '合伙人招聘已发布成功，可以前往合伙人招聘广场查看发布信息。'
    tip.current?.show('发布成功', published, '前往查看', '完成', screen.exitView, () =>
      openView('TeamRecruitSquare'),
    )
  }

  const setPicture = (_: unknown, address: string | null) => form.set({ picture: address ?? '' })

  return (
    <>
      <Page
        title={adverts?.length ? '编辑合伙人招聘' : '发布合伙人招聘'}
        back={leave}
        status={isBusy ? 'loading' : 'content'}
        backgroundColor={colors.surface}
        onRefresh={load}
        foot={
          <PageFoot>
            <BigButton
              label="确定发布"
              backgroundColor={adverts ? colors.main : colors.hint}
              onPress={publish}
            />
          </PageFoot>
        }
      >
        <View style={look.page}>
          <PartnerBanner />
          <AppText style={type.strong}>招聘内容</AppText>
          <AutoHeightTextInput
            value={text}
            onChangeText={typed => form.set({ text: typed })}
            maxLength={LONGEST_ADVERT}
            minHeight={w1(80)}
            placeholder="请填写招聘内容(必填)"
            style={{ fontSize: 16, padding: w1(10) }}
          />
          <AppText style={type.strong}>上传招聘详情页</AppText>
          <View testID="advert-picture" style={SLOT}>
            {picture ? (
              <MediaThumb
                {...SLOT}
                source={{ uri: picture }}
                showDelete
                onSave={setPicture}
                onSaves={() => setPicture(null, null)}
              />
            ) : (
              <MediaUploadPicker
                {...SLOT}
                mediaType="image"
                uploadPath="merchant/recruit"
                onSave={setPicture}
              />
            )}
          </View>
        </View>
        <CommissionGoodsGrid
          goods={goods}
          onMore={() => pager.more()}
          onRetry={() => pager.refresh()}
          onPublish={() => openView('ActivityAndProductNew', { merchantData, activityType: 'inreward' })}
        />
      </Page>
      <TipDialog ref={tip} closeCallback={screen.exitView} />
    </>
  )
}
