import { emit } from '../../../core/events'
import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { Edits } from '../../../core/utils/edits'
import { merchantInfo } from '../../api'
import { ownStoreCode } from '../../lists'
import { advertPictures } from '../advertPictures'
import { advertApi } from '../api'
import type { StaffingAd } from '../calls'

interface State {
  text: string
  picture: string
  /** The adverts on the platform, one at most. Null until they have loaded. */
  adverts: StaffingAd[] | null
  isBusy: boolean
}

const contentOf = (advert: StaffingAd) => ({
  text: advert.description,
  picture: advertPictures(advert)[0] ?? '',
})

/** The enterprise's advert for partners, as the user writes it. */
export class AdvertForm extends Model<State> {
  private merchantName = ''
  private published = { text: '', picture: '' }
  private edits = new Edits(this.published)

  constructor(private screen: Screen) {
    super({ text: '', picture: '', adverts: null, isBusy: false })
  }

  isEdited = (): boolean =>
    this.state.text !== this.published.text || this.state.picture !== this.published.picture

  load = (): void => {
    this.lookUp()
    if (!this.merchantName) this.loadName()
  }

  /** Loads the present advert, and fills the form with it if the user has typed nothing yet. */
  private async lookUp() {
    this.set({ isBusy: true })
    const answer = await this.screen.latest(
      advertApi.biz_merchant_staffing_getBy_merchantCode(ownStoreCode()),
    )
    if (!answer) return
    this.set({ isBusy: false, adverts: answer.success ? answer.data : null })
    const advert = answer.success && answer.data[0]
    if (!advert || this.state.text || this.state.picture) return
    this.begin(contentOf(advert))
    this.set(this.published)
  }

  private begin(published: typeof this.published) {
    this.published = published
    this.edits = new Edits(published)
  }

  private async loadName() {
    const answer = await merchantInfo(ownStoreCode())
    if (answer.success) this.merchantName = answer.data.name
    return answer
  }

  private async send() {
    const stored = await advertApi.biz_merchant_staffing_getBy_merchantCode(ownStoreCode())
    if (!stored.success) return stored
    const advert = stored.data[0]
    const typed = { text: this.state.text, picture: this.state.picture }
    const { text, picture } = advert ? this.edits.over(typed, contentOf(advert)) : typed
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

  /** Answers whether the advert is published. */
  publish = async (): Promise<boolean> => {
    const { adverts, text, picture, isBusy } = this.state
    const fault =
      (!adverts && '获取信息出错，请下拉刷新数据再进行提交！') ||
      (!text.trim() && '请填写招聘内容！') ||
      (!picture && '请上传招聘详情页！')
    if (fault) toast(fault)
    if (fault || isBusy) return false
    this.set({ isBusy: true })
    const { success, message } = await this.send()
    if (!success) {
      this.set({ isBusy: false })
      toast(message)
      return false
    }
    this.begin({ text, picture })
    emit('TeamSalesmanRecruitNewSuccess')
    // The form stays open under the square, and submitting it again must replace this advert.
    await this.lookUp()
    return true
  }
}
