import { Page } from '../../component/layout/Page'
import type { BalanceOperationType } from '../../core/types/member'
import { BaseScreen } from '../../shell/BaseScreen'
import { vipApi } from '../vipApi'
import { RecordList } from './RecordList'
import { balanceFacts } from './recordRows'

/** What a member has charged and spent with one enterprise. */
export default class BalanceRecord extends BaseScreen<
  { merchantCode: string },
  { types: BalanceOperationType[] }
> {
  state = { types: [] as BalanceOperationType[] }

  componentDidMount() {
    vipApi.getBalanceType({}, (_status, _code, _message, types) => this.setState({ types: types ?? [] }))
  }

  renderContentView() {
    const { merchantCode = '' } = this.params
    return (
      <Page back={this.getBackView()} title="预充值记录" scroll={false}>
        <RecordList
          load={(paging, type) => vipApi.getBalanceRecordListByMonth({ merchantCode, type, ...paging })}
          filters={this.state.types.map(({ code, value }) => ({ name: value, key: code }))}
          factsOf={balanceFacts}
          onPress={data => this.openView('BalanceRecordDetail', { data })}
        />
      </Page>
    )
  }
}
