import ShieldUser from 'lucide-react-native/icons/shield-user'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { GroupMember } from '../../../core/types/groups'
import { BaseScreen } from '../../../shell/BaseScreen'
import { loadAdmins } from '../api'
import type { InGroup } from '../params'
import { FaceGrid } from '../settings/FaceGrid'
import { loadMembers, openMemberCard } from '../settings/members'

export type AdministratorListParams = InGroup<{ administratorChangeCallback?: () => void }>

const RIGHTS = [
  '.群管理员可以拥有以下权限',
  '.删除群成员（群主、群管理员除外）',
  '.禁止成员聊天（群主、群管理员除外）',
  '.新增群成员',
  '.修改群聊名称',
]

function Rights() {
  return (
    <View style={styles.header}>
      <View style={styles.icon}>
        <ShieldUser size={w1(32)} color={colors.main} />
      </View>
      <AppText style={styles.title}>群管理员</AppText>
      {RIGHTS.map(line => (
        <AppText key={line} style={styles.right}>
          {line}
        </AppText>
      ))}
    </View>
  )
}

interface State {
  /** Null until they are known. */
  admins: string[] | null
  members: GroupMember[]
  hasFailed: boolean
}

/** The administrators of an enterprise group, for its owner. */
export default class IMAdministratorList extends BaseScreen<AdministratorListParams, State> {
  state: State = { admins: null, members: this.params.groupMembersList ?? [], hasFailed: false }
  private group = this.params.groupData!

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const held = this.state.members
    const answers = await this.latest(
      Promise.all([loadAdmins(this.group.groupId), held.length ? held : loadMembers(this.group)]),
    )
    if (!answers) return
    const [admins, members] = answers
    this.setState({ admins, members: members ?? [], hasFailed: !admins || !members })
  }

  private changed = () => {
    this.load()
    this.params.administratorChangeCallback?.()
  }

  renderContentView() {
    const { admins, members: groupMembersList, hasFailed } = this.state
    const params = { groupData: this.group, groupMembersList }
    const add = (ids: string[]) =>
      this.openView('IMAddAdministrator', {
        ...params,
        adminList: ids.map(userId => ({ userId })),
        addCallback: this.changed,
      })
    const remove = (groupUserArr: string[]) =>
      this.openView('IMDeleteAdministratorList', { ...params, groupUserArr, deleteCallback: this.changed })
    return (
      <Page
        title="管理员"
        back={this.getBackView()}
        scroll={false}
        backgroundColor={colors.surface}
        status={hasFailed ? 'error' : 'content'}
        onRetry={this.load}
      >
        <FaceGrid
          header={<Rights />}
          members={(admins ?? []).map(
            userId => groupMembersList.find(one => one.userId === userId) ?? { userId },
          )}
          onMember={member => openMemberCard(this.group, member)}
          onAdd={admins !== null && (() => add(admins))}
          onRemove={admins !== null && (() => remove(admins))}
          footer={admins ? undefined : <AppText style={styles.none}>暂无管理员</AppText>}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  header: { gap: w1(6), padding: w1(24), borderBottomWidth: w1(10), borderColor: colors.page },
  icon: {
    alignSelf: 'center',
    padding: w1(16),
    borderRadius: radius.pill,
    backgroundColor: `${colors.main}1A`,
  },
  title: { ...type.heading, marginBottom: w1(10), textAlign: 'center' },
  right: { ...type.body, color: colors.muted },
  none: { ...type.body, margin: w1(24), textAlign: 'center', color: colors.hint },
})
