import { useRef, useState } from 'react'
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
import { emit } from '../../../core/events'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { open } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import type { GoodsEvent } from '../../../core/types/goods'
import { loadedOf } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { merchantInfo } from '../../api'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { PartnerBanner } from '../../PartnerBanner'
import { advertPictures } from '../advertPictures'
import { advertApi, internalRewardEventPage } from '../api'
import { LONGEST_ADVERT, type StaffingAd } from '../calls'
import { CommissionGoodsGrid } from './CommissionGoodsGrid'

const SLOT = { width: w1(60), height: w1(60) }

/** Publishes the enterprise's advert, or replaces its content. */
export default function TeamSalesmanRecruitPublic({
  merchantInfo: merchantData,
}: {
  merchantInfo?: Enterprise
}) {
  const { latest, exitView } = useScreen()
  const [{ text, picture }, setForm] = useState({ text: '', picture: '' })
  /** Null until the platform has said whether there is an advert. */
  const [adverts, setAdverts] = useState<StaffingAd[] | null>(null)
  const [isBusy, setBusy] = useState(false)
  const merchantName = useRef('')
  const tip = useRef<TipDialogHandle>(null)
  const { pager, paging: goods } = usePager<GoodsEvent>(
    async pageIndex =>
      loadedOf(await internalRewardEventPage({ storeCode: ownStoreCode(), pageIndex, pageLimit: 18 })),
    { autoLoad: false },
  )

  /** An untouched form is filled with the advert that is there. */
  const lookUp = async () => {
    setBusy(true)
    const answer = await latest(advertApi.biz_merchant_staffing_getBy_merchantCode(ownStoreCode()))
    if (!answer) return
    setBusy(false)
    setAdverts(answer.success ? answer.data : null)
    const advert = answer.success && answer.data[0]
    if (advert)
      setForm(now =>
        now.text || now.picture
          ? now
          : { text: advert.description, picture: advertPictures(advert)[0] ?? '' },
      )
  }

  const loadName = async () => {
    const answer = await merchantInfo(ownStoreCode())
    if (answer.success) merchantName.current = answer.data.name
    return answer
  }

  const load = () => {
    if (!ownStoreCode()) return
    pager.refresh()
    lookUp()
    if (!merchantName.current) loadName()
  }
  useMount(load)
  useListen('ActivityNewSuccess', () => pager.refresh())

  const send = async (advert?: StaffingAd) => {
    const named = merchantName.current ? null : await loadName()
    if (named && !named.success) return named
    const fields = {
      description: text,
      fileUrls: JSON.stringify([picture]),
      json: JSON.stringify([
        { type: 'image', value: picture },
        { type: 'text', value: text },
      ]),
      userId: d.user?.id ?? '',
      merchantCode: ownStoreCode(),
      merchantName: merchantName.current,
    }
    return advert
      ? advertApi.biz_merchant_staffing_edit({ ...fields, id: advert.id })
      : advertApi.biz_merchant_staffing_add(fields)
  }

  const submit = async () => {
    if (!adverts) return toast('获取信息出错，请下拉刷新数据再进行提交！')
    if (!text.trim()) return toast('请填写招聘内容！')
    if (!picture) return toast('请上传招聘详情页！')
    if (isBusy) return
    setBusy(true)
    const { success, message } = await send(adverts[0])
    if (!success) {
      setBusy(false)
      return toast(message)
    }
    emit('TeamSalesmanRecruitNewSuccess')
    // The form stays under the square, and its next submission has to replace this advert.
    await lookUp()
    const published = '合伙人招聘已发布成功，可以前往合伙人招聘广场查看发布信息。'
    tip.current?.show('发布成功', published, '前往查看', '完成', exitView, () => open('TeamRecruitSquare'))
  }

  const setPicture = (_: unknown, address: string | null) =>
    setForm(now => ({ ...now, picture: address ?? '' }))

  return (
    <>
      <Page
        title={adverts?.length ? '编辑合伙人招聘' : '发布合伙人招聘'}
        back
        status={isBusy ? 'loading' : 'content'}
        backgroundColor={colors.surface}
        onRefresh={load}
        foot={
          <PageFoot>
            <BigButton
              label="确定发布"
              backgroundColor={adverts ? colors.main : colors.hint}
              onPress={submit}
            />
          </PageFoot>
        }
      >
        <View style={look.page}>
          <PartnerBanner />
          <AppText style={type.strong}>招聘内容</AppText>
          <AutoHeightTextInput
            value={text}
            onChangeText={typed => setForm(now => ({ ...now, text: typed }))}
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
          onPublish={() => open('ActivityAndProductNew', { merchantData, activityType: 'inreward' })}
        />
      </Page>
      <TipDialog ref={tip} closeCallback={exitView} />
    </>
  )
}
