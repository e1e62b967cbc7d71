import { Page } from '../../component/layout/Page'
import { sourceCalls } from '../../core/calls/sources'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { SourceRecord } from '../../core/types/source'
import { BaseScreen } from '../../shell/BaseScreen'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { rowMenu } from '../row/RowMenu'
import type { CommandProgress } from '../sourceCommands'
import { FreightUsageItem } from './FreightUsageItem'

const { productStorePage } = service(sourceCalls)

export interface TemplateUsageParams {
  logistictempCode?: string
  /** The owner of the template; the user's own enterprise by default. */
  storeCode?: string
}

/** The sources that are delivered by one freight template. */
export default class FreightTemplateUsage extends BaseScreen<
  TemplateUsageParams,
  { openMenu: string | null; isBusy: boolean }
> {
  state = { openMenu: null as string | null, isBusy: false }
  private storeCode = this.params.storeCode || d.user?.merchantCode
  private pager = pagerOf(
    async pageIndex =>
      d.user &&
      productStorePage({
        logistictempCode: this.params.logistictempCode,
        pageIndex,
        pageLimit: 10,
        sourceTypes: '["self_sell","agent"]',
        storeCode: this.storeCode,
        statuses: '[1,2,4]',
      }),
    () => this.setState({ openMenu: null }),
  )

  private progress: CommandProgress = {
    onStart: () => this.setState({ isBusy: true }),
    onEnd: hasChanged => {
      this.setState({ isBusy: false })
      if (hasChanged) this.pager.refresh()
    },
  }

  componentDidMount() {
    this.pager.refresh()
    this.listen('productUpdateAgent', () => this.pager.refresh())
  }

  private setOpenMenu = (openMenu: string | null) => {
    if (openMenu !== this.state.openMenu) this.setState({ openMenu })
  }

  private renderRow = (source: SourceRecord) => (
    <FreightUsageItem
      data={source}
      permissionCode={this.storeCode === d.user?.merchantCode ? undefined : this.storeCode}
      menu={rowMenu(source.code, this.state.openMenu, this.setOpenMenu)}
      progress={this.progress}
    />
  )

  renderContentView() {
    return (
      <Page
        title="使用情况"
        back={this.getBackView()}
        status={this.state.isBusy ? 'loading' : 'content'}
        scroll={false}
      >
        <PagedRows
          pager={this.pager}
          renderItem={this.renderRow}
          emptyText="该物流模板没有被使用"
          onScroll={() => this.setOpenMenu(null)}
        />
      </Page>
    )
  }
}
