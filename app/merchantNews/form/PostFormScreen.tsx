import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { PageFoot } from '../../component/layout/Page'
import { LoginGate } from '../../component/states/LoginGate'
import type { PageState } from '../../component/states/multiStateConfig'
import type { Answer } from '../../core/call'
import { merchantCalls } from '../../core/calls/merchants'
import { newsCalls, type PostBody } from '../../core/calls/news'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { NewsRecord, NewsTypeRecord } from '../../core/types/news'
import { askBeforeLeaving } from '../../shell/askBeforeLeaving'
import { BaseScreen } from '../../shell/BaseScreen'
import { NewsTypeTabs } from '../types/NewsTypeTabs'
import { newsTypeApi, selectedTab } from '../types/newsTypes'
import { PostFields } from './PostFields'
import { draftOf, draftRefusal, type PostDraft, postBody } from './postDraft'

const { merchantInfo, convert_image_info } = service({
  merchantInfo: merchantCalls.merchantInfo,
  ...newsCalls,
})

const CONVERSION_QUERIES = 5

export interface PostFormParams {
  /** An enterprise managed by delegation; without it the post is the user's own enterprise's. */
  permissionCode?: string
  tagCode?: string | null
  /** The post to edit. */
  data?: NewsRecord
  onPressEdit?: () => void
}

interface State {
  status: PageState
  errorText?: string
  draft: PostDraft
  typeDataArr: NewsTypeRecord[]
  merchantInfo?: Enterprise
}

/** The form that publishes or edits a post. */
export abstract class PostFormScreen extends BaseScreen<PostFormParams, State> {
  state: State = { status: 'init', draft: draftOf(this.params.data), typeDataArr: [] }
  protected abstract labels: { title: string; submit: string; done: string }
  /** Null when there is nothing to send. */
  protected abstract send(body: PostBody): Promise<Answer<NewsRecord | null>> | null
  private isEdited = false
  private leave = askBeforeLeaving(this, { isEdited: () => this.isEdited })
  private clickPublish = true
  private uploads = 0
  private stopConversion: (() => void) | null = null

  componentDidMount() {
    this.listen('merchantNewsTypeReload', this.reloadTypes)
    this.listen('merchantNewsTypeDel', id =>
      this.setState(({ typeDataArr }) => ({ typeDataArr: typeDataArr.filter(one => one.id !== id) })),
    )
    this.listen('onLoginSuccess', this.load)
    if (d.user) this.load()
  }

  /** Set when the enterprise is not the user's own: a main store's owner also edits his branches' posts. */
  private get permissionCode() {
    const { permissionCode, data } = this.params
    return permissionCode ?? (data?.merchantCode === d.user?.merchantCode ? undefined : data?.merchantCode)
  }

  private askTypes() {
    return newsTypeApi.bizUserMerchantNewTypeList({
      merchantCode: this.permissionCode,
      tagCode: this.params.tagCode,
    })
  }

  /** Without the enterprise's record a main store's edit would withdraw its copies, so the form needs both. */
  private load = async () => {
    this.setState({ status: 'init' })
    const both = await this.latest(
      Promise.all([this.askTypes(), merchantInfo(this.permissionCode ?? d.user?.merchantCode ?? '')]),
    )
    if (!both) return
    const [types, merchant] = both
    if (types.success && merchant.success)
      this.setState({ status: 'content', typeDataArr: types.data, merchantInfo: merchant.data })
    else this.setState({ status: 'error', errorText: (types.success ? merchant : types).message })
  }

  private reloadTypes = async () => {
    const answer = await this.latest(this.askTypes(), 'types')
    if (answer?.success) this.setState({ typeDataArr: answer.data })
    else if (answer) toast(answer.message)
  }

  private change = (part: Partial<PostDraft>) => {
    // The type alone is no work that could be lost.
    this.isEdited ||= !('selectedType' in part)
    this.setState(({ draft }) => ({ draft: { ...draft, ...part } }))
  }

  private endConversion() {
    this.stopConversion?.()
    this.stopConversion = null
    this.setState({ status: 'content' })
  }

  /** Asks once a second whether the picture has become a panorama. */
  private takePanorama = (img3DFileUrl: string | null) => {
    this.endConversion()
    this.change({ img3DFileUrl, img3DValue: null })
    if (!img3DFileUrl) return
    this.setState({ status: 'loading' })
    let timeCount = 0
    const stop = this.every(1000, async () => {
      if (++timeCount > CONVERSION_QUERIES) {
        this.takePanorama(null)
        return toast('转换超时，请确保图片是全景图片后再重新上传！', LONG)
      }
      const { success, data } = await convert_image_info(img3DFileUrl)
      if (!success || !data.link || this.stopConversion !== stop) return
      this.endConversion()
      this.change({ img3DValue: data.link })
    })
    this.stopConversion = stop
  }

  private chooseGoods = () =>
    this.openView('NewsGoodsSelect', {
      permissionCode: this.permissionCode,
      selectEventList: this.state.draft.selectEventList,
      onPressSure: selectEventList => this.change({ selectEventList }),
    })

  private submit = async () => {
    const { draft, typeDataArr, merchantInfo: merchant } = this.state
    const chosen = selectedTab(typeDataArr, draft.selectedType)
    const refusal = draftRefusal(draft, chosen, this.uploads > 0 || this.stopConversion !== null)
    if (refusal || !chosen) return toast(refusal)
    if (!this.clickPublish) return toast('请误频繁操作')
    const request = this.send(
      postBody(draft, chosen, { merchantType: merchant?.merchantType, permissionCode: this.permissionCode }),
    )
    if (!request) return
    this.clickPublish = false
    this.setState({ status: 'loading' })
    const { success, message, data } = await request
    if (!success) {
      this.clickPublish = true
      this.setState({ status: 'content' })
      return toast(message)
    }
    toast(
      data?.status === 2
        ? '已提交总店审核'
        : data?.status === -1
          ? `审核失败：${data.reason ?? ''}`
          : this.labels.done,
    )
    emit('merchantNewReLoad')
    emit('exhibitionNewEvent')
    this.params.onPressEdit?.()
    this.exitView()
  }

  private renderForm = () => {
    const { status, errorText, draft, typeDataArr, merchantInfo: merchant } = this.state
    return (
      <FormPage
        title={this.labels.title}
        back={this.getBackView(this.leave)}
        status={status}
        onRetry={this.load}
        stateProps={{ errorText }}
        foot={
          <PageFoot>
            <BigButton label={this.labels.submit} onPress={this.submit} />
          </PageFoot>
        }
      >
        <Card>
          <NewsTypeTabs
            typeDataArr={typeDataArr}
            selectedType={draft.selectedType}
            onPressTypeSelect={selectedType => this.change({ selectedType })}
            typeEditFunc={(picked, select) =>
              this.setState(
                ({ typeDataArr: all }) => ({
                  typeDataArr: all.some(({ id }) => id === picked.id) ? all : [...all, picked],
                }),
                select,
              )
            }
            permissionCode={this.permissionCode}
            tagCode={this.params.tagCode ?? merchant?.tagCode}
          />
        </Card>
        <PostFields
          draft={draft}
          isMainStore={merchant?.merchantType === 'mainStore'}
          onChange={this.change}
          onPanorama={this.takePanorama}
          onUpload={phase => {
            this.uploads += phase === 'start' ? 1 : -1
          }}
          onChooseGoods={this.chooseGoods}
        />
      </FormPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderForm} />
  }
}
