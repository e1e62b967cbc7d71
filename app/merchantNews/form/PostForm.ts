import type { PageState } from '../../component/states/multiStateConfig'
import type { Answer } from '../../core/call'
import { merchantCalls } from '../../core/calls/merchants'
import { newsCalls, type PostBody } from '../../core/calls/news'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { NewsRecord, NewsTypeRecord } from '../../core/types/news'
import { Edits } from '../../core/utils/edits'
import { newsTypeApi, selectedTab } from '../types/newsTypes'
import { MOST_GOODS } from './attachedGoods'
import { draftOf, draftRefusal, type PostDraft, postBody } from './postDraft'

const { merchantInfo, bizUserMerchantNewInfo, convert_image_info } = service({
  merchantInfo: merchantCalls.merchantInfo,
  ...newsCalls,
})

const CONVERSION_QUERIES = 5

/** A post has pictures or a video, so a change of one replaces all. */
const MEDIA = ['imgFileUrls', 'videoFileUrls', 'videoImage', 'img3DFileUrl', 'img3DValue'] as const

export interface PostFormParams {
  /** An enterprise managed by delegation; without it the post is the user's own enterprise's. */
  permissionCode?: string
  tagCode?: string | null
  /** The post to edit. */
  data?: NewsRecord
  /** Called before the form closes. */
  onSaved?: () => void
}

/** The differences between the forms that publish and that edit a post. */
export interface PostFormKind {
  title: string
  submit: string
  done: string
  /** Null when there is nothing to send. */
  send: (body: PostBody, edited?: NewsRecord) => Promise<Answer<NewsRecord | null>> | null
}

interface State {
  status: PageState
  errorText?: string
  draft: PostDraft
  isEdited: boolean
  types: NewsTypeRecord[]
  merchant?: Enterprise
}

/** The form of a post: its draft, the types to choose from, the uploads and the submission. */
export class PostForm extends Model<State> {
  private isSent = false
  private edits = new Edits(this.state.draft, [MEDIA], { selectEventList: MOST_GOODS })
  private uploads = 0
  private stopConversion: (() => void) | null = null

  constructor(
    private screen: Screen,
    private kind: PostFormKind,
    private params: PostFormParams,
  ) {
    super({ status: 'init', draft: draftOf(params.data), isEdited: false, types: [] })
  }

  /** Set when the post belongs to another enterprise than the user's own, such as a branch of his main store. */
  get permissionCode(): string | undefined {
    const { permissionCode, data } = this.params
    return permissionCode ?? (data?.merchantCode === d.user?.merchantCode ? undefined : data?.merchantCode)
  }

  private fetchTypes() {
    const { tagCode } = this.params
    return newsTypeApi.bizUserMerchantNewTypeList({ merchantCode: this.permissionCode, tagCode })
  }

  /** Without the enterprise's record a main store's edit would withdraw its copies, so the form needs both. */
  load = async (): Promise<void> => {
    this.set({ status: 'init' })
    const both = await this.screen.latest(
      Promise.all([this.fetchTypes(), merchantInfo(this.permissionCode ?? d.user?.merchantCode ?? '')]),
    )
    if (!both) return
    const [types, merchant] = both
    if (types.success && merchant.success)
      this.set({ status: 'content', types: types.data, merchant: merchant.data })
    else this.set({ status: 'error', errorText: (types.success ? merchant : types).message })
  }

  reloadTypes = async (): Promise<void> => {
    const answer = await this.screen.latest(this.fetchTypes(), 'types')
    if (answer?.success) this.set({ types: answer.data })
    else if (answer) toast(answer.message)
  }

  addType = (added: NewsTypeRecord): void => {
    const { types } = this.state
    if (!types.some(({ id }) => id === added.id)) this.set({ types: [...types, added] })
  }

  removeType = (removedId: string): void =>
    this.set({ types: this.state.types.filter(({ id }) => id !== removedId) })

  change = (part: Partial<PostDraft>): void =>
    this.set({
      draft: { ...this.state.draft, ...part },
      // A chosen type alone is not worth the question before leaving.
      isEdited: this.state.isEdited || !('selectedType' in part),
    })

  uploadChanged = (phase: 'start' | 'end'): void => {
    this.uploads += phase === 'start' ? 1 : -1
  }

  chooseGoods = async (): Promise<void> => {
    const selectEventList = await openFor('NewsGoodsSelect', {
      permissionCode: this.permissionCode,
      selectEventList: this.state.draft.selectEventList,
    })
    if (selectEventList) this.change({ selectEventList })
  }

  private endConversion() {
    this.stopConversion?.()
    this.stopConversion = null
    this.set({ status: 'content' })
  }

  /** Asks once a second whether the picture has become a panorama. */
  takePanorama = (img3DFileUrl: string | null): void => {
    this.endConversion()
    this.change({ img3DFileUrl, img3DValue: null })
    if (!img3DFileUrl) return
    this.set({ status: 'loading' })
    let queries = 0
    const timer = setInterval(async () => {
      if (++queries > CONVERSION_QUERIES) {
        this.takePanorama(null)
        return toast('转换超时，请确保图片是全景图片后再重新上传！', LONG)
      }
      const { success, data } = await convert_image_info(img3DFileUrl)
      if (!success || !data.link || this.stopConversion !== stop) return
      this.endConversion()
      this.change({ img3DValue: data.link })
    }, 1000)
    const stop = this.screen.hold(() => clearInterval(timer))
    this.stopConversion = stop
  }

  /** Somebody else may have saved the edited post since the form has loaded it. */
  private async send() {
    const { draft, types, merchant } = this.state
    const { permissionCode } = this
    const { data: loaded } = this.params
    const fresh = loaded ? await bizUserMerchantNewInfo({ newsId: loaded.id, useCache: 'no' }) : null
    if (fresh && !fresh.success) return fresh
    const present = fresh ? this.edits.over(draft, draftOf(fresh.data)) : draft
    // The type that somebody else has chosen may be newer than the list.
    const isMoved = present.selectedType !== draft.selectedType
    const chosen = isMoved ? fresh!.data : selectedTab(types, draft.selectedType)!
    const body = postBody(present, chosen, { merchantType: merchant?.merchantType, permissionCode })
    return this.kind.send(body, fresh?.data)
  }

  submit = async (): Promise<void> => {
    const { draft, types } = this.state
    const chosen = selectedTab(types, draft.selectedType)
    const refusal = draftRefusal(draft, chosen, this.uploads > 0 || this.stopConversion !== null)
    if (refusal) return toast(refusal)
    if (this.isSent) return toast('请勿频繁操作')
    this.isSent = true
    this.set({ status: 'loading' })
    const answer = await this.send()
    if (!answer?.success) {
      this.isSent = false
      this.set({ status: 'content' })
      return toast(answer?.message)
    }
    const { data } = answer
    if (data?.status === 2) toast('已提交总店审核')
    else toast(data?.status === -1 ? `审核失败：${data.reason ?? ''}` : this.kind.done)
    emit('merchantNewReLoad')
    emit('exhibitionNewEvent')
    this.params.onSaved?.()
    this.screen.exitView()
  }
}
