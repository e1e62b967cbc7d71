import { StyleSheet, View } from 'react-native'
import { colors } from '../../component/theme'
import { d } from '../../core/state'
import {
  EnterpriseListScreen,
  type EnterpriseListState,
  emptyList,
} from '../enterprises/EnterpriseListScreen'
import { promoterApi } from '../promoterApi'
import type { PromoterSummary, TeamMember } from '../types'
import { MemberHeader } from './MemberHeader'

export interface MemberParams {
  data?: TeamMember
}

interface State {
  promoterTopData: PromoterSummary
  /** The people directly under the member. */
  teamCount: number
}

/** What the details of an agent and of a promoter share: the header and the member's enterprises. */
export class MemberScreen extends EnterpriseListScreen<MemberParams, State> {
  state: EnterpriseListState & State = { ...emptyList(), promoterTopData: {}, teamCount: 0 }

  protected get personId() {
    return this.params.data?.id ?? ''
  }

  protected loadHeader() {
    const request = promoterApi.biz_promoter_relation_user_lower_info(d.user?.id ?? '', this.personId)
    this.take('summary', request, promoterTopData => this.setState({ promoterTopData }))
    super.loadHeader()
  }

  protected renderMember(member: TeamMember) {
    return <MemberHeader member={member} summary={this.state.promoterTopData} target={d.minYearCount} />
  }

  protected renderEnterprises() {
    return (
      <>
        {this.renderFilterBar()}
        <View style={styles.list}>
          {this.renderList({ header: this.renderCount() })}
          {this.state.showConditionView && <View style={styles.veil}>{this.renderFilterPanel()}</View>}
        </View>
      </>
    )
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
})
