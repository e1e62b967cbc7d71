import { Page } from '../../../../component/layout/Page'
import { EmptyView } from '../../../../component/states/EmptyView'
import { type DelegatedEnterprise, delegationCalls } from '../../../../core/calls/delegation'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { LongList } from '../../../../large_list/LongList'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { DelegatedMerchantCard } from './DelegatedMerchantCard'

const { biz_user_merchant_permission_list_merchant } = service(delegationCalls)

interface State {
  status: 'content' | 'loading'
  list: DelegatedEnterprise[]
}

/** The enterprises in which the user holds delegated rights. */
export default class ManagedMerchantSelect extends BaseScreen<object, State> {
  state: State = { status: d.user ? 'loading' : 'content', list: [] }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const answer = d.user && (await this.latest(biz_user_merchant_permission_list_merchant(d.user.id)))
    if (answer)
      this.setState(({ list }) => ({ status: 'content', list: (answer.success && answer.data) || list }))
  }

  renderContentView() {
    const { status, list } = this.state
    return (
      <Page title="选择管理企业" back={this.getBackView()} status={status} scroll={false}>
        <LongList
          items={list}
          drawItem={item => <DelegatedMerchantCard key={item.code} data={item} />}
          empty={status === 'content' ? <EmptyView noticeString="努力加载完成，但列表空空如也" /> : null}
          refreshing={false}
          onRefresh={this.load}
        />
      </Page>
    )
  }
}
