import { View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { promoterApi } from '../promoterApi'
import { EnterpriseListScreen, emptyList, LIMIT } from './EnterpriseListScreen'

/** The user's enterprises whose period has ended. */
export default class MinePromoterOverdue extends EnterpriseListScreen {
  state = emptyList()

  protected get personId() {
    return ''
  }

  /** The list has neither filters nor a count. */
  protected loadHeader() {}

  protected fetchRows(skip: number) {
    return promoterApi.biz_promoter_relation_user_overdue_list(skip, LIMIT)
  }

  renderContentView() {
    return (
      <Page back={this.getBackView()} title="过期企业管理" scroll={false}>
        {this.renderList({ header: <View style={{ height: w1(12) }} />, emptyText: '没有过期的企业' })}
      </Page>
    )
  }
}
