import { StyleSheet, View } from 'react-native'
import { colors } from '../../component/theme'
import { EnterpriseRows } from '../enterprises/EnterpriseRows'
import { FilterBar } from '../enterprises/FilterBar'
import { FilterPanel } from '../enterprises/FilterPanel'
import type { EnterpriseList } from '../enterprises/useEnterpriseList'
import { CountPill } from '../parts'

/** The enterprises of a member of the team, under the bar that filters them. */
export function MemberEnterprises({ list, onRefresh }: { list: EnterpriseList; onRefresh: () => unknown }) {
  const { pager, paging, count, isPanelOpen } = list
  return (
    <>
      <FilterBar list={list} />
      <View style={styles.list}>
        <EnterpriseRows
          pager={pager}
          paging={paging}
          header={<CountPill text={`入驻 ${count} 家`} />}
          onRefresh={onRefresh}
        />
        {isPanelOpen && (
          <View style={styles.veil}>
            <FilterPanel list={list} />
          </View>
        )}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
})
