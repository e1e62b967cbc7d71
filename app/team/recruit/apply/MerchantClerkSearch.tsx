import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { Enterprise } from '../../../core/types/enterprise'
import { loadedOf, PagerList } from '../../../large_list/PagerList'
import { useQueryPager } from '../../../large_list/useQueryPager'
import { look } from '../../look'
import { SearchEntryBar } from '../../ranking/SearchEntryBar'
import { applyApi } from '../api'
import { EnterpriseRow } from './EnterpriseRow'

const loadPage = async (filter: string, pageIndex: number) =>
  loadedOf(await applyApi.clerk_apply_merchant_list({ filter, pageIndex, pageLimit: 15 }))

const renderEnterprise = (data: Enterprise) => (
  <View style={styles.row}>
    <EnterpriseRow merchant={data} onPress={() => openView('MerchantClertApply', { data })}>
      <AppText style={styles.action}>申请</AppText>
    </EnterpriseRow>
  </View>
)

/** Finds the enterprise to which the user applies for a card. */
export default function MerchantClerkSearch() {
  const [filter, setFilter] = useState('')
  const list = useQueryPager(filter, loadPage)
  return (
    <Page title="选择企业" back scroll={false}>
      <View style={look.band}>
        <SearchEntryBar
          isInput
          autoFocus={false}
          placeholder="搜索企业名称"
          search={setFilter}
          onChangedContent={text => text || setFilter('')}
        />
      </View>
      <PagerList {...list} emptyText="没有找到相关企业" renderItem={renderEnterprise} />
    </Page>
  )
}

const styles = StyleSheet.create({
  row: { paddingTop: w1(10), paddingHorizontal: pageMargin },
  action: { ...type.body, color: colors.main },
})
