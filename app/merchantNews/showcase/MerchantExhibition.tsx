import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import { d } from '../../core/state'
import type { PermissionData } from '../../core/types/news'
import { BaseScreen } from '../../shell/BaseScreen'
import { NewsList } from '../newItem/NewsList'
import { enterprisePage } from '../newItem/newsPages'
import { ALL_TYPES, newsTypeApi, selectedTab, type TypeTab } from '../types/newsTypes'
import { NoPosts } from './NoPosts'

export interface ShowcaseParams {
  /** The enterprise's. */
  code?: string
  permissionData?: PermissionData | null
  /** The type to start at. */
  type?: string
  tagCode?: string | null
}

/** An enterprise's published posts by type, as everybody sees them. */
export default class MerchantExhibition extends BaseScreen<
  ShowcaseParams,
  { newTypeArr: TypeTab[]; selectedType?: string }
> {
  state = { newTypeArr: [ALL_TYPES], selectedType: this.params.type }

  componentDidMount() {
    this.listen('merchantNewReLoad', this.loadTypes)
    this.listen('merchantNewsTypeReload', this.loadTypes)
    this.loadTypes()
  }

  private loadTypes = async () => {
    const merchantCode = this.params.code
    if (!merchantCode) return
    const answer = await this.latest(
      newsTypeApi.bizUserMerchantNewPublishedTypeList({ merchantCode, hidden: 1 }),
    )
    if (answer?.success) this.setState({ newTypeArr: [ALL_TYPES, ...answer.data] })
  }

  private publish = () =>
    this.openView('MerchantNewsAdd', { permissionCode: this.params.permissionData?.code })

  renderContentView() {
    const { code, permissionData } = this.params
    const { newTypeArr, selectedType } = this.state
    const selected = selectedTab(newTypeArr, selectedType)!
    const isOwn = d.user?.merchantTypeStatus === MERCHANT_STATUS_PSAA && d.user.merchantCode === code
    const mayPublish = permissionData ? permissionData.status === 1 : isOwn
    const tabs = (
      <TopTabBar
        align="start"
        tabs={newTypeArr.map(tab => ({ key: tab.type, name: tab.typeName }))}
        selected={selected.type}
        onSelect={key => this.setState({ selectedType: key })}
      />
    )
    const renderEmpty = () => <NoPosts onPublish={isOwn ? this.publish : undefined} />
    return (
      <Page
        title="企业展示"
        back={this.getBackView()}
        right={mayPublish && this.getPressView('发布动态', this.publish)}
        header={tabs}
        scroll={false}
      >
        {code ? (
          <NewsList
            filter={selected.type}
            fetchPage={page =>
              enterprisePage(page, {
                merchantCode: code,
                type: selected === ALL_TYPES ? null : selected.type,
                hidden: 1,
              })
            }
            permissionData={permissionData}
            top={w1(20)}
            renderEmpty={renderEmpty}
          />
        ) : (
          <NoPosts />
        )}
      </Page>
    )
  }
}
