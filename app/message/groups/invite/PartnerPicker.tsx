import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListCell } from '../../../component/lists/ListCell'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { ImGroupType } from '../../../core/groups/groupRights'
import { inPortions } from '../../../core/portions'
import { openFor } from '../../../core/routing/openFor'
import { d } from '../../../core/state'
import type { ImGroup } from '../../../core/types/groups'
import { enterpriseOfGroup, groupPayApi } from '../api'
import { type EnterpriseChoice, groupOf, type MemberScreenParams } from '../params'
import { type Choosable, dataOrToast, without } from '../picker/candidates'
import { GroupMemberCheckRow } from '../picker/GroupMemberCheckRow'
import { LetterSectionList } from '../picker/LetterSectionList'
import { MemberPickerFooter } from '../picker/MemberPickerFooter'
import { PickerPage } from '../picker/PickerPage'
import { useCandidates } from '../picker/useCandidates'
import { useMembership } from '../picker/useMembership'

/** Loads the card holders who are not in the group yet, from the chosen enterprises or else from the group's own. */
const loadPartners = async (
  enterprises: EnterpriseChoice[],
  group?: ImGroup,
): Promise<Choosable[] | null> => {
  const chosen = enterprises.map(({ merchantCode }) => merchantCode)
  const own = chosen.length || !group ? '' : await enterpriseOfGroup(group)
  if (own === null) return null
  const codes = own ? [own] : chosen
  if (!codes.length) return []
  const [cards, members] = await Promise.all([
    inPortions(codes, groupPayApi.clerk_apply_check_listByRoleSmall).then(dataOrToast),
    group ? groupPayApi.HuanXinImGroupMembers(group.groupId).then(dataOrToast) : [],
  ])
  if (!cards || !members) return null
  return without(cards, members).map(card => ({ ...card, isBlocked: card.userId === d.user?.id }))
}

interface Props {
  params: MemberScreenParams
  /** Lets the user choose several enterprises, also for an existing group. */
  several?: boolean
}

/** Creates a partner group with the card holders of the chosen enterprises, or invites them into an existing group. */
export function PartnerPicker({ params, several = false }: Props) {
  const group = groupOf(params)
  const [enterprises, setEnterprises] = useState<EnterpriseChoice[]>([])
  const people = useCandidates(() => loadPartners(enterprises, group), enterprises)
  const { entries, status, chosen, isAllChosen, toggle, toggleAll, markOf } = people
  const [first] = enterprises
  const { invite, ...membership } = useMembership({
    group,
    chosen,
    isLoading: status === 'loading',
    invitation: {
      form: 'partners',
      nobodyChosen: '请选择成员',
      invited: '邀请成功',
      group: { type: ImGroupType.partners, merchantCode: several ? undefined : first?.merchantCode },
      longestName: several ? 30 : undefined,
    },
  })

  const chooseEnterprises = async () => {
    const chosen = await openFor(several ? 'IMSelectBusinessList' : 'IMSelectedPartner')
    if (chosen) setEnterprises(chosen)
  }

  const label = several && first ? `已选${enterprises.length}家企业` : first?.merchantName
  return (
    <PickerPage
      people={people}
      membership={membership}
      title={group ? '邀请成员' : '创建群组'}
      header={
        (several || !group) && (
          <View style={styles.enterprise}>
            <ListCell
              title="自选企业"
              arrowLabel={label ?? '请选择'}
              padding={w1(16)}
              fontSize={16}
              onPress={chooseEnterprises}
            />
          </View>
        )
      }
      foot={
        <MemberPickerFooter
          isAllChosen={isAllChosen}
          hasChosen={several || chosen.length > 0}
          peopleNumber={several ? null : chosen.length}
          title={group ? '邀请加入' : '创建群聊'}
          onToggleAll={toggleAll}
          onPress={invite}
        />
      }
    >
      <LetterSectionList
        entries={entries}
        emptyText={group || first ? '旗下无可选人员' : '请先选择您担任事业合伙人的企业'}
        renderRow={entry => (
          <GroupMemberCheckRow detailed entry={entry} mark={markOf(entry)} onPress={toggle} />
        )}
      />
    </PickerPage>
  )
}

const styles = StyleSheet.create({ enterprise: { backgroundColor: colors.surface } })
