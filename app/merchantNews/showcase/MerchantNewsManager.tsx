import Plus from 'lucide-react-native/icons/plus'
import { createRef } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { enterpriseCalls } from '../../core/calls/enterprise'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { NewsList } from '../newItem/NewsList'
import { enterprisePage } from '../newItem/newsPages'
import { NewsTypeTabs } from '../types/NewsTypeTabs'
import { ALL_TYPES, newsTypeApi, selectedTab, type TypeTab } from '../types/newsTypes'
import type { ShowcaseParams } from './MerchantExhibition'
import { NoPosts } from './NoPosts'
import { PUBLIC_TRAFFIC, PublicTrafficPrompt } from './PublicTrafficPrompt'

const { merchantInfoAuditEvent } = service({ merchantInfoAuditEvent: enterpriseCalls.merchantInfoAuditEvent })

interface State {
  newTypeArr: TypeTab[]
  selectedType?: string
  lacksPublicTraffic: boolean
}

/** All posts of an enterprise for its owner or a delegate, also those that are not published. */
export default class MerchantNewsManager extends BaseScreen<ShowcaseParams, State> {
  state: State = { newTypeArr: [ALL_TYPES], selectedType: this.params.type, lacksPublicTraffic: false }
  private list = createRef<NewsList>()

  componentDidMount() {
    // Posts show their type's name, and those of a deleted type move. A deletion emits this event too.
    this.listen('merchantNewsTypeReload', async () => {
      await this.loadTypes()
      this.list.current?.reload()
    })
    this.loadTypes()
    this.checkPublicTraffic()
    // The user may come back from buying it.
    const stop = this.props.navigation?.addListener(
      'focus',
      () => this.state.lacksPublicTraffic && this.checkPublicTraffic(),
    )
    if (stop) this.hold(stop)
  }

  /** Set when the enterprise is not the user's own. */
  private get permissionCode() {
    const { code } = this.params
    return code === d.user?.merchantCode ? undefined : code
  }

  private async loadTypes() {
    const { code, tagCode } = this.params
    const answer = await this.latest(newsTypeApi.bizUserMerchantNewTypeList({ merchantCode: code, tagCode }))
    if (answer?.success) this.setState({ newTypeArr: [ALL_TYPES, ...answer.data] })
    else if (answer) toast(answer.message)
  }

  /** Services are bought by the owner, so a delegate is not prompted. */
  private async checkPublicTraffic() {
    if (this.permissionCode) return
    const answer = await this.latest(merchantInfoAuditEvent(), 'services')
    if (!answer?.success || !answer.data) return
    this.setState({ lacksPublicTraffic: !answer.data.products.some(({ code }) => code === PUBLIC_TRAFFIC) })
  }

  private publish = () =>
    this.openView('MerchantNewsAdd', { permissionCode: this.permissionCode, tagCode: this.params.tagCode })

  renderContentView() {
    const { code, permissionData, tagCode } = this.params
    const { newTypeArr, selectedType, lacksPublicTraffic } = this.state
    const selected = selectedTab(newTypeArr, selectedType)!
    const query = {
      type: selected === ALL_TYPES ? null : selected.type,
      hidden: 0,
      includePlatform: false,
      useCache: 'no',
    } as const
    const add = (
      <BarButton label="发布动态" onPress={this.publish}>
        <Plus size={w1(22)} color={colors.text} />
      </BarButton>
    )
    const header = (
      <>
        <NewsTypeTabs
          typeDataArr={newTypeArr}
          selectedType={selected.type}
          onPressTypeSelect={key => this.setState({ selectedType: key })}
          typeEditFunc={(_, select) => select()}
          LinearGradientColors={[`${colors.page}00`, colors.page]}
          permissionCode={this.permissionCode}
          tagCode={tagCode}
        />
        {lacksPublicTraffic && <PublicTrafficPrompt />}
      </>
    )
    const renderEmpty = () => <NoPosts onPublish={this.publish} />
    return (
      <Page title="企业展示" back={this.getBackView()} right={add} header={header} scroll={false}>
        {code ? (
          <NewsList
            ref={this.list}
            filter={selected.type}
            fetchPage={page => enterprisePage(page, { merchantCode: code, ...query })}
            permissionData={permissionData}
            renderEmpty={renderEmpty}
          />
        ) : (
          renderEmpty()
        )}
      </Page>
    )
  }
}
