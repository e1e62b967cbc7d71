import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { Press } from '../../../component/buttons/Press'
import { FilterOptionsPopup } from '../../../component/chat/FilterOptionsPopup'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { enterpriseGroupOf } from '../../../core/groups/founding'
import { ImGroupType } from '../../../core/groups/groupRights'
import { d } from '../../../core/state'
import type { ClerkCondition, GroupMember, ImGroup } from '../../../core/types/groups'
import { wholePages } from '../../../core/wholeList'
import { groupPayApi } from '../api'
import { groupOf, type MemberScreenParams } from '../params'
import { dataOrToast, loadClerks, WHOLE_LIST, without } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'
import { PickerPage } from '../picker/PickerPage'
import { useCandidates } from '../picker/useCandidates'
import { INVITATION, useMembership } from '../picker/useMembership'

type Filter = { key: ClerkCondition; title: string }

const FILTERS: Filter[] = [
  { key: 'all', title: '全部' },
  { key: 'never', title: '从未进入任意企业群' },
  { key: 'current', title: '未进当前群' },
]

const clerksFor = async (
  merchantCode: string,
  { groupId, owner: userId }: ImGroup,
  condition: ClerkCondition,
): Promise<GroupMember[] | null> => {
  const query = { limit: WHOLE_LIST, merchantCode, groupId, userId, condition }
  return dataOrToast(await wholePages(index => groupPayApi.getMultipleGroupsClerkPage({ ...query, index })))
}

/** Whether the user's enterprise has its group already: the platform refuses a second one. */
const hasEnterpriseGroup = async () => {
  const { success, data } = await groupPayApi.huanXinImGroupJoinedgroups(d.user?.id ?? '')
  return success && Boolean(enterpriseGroupOf(data, d.user?.id))
}

interface Props {
  params: MemberScreenParams
  /** The code of the enterprise whose card holders are offered; null after a failure. */
  loadMerchantCode: () => Promise<string | null>
  /** The user ids of people who are not listed. */
  excluded?: string[]
}

/** Invites card holders into their enterprise's group. If there is none, it is created first. */
export function ClerkPicker({ params, loadMerchantCode, excluded }: Props) {
  const group = groupOf(params)
  const [filter, setFilter] = useState(FILTERS[0])
  const [isFilterOpen, setFilterOpen] = useState(false)
  const [emptyText, setEmptyText] = useState<string>()
  const people = useCandidates(async () => {
    if (!group && (await hasEnterpriseGroup())) {
      setEmptyText('已有企业群，暂且只能创建一个')
      return []
    }
    const merchantCode = await loadMerchantCode()
    if (!merchantCode) return merchantCode === null ? null : []
    const clerks = await (group ? clerksFor(merchantCode, group, filter.key) : loadClerks(merchantCode))
    return clerks && without(clerks, excluded)
  }, filter)
  const { entries, status, chosen, isAllChosen, toggle, toggleAll, markOf } = people
  const { invite, ...membership } = useMembership({
    group,
    chosen,
    isLoading: status === 'loading',
    invitation: {
      ...INVITATION,
      form: 'clerks',
      group: { type: ImGroupType.enterprise, merchantCode: d.user?.merchantCode ?? undefined },
    },
  })

  // The filter also shows when it has emptied the list, so that another one can be chosen. A new group has no filter.
  const hasFilter = group && (entries.length > 0 || filter.key !== 'all')
  const Arrow = isFilterOpen ? ChevronUp : ChevronDown
  return (
    <PickerPage
      people={people}
      membership={membership}
      title="选择人员"
      right={params.type === 'join' && <BarButton onPress={invite}>添加</BarButton>}
      header={
        hasFilter && (
          <Press
            guard={0}
            aria-expanded={isFilterOpen}
            onPress={() => setFilterOpen(!isFilterOpen)}
            style={styles.filter}
          >
            <AppText style={type.body}>{`${filter.title}(${entries.length})`}</AppText>
            <Arrow size={w1(16)} color={colors.muted} />
          </Press>
        )
      }
      foot={
        <MemberPickerFooter
          isAllChosen={isAllChosen}
          hasChosen={chosen.length > 0}
          peopleNumber={chosen.length}
          onToggleAll={toggleAll}
          onPress={invite}
        />
      }
    >
      <View style={styles.fill}>
        <LetterSectionList
          entries={entries}
          headerHeight={24}
          emptyText={emptyText}
          renderRow={entry => <GroupMemberCheckRow entry={entry} mark={markOf(entry)} onPress={toggle} />}
        />
        {isFilterOpen && (
          <FilterOptionsPopup
            options={FILTERS}
            onClose={() => setFilterOpen(false)}
            onChoose={option => {
              setFilterOpen(false)
              // A new object makes the list load again, even for the same filter.
              setFilter({ ...option })
            }}
          />
        )}
      </View>
    </PickerPage>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: w1(4),
    height: w1(40),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
})
