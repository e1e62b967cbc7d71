import { createRef } from 'react'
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
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import type { GoodsEvent } from '../../../core/types/goods'
import { Pager } from '../../../large_list/Pager'
import { loadedOf } from '../../../large_list/PagerList'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { merchantInfo } from '../../api'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { PartnerBanner } from '../../PartnerBanner'
import { advertPictures } from '../advertPictures'
import { advertApi, internalRewardEventPage } from '../api'
import { LONGEST_ADVERT, type StaffingAd } from '../calls'
import { CommissionGoodsGrid } from './CommissionGoodsGrid'

interface State {
  text: string
  picture: string
  /** Null until the platform has said whether there is an advert. */
  adverts: StaffingAd[] | null
  goods: Paging<GoodsEvent>
  isBusy: boolean
}

const SLOT = { width: w1(60), height: w1(60) }

/** Publishes the enterprise's advert, or replaces its content. */
export default class TeamSalesmanRecruitPublic extends BaseScreen<{ merchantInfo?: Enterprise }, State> {
  state: State = { text: '', picture: '', adverts: null, goods: begin(), isBusy: false }
  private merchantName = ''
  private tip = createRef<TipDialogHandle>()
  private pager = new Pager<GoodsEvent>(
    async pageIndex =>
      loadedOf(await internalRewardEventPage({ storeCode: ownStoreCode(), pageIndex, pageLimit: 18 })),
    goods => this.setState({ goods }),
  )

  componentDidMount() {
    this.listen('ActivityNewSuccess', () => this.pager.refresh())
    this.load()
  }

  private load = () => {
    if (!ownStoreCode()) return
    this.pager.refresh()
    this.lookUp()
    if (!this.merchantName) this.loadName()
  }

  /** An untouched form is filled with the advert that is there. */
  private async lookUp() {
    this.setState({ isBusy: true })
    const answer = await this.latest(advertApi.biz_merchant_staffing_getBy_merchantCode(ownStoreCode()))
    if (!answer) return
    this.setState({ isBusy: false, adverts: answer.success ? answer.data : null })
    const advert = answer.success && answer.data[0]
    if (advert && !this.state.text && !this.state.picture)
      this.setState({ text: advert.description, picture: advertPictures(advert)[0] ?? '' })
  }

  private async loadName() {
    const answer = await merchantInfo(ownStoreCode())
    if (answer.success) this.merchantName = answer.data.name
    return answer
  }

  private async send(advert?: StaffingAd) {
    const { text, picture } = this.state
    const named = this.merchantName ? null : await this.loadName()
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
      merchantName: this.merchantName,
    }
    return advert
      ? advertApi.biz_merchant_staffing_edit({ ...fields, id: advert.id })
      : advertApi.biz_merchant_staffing_add(fields)
  }

  private submit = async () => {
    const { adverts, text, picture, isBusy } = this.state
    if (!adverts) return toast('获取信息出错，请下拉刷新数据再进行提交！')
    if (!text.trim()) return toast('请填写招聘内容！')
    if (!picture) return toast('请上传招聘详情页！')
    if (isBusy) return
    this.setState({ isBusy: true })
    const { success, message } = await this.send(adverts[0])
    if (!success) return this.setState({ isBusy: false }, () => toast(message))
    emit('TeamSalesmanRecruitNewSuccess')
    // The form stays under the square, and its next submission has to replace this advert.
    await this.lookUp()
    const published = '合伙人招聘已发布成功，可以前往合伙人招聘广场查看发布信息。'
    this.tip.current?.show('发布成功', published, '前往查看', '完成', this.exitView, () =>
      this.openView('TeamRecruitSquare'),
    )
  }

  private publishGoods = () =>
    this.openView('ActivityAndProductNew', {
      merchantData: this.params.merchantInfo,
      activityType: 'inreward',
    })

  private setPicture = (_: unknown, address: string | null) => this.setState({ picture: address ?? '' })

  render() {
    const { text, picture, adverts, goods, isBusy } = this.state
    return (
      <>
        <Page
          title={adverts?.length ? '编辑合伙人招聘' : '发布合伙人招聘'}
          back={this.getBackView()}
          status={isBusy ? 'loading' : 'content'}
          backgroundColor={colors.surface}
          onRefresh={this.load}
          foot={
            <PageFoot>
              <BigButton
                label="确定发布"
                backgroundColor={adverts ? colors.main : colors.hint}
                onPress={this.submit}
              />
            </PageFoot>
          }
        >
          <View style={look.page}>
            <PartnerBanner />
            <AppText style={type.strong}>招聘内容</AppText>
            <AutoHeightTextInput
              value={text}
              onChangeText={typed => this.setState({ text: typed })}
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
                  onSave={this.setPicture}
                  onSaves={() => this.setPicture(null, null)}
                />
              ) : (
                <MediaUploadPicker
                  {...SLOT}
                  mediaType="image"
                  uploadPath="merchant/recruit"
                  onSave={this.setPicture}
                />
              )}
            </View>
          </View>
          <CommissionGoodsGrid goods={goods} onMore={() => this.pager.more()} onPublish={this.publishGoods} />
        </Page>
        <TipDialog ref={this.tip} closeCallback={this.exitView} />
      </>
    )
  }
}
