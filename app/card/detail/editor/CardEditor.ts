import type { RefObject } from 'react'
import type { AddressLocationInputHandle } from '../../../component/places/AddressLocationInput'
import { profile, reloadEnterprise } from '../../../core/account/profile'
import { reasonOr } from '../../../core/answer'
import { isAuthority } from '../../../core/cards/templates'
import { emit } from '../../../core/events'
import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { uploadFile } from '../../../core/objectStorage/upload'
import { openView, openViewAuto } from '../../../core/routing/open'
import { sessionNumber } from '../../../core/session'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { Edits } from '../../../core/utils/edits'
import { filter365Name, IsOfficeMerchant } from '../../../core/utils/enterpriseLabels'
import { cardService, MESSAGE_TITLE } from '../cardApi'
import { isOwnCard, isOwnEnterprise } from '../cardDetailHelpers'
import { keepBlessing, keepCard, loadBlessing } from '../keepCard'
import type { EditorParams } from '../params'
import { clerkConfigApi } from '../related/clerkConfigApi'
import { type CardForm, formOf, missingBlessing, savedCardRoute, savedFields, verifyEmpty } from './cardForm'
import { readCatalogue } from './catalogue'
import { refuseTemplate } from './refuseTemplate'

interface State {
  status: 'loading' | 'content' | 'error'
  /** The card as it is saved, with the facts of its enterprise. */
  merchantInfo: ClerkCard | null
  form: CardForm | null
}

/** What a style consists of: whoever changes a part of it keeps the whole. */
const LOOK: (keyof CardForm)[] = [
  'currentStyleTemplate',
  'styleId',
  'selectedBgId',
  'currentBgs',
  'currentBusinessConfig',
  'indexnum',
  'videoList',
  'videoDesc',
  'detailPictureList',
  'blessing',
]

/** The styles of cards whose text only this phone can find again. */
const KEPT_BLESSINGS = ['video', 'placard']

const refuse = (message: string): null => {
  toast(message)
  return null
}

/** The form of a card: loads it, and previews or saves what the owner has changed. */
export class CardEditor extends Model<State> {
  isEdited = false
  private catalogue = readCatalogue(null)
  private edits?: Edits<CardForm>
  private merchantNameText?: string
  private blessingid?: string

  constructor(
    private screen: Screen,
    private params: EditorParams,
    private address: RefObject<AddressLocationInputHandle | null>,
  ) {
    super({ status: 'loading', merchantInfo: null, form: null })
  }

  load = async (): Promise<void> => {
    const { data } = this.params
    this.set({ status: 'loading' })
    const answers = await this.screen.latest(
      Promise.all([cardService.clerk_info(data?.clerkId ?? data?.id ?? ''), cardService.getstyleall()]),
    )
    if (!answers) return
    const [card, styles] = answers
    if (!card.success) return this.set({ status: 'error' })
    if (card.data === '-1' || !isOwnCard(card.data)) {
      toast('暂无企业信息')
      return this.screen.exitView()
    }
    const merchantInfo = card.data
    // The form shows the address of a personal enterprise, which may have changed on another phone.
    if (d.user && merchantInfo.merchantType === '365' && isOwnEnterprise(merchantInfo))
      await reloadEnterprise(d.user, sessionNumber())
    // The platform does not answer the text of these cards, and not every screen hands it over.
    if (KEPT_BLESSINGS.includes(merchantInfo.styleType ?? '') && !this.params.sentiment)
      this.params = { ...this.params, sentiment: await loadBlessing(merchantInfo) }
    this.catalogue = readCatalogue(styles.success ? styles.data : null)
    const form = this.formOf(merchantInfo)
    this.edits = new Edits(form, [LOOK])
    this.set({ merchantInfo, form, status: 'content' })
  }

  private formOf(card: ClerkCard): CardForm {
    const { vckbglist, bckbglist, imgUrllist } = this.catalogue
    // -1 for a background that is no longer offered: the card keeps it until another one is chosen.
    const own = card.styleType === 'video' && card.clerkskinUrl
    const indexnum = own ? vckbglist.findIndex(({ url }) => url === own) : 0
    return { ...formOf(card, this.params), vckbglist, bckbglist, imgUrllist, indexnum }
  }

  change = (change: Partial<CardForm>): void => {
    this.isEdited = true
    this.set({ form: { ...this.state.form!, ...change } })
  }

  rename = (merchantName: string): void => {
    this.isEdited = true
    this.merchantNameText = merchantName
  }

  get isOfficial(): boolean {
    const { merchantType, tagCode } = this.state.merchantInfo ?? {}
    return merchantType === 'official' || IsOfficeMerchant(tagCode)
  }

  async submit(mode: 'pro' | 'save'): Promise<void> {
    const fault = missingBlessing(this.state.form!)
    if (fault) return toast(fault)
    this.set({ status: 'loading' })
    const card = await this.loadPresent()
    const form = card && (await this.prepare(this.edits!.over(this.state.form!, this.formOf(card)), card.id))
    const merchantInfo = form && (await this.writeEnterprise(card))
    if (merchantInfo) await this.submitUp(mode, form, merchantInfo)
    this.set({ status: 'content' })
  }

  /** The card as it is now: its owner may have saved it on another phone. Null when it cannot be loaded. */
  private async loadPresent(): Promise<ClerkCard | null> {
    const { success, message, data } = await cardService.clerk_info(this.state.merchantInfo!.id)
    if (!success) return refuse(message)
    return data === '-1' ? refuse('该名片已删除') : data
  }

  /** Uploads a new recording, or saves the greeting. Returns the form to submit, or null after a failure. */
  private async prepare(form: CardForm, clerkId: string): Promise<CardForm | null> {
    if (form.currentStyleTemplate === 'business') {
      if (!/^(blob|file|content):/.test(form.musicpath)) return form
      const { success, data } = await uploadFile(form.musicpath, 'merchant/audio')
      if (!success || !data?.url) return refuse('录音上传失败，请重新录音')
      this.change({ musicpath: data.url })
      return { ...form, musicpath: data.url }
    }
    if (!form.blessing) {
      // A text that could not be loaded has not been deleted.
      this.blessingid = this.params.sentiment ? '' : undefined
      return form
    }
    const { success, data } = await cardService.clerk_share_mine_add({
      clerkId,
      content: form.blessing,
      title: MESSAGE_TITLE,
    })
    if (!success || !data) return null
    this.blessingid = data
    return form
  }

  /**
   * Saves the name and the address of a personal enterprise along with its card, if the user has changed them.
   * Returns the card with both.
   */
  private async writeEnterprise(card: ClerkCard): Promise<ClerkCard | null> {
    const input = this.address.current
    if (!input) return card
    const place = input.getData()
    const name = this.merchantNameText ?? filter365Name(card.merchantName)
    const addr = place.addr || place.province + place.city + place.district
    const items = [this.merchantNameText !== undefined && 'name', input.isEdited && 'location'].filter(
      Boolean,
    )
    if (items.length) {
      try {
        await clerkConfigApi.editByType({
          name,
          addr,
          lng: place.lng,
          lat: place.lat,
          items: items.join(','),
        })
      } catch (message) {
        return refuse(reasonOr(message as string, '数据异常，404'))
      }
      profile()
    }
    return { ...card, merchantName: name, merchantAddr: input.isEdited ? addr : card.merchantAddr }
  }

  private async submitUp(mode: 'pro' | 'save', form: CardForm, merchantInfo: ClerkCard) {
    const fault = verifyEmpty(form)
    if (fault) return toast(fault)
    const { blessingid } = this
    const fields = savedFields(form, merchantInfo, d.user?.merchantType)
    const isRestyled = fields.styleId !== merchantInfo.styleId || fields.styleType !== merchantInfo.styleType
    // The platform has no picture of the chosen template: the text in its colours would stand on the former one.
    if (fields.styleType === 'business' && isRestyled && merchantInfo.clerkskinUrl && !fields.clerkskinUrl)
      return toast('数据异常，404')
    const route = savedCardRoute(fields.styleType)
    if (mode === 'pro' && this.screen.isGone) return
    if (mode === 'pro')
      return openView(route, {
        data: fields,
        merchantInfo,
        isPreLook: true,
        go_back_key: this.params.go_back_key ?? this.screen.key,
        blessingid,
        isLoginUserCompany: isOwnEnterprise(merchantInfo),
        currentTime: form.currentTime,
        tagCodeBig: this.isOfficial,
      })
    const neededTier =
      fields.styleType === 'business' && isAuthority(fields.styleId, merchantInfo.merchantType)
    if (neededTier) return refuseTemplate(neededTier, merchantInfo, this.isOfficial)
    const saving = cardService.clerk_mine_info(fields)
    // Also for a user who leaves before the answer.
    saving.then(({ success }) => success && keepBlessing(merchantInfo.id, blessingid))
    const answer = await this.screen.latest(saving)
    if (answer?.success === false) return toast(reasonOr(answer.message, '名片编辑失败'))
    if (answer) {
      keepCard({ ...merchantInfo, ...fields } as ClerkCard)
      toast('名片编辑成功！')
    }
    emit('MerchantClerkEdit')
    const { id, merchantCode, userId } = merchantInfo
    if (!answer) return
    this.screen.whenOnTop(() => {
      this.screen.exitWith(this.params.go_back_key)
      openViewAuto(route, { id, merchantCode, userId, blessingid })
    })
  }
}
