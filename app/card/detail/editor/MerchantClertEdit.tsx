import { createRef } from 'react'
import { FormPage } from '../../../component/form/FormPage'
import type { AddressLocationInput } from '../../../component/places/AddressLocationInput'
import { profile } from '../../../core/account/profile'
import { isAuthority } from '../../../core/cards/templates'
import { emit } from '../../../core/events'
import { uploadFile } from '../../../core/objectStorage/upload'
import { d } from '../../../core/state'
import { storage } from '../../../core/storage'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { filter365Name, IsOfficeMerchant } from '../../../core/utils/enterpriseLabels'
import { askBeforeLeaving } from '../../../shell/askBeforeLeaving'
import { BaseScreen } from '../../../shell/BaseScreen'
import { cardService, MESSAGE_TITLE } from '../cardApi'
import { isOwnCard, isOwnEnterprise } from '../cardDetailHelpers'
import { ButtonPair } from '../layers/PreviewBar'
import { TemplateUpgradePopup } from '../layers/TemplateUpgradePopup'
import type { EditorParams } from '../params'
import { clerkConfigApi } from '../related/clerkConfigApi'
import { CardFormView } from './CardFormView'
import { type CardForm, formOf, missingBlessing, savedCardRoute, savedFields, verifyEmpty } from './cardForm'
import { readCatalogue } from './catalogue'
import { MerchantNameAddressInput } from './MerchantNameAddressInput'

interface State {
  status: 'loading' | 'content' | 'error'
  /** The card as it is saved, with the facts of its enterprise. */
  merchantInfo: ClerkCard | null
  form: CardForm | null
  /** The tier that the chosen template needs. */
  popContent: string
}

const TITLES = {
  business: '商务名片编辑',
  festival: '贺卡名片编辑',
  placard: '海报名片编辑',
  video: '视频名片编辑',
}

/** The owner edits his card, and previews or saves it. */
export default class MerchantClertEdit extends BaseScreen<EditorParams, State> {
  state: State = { status: 'loading', merchantInfo: null, form: null, popContent: '' }
  private addressRef = createRef<AddressLocationInput>()
  private merchantNameText?: string
  private blessingid?: string
  private isEdited = false
  private leave = askBeforeLeaving(this, {
    isEdited: () => this.isEdited || Boolean(this.addressRef.current?.isEdited),
  })

  componentDidMount() {
    // The preview saves too.
    this.listen('MerchantClerkEdit', () => {
      if (!this.isOnTop) this.isEdited = false
    })
    this.load()
  }

  private load = async () => {
    const { data } = this.params
    this.setState({ status: 'loading' })
    const answers = await this.latest(
      Promise.all([cardService.clerk_info(data?.clerkId ?? data?.id ?? ''), cardService.getstyleall()]),
    )
    if (!answers) return
    const [card, styles] = answers
    if (!card.success) return this.setState({ status: 'error' })
    if (card.data === '-1' || !isOwnCard(card.data)) {
      toast('暂无企业信息')
      return this.whenOnTop(this.exitView)
    }
    const merchantInfo = card.data
    const { vckbglist, bckbglist, imgUrllist } = readCatalogue(styles.success ? styles.data : null)
    const indexnum = Math.max(
      0,
      vckbglist.findIndex(({ url }) => url === merchantInfo.clerkskinUrl),
    )
    this.setState({
      merchantInfo,
      form: { ...formOf(merchantInfo, this.params), vckbglist, bckbglist, imgUrllist, indexnum },
      status: 'content',
    })
  }

  private change = (change: Partial<CardForm>) => {
    this.isEdited = true
    this.setState(({ form }) => ({ form: { ...form!, ...change } }))
  }

  private get tagCodeBig() {
    const { merchantType, tagCode } = this.state.merchantInfo ?? {}
    return merchantType === 'official' || IsOfficeMerchant(tagCode)
  }

  /** Uploads a new recording, or keeps the greeting. Answers the form to go on with, or null. */
  private async prepare(form: CardForm, clerkId: string): Promise<CardForm | null> {
    if (form.currentStyleTemplate === 'business') {
      if (!/^(blob|file|content):/.test(form.musicpath)) return form
      const { success, data } = await uploadFile(form.musicpath, 'merchant/audio')
      if (!success || !data?.url) return this.refuse('录音上传失败,请重新录音')
      this.change({ musicpath: data.url })
      return { ...form, musicpath: data.url }
    }
    if (!form.blessing) return missingBlessing(form) ? this.refuse(missingBlessing(form)) : form
    const { success, data } = await cardService.clerk_share_mine_add({
      clerkId,
      content: form.blessing,
      title: MESSAGE_TITLE,
    })
    if (!success || !data) return null
    this.blessingid = data
    storage.setItem(`clerkBless${clerkId}`, JSON.stringify(data))
    return form
  }

  /** A personal enterprise is written with its card. Answers the card with the new facts. */
  private async writeEnterprise(card: ClerkCard): Promise<ClerkCard | null> {
    const place = this.addressRef.current?.getData()
    if (!place) return card
    const name = this.merchantNameText ?? filter365Name(card.merchantName)
    const addr = place.addr || place.province + place.city + place.district
    try {
      await clerkConfigApi.editByType({ name, addr, lng: place.lng, lat: place.lat, items: 'name,location' })
    } catch {
      return this.refuse('数据异常，404')
    }
    profile()
    return { ...card, merchantName: name, merchantAddr: addr }
  }

  private refuse(message: string): null {
    toast(message)
    return null
  }

  private async submit(mode: 'pro' | 'save') {
    this.setState({ status: 'loading' })
    const form = await this.prepare(this.state.form!, this.state.merchantInfo!.id)
    const merchantInfo = form && (await this.writeEnterprise(this.state.merchantInfo!))
    if (form && merchantInfo) await this.submitUp(mode, form, merchantInfo)
    this.setState({ status: 'content' })
  }

  private async submitUp(mode: 'pro' | 'save', form: CardForm, merchantInfo: ClerkCard) {
    const fault = verifyEmpty(form)
    if (fault) return toast(fault)
    const { blessingid, tagCodeBig } = this
    const fields = savedFields(form, merchantInfo, d.user?.merchantType)
    const route = savedCardRoute(fields.styleType)
    if (mode === 'pro')
      return this.openView(route, {
        data: fields,
        merchantInfo,
        isPreLook: true,
        blessingid,
        isLoginUserCompany: isOwnEnterprise(merchantInfo),
        currentTime: form.currentTime,
        tagCodeBig,
      })
    const popContent =
      fields.styleType === 'business' && isAuthority(fields.styleId, merchantInfo.merchantType)
    if (popContent) return this.setState({ popContent })
    const answer = await this.latest(cardService.clerk_mine_info(fields))
    if (answer?.success === false) return toast(answer.message || '名片编辑失败')
    emit('MerchantClerkEdit')
    const { id, merchantCode, userId } = merchantInfo
    if (answer) this.changeView(route, { id, merchantCode, userId, blessingid })
  }

  renderContentView() {
    const { status, form, merchantInfo, popContent } = this.state
    const style = form?.currentStyleTemplate ?? this.params.currentStyleTemplate ?? 'business'
    return (
      <>
        <FormPage
          title={TITLES[style]}
          back={this.getBackView(this.leave)}
          status={status}
          onRetry={this.load}
          foot={
            form && (
              <ButtonPair
                labels={['预览', '保存']}
                onFirst={() => this.submit('pro')}
                onSecond={() => this.submit('save')}
              />
            )
          }
        >
          {form && merchantInfo && (
            <CardFormView
              form={form}
              onChange={this.change}
              enterprise={
                <MerchantNameAddressInput
                  data={merchantInfo}
                  addressRef={this.addressRef}
                  getChangeMerchantText={name => {
                    this.merchantNameText = name
                    this.isEdited = true
                  }}
                />
              }
            />
          )}
        </FormPage>
        <TemplateUpgradePopup
          isShow={Boolean(popContent)}
          content={popContent}
          isMine={isOwnEnterprise(merchantInfo)}
          isOfficial={this.tagCodeBig}
          onClick={() => this.setState({ popContent: '' })}
        />
      </>
    )
  }
}
