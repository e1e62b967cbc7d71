import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { RecruitLayer } from '../../../component/shareModule/RecruitLayer'
import { tabsOf } from '../../../component/tabs/TopTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { merchantName } from '../../../core/merchantTypes'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { BaseScreen } from '../../../shell/BaseScreen'
import { merchantInfo } from '../../api'
import { ownStoreCode } from '../../lists'
import { yuanOrZero } from '../../ranking/partnerRows'
import type { CustomerRankRow } from '../../types'
import { ProfileInfo } from '../ProfileInfo'
import { TeamUserMerchantCuBuy, TeamUserMerchantCuRelation } from './customerPages'

interface State {
  /** Set while the invitation is open. */
  inviting: Enterprise | null
}

const TABS = tabsOf(['最近购买', '关联记录'])

export default class TeamUserMerchantDetail extends BaseScreen<{ data: CustomerRankRow }, State> {
  state: State = { inviting: null }

  private invite = async () => {
    const answer = await this.latest(merchantInfo(ownStoreCode()))
    if (answer?.success) this.setState({ inviting: answer.data })
    else if (answer) toast(answer.message)
  }

  render() {
    const { userCode = '', headimg, nickname, num = 0, amount } = this.params.data ?? {}
    const { inviting } = this.state
    return (
      <>
        <Page
          title="客户信息"
          back={this.getBackView()}
          right={this.getPressView('邀请合伙人', this.invite)}
          scroll={false}
        >
          <View style={styles.header}>
            <ProfileInfo {...{ headimg, nickname }} note={`数量 ${num}　金额￥${yuanOrZero(amount)}`} />
          </View>
          <TopTabs
            tabs={TABS}
            renderPage={tab =>
              tab === 0 ? (
                <TeamUserMerchantCuBuy userCode={userCode} />
              ) : (
                <TeamUserMerchantCuRelation userCode={userCode} />
              )
            }
          />
        </Page>
        <RecruitLayer
          visible={Boolean(inviting)}
          onClose={() => this.setState({ inviting: null })}
          merchantCode={ownStoreCode()}
          picture={inviting?.bgUrls?.[0]}
          role={2}
          title={`${merchantName(inviting)}诚邀您的加入！`}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({ header: { marginBottom: w1(12) } })
