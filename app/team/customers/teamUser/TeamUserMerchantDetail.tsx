import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { RecruitLayer } from '../../../component/shareModule/RecruitLayer'
import { tabsOf } from '../../../component/tabs/TopTabBar'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { useScreen } from '../../../core/hooks/useScreen'
import { merchantName } from '../../../core/merchantTypes'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { merchantInfo } from '../../api'
import { ownStoreCode } from '../../lists'
import { yuanOrZero } from '../../ranking/partnerRows'
import type { CustomerRankRow } from '../../types'
import { ProfileInfo } from '../ProfileInfo'
import { TeamUserMerchantCuBuy, TeamUserMerchantCuRelation } from './customerPages'

const TABS = tabsOf(['最近购买', '关联记录'])

/** One customer of the enterprise: what he bought, and through whom. */
export default function TeamUserMerchantDetail({ data }: { data: CustomerRankRow }) {
  const { latest } = useScreen()
  /** The enterprise whose invitation is open. */
  const [inviting, setInviting] = useState<Enterprise | null>(null)

  const invite = async () => {
    const answer = await latest(merchantInfo(ownStoreCode()))
    if (answer?.success) setInviting(answer.data)
    else if (answer) toast(answer.message)
  }

  const { userCode = '', headimg, nickname, num = 0, amount } = data
  return (
    <>
      <Page title="客户信息" back right={<BarButton onPress={invite}>邀请合伙人</BarButton>} scroll={false}>
        <View style={styles.header}>
          <ProfileInfo
            headimg={headimg}
            nickname={nickname}
            note={`数量 ${num}　金额￥${yuanOrZero(amount)}`}
          />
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
        onClose={() => setInviting(null)}
        merchantCode={ownStoreCode()}
        picture={inviting?.bgUrls?.[0]}
        role={2}
        title={`${merchantName(inviting)}诚邀您的加入！`}
      />
    </>
  )
}

const styles = StyleSheet.create({ header: { marginBottom: w1(12) } })
