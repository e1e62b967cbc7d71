import { Page } from '../../../component/layout/Page'
import { joinTheGroupChat } from '../../../core/messenger/groupEntry'
import { d } from '../../../core/state'
import { BaseScreen } from '../../../shell/BaseScreen'
import { ClerkApplyList } from '../../mainMine/applications/ClerkApplyList'

/** The applications for a card of an enterprise. Who is accepted is welcomed in its group. */
export default class MerchantClerkApplyList extends BaseScreen<{
  show?: string
  permissionCode?: string | null
}> {
  /** The names of the accepted applicants, by user id. */
  private accepted = new Map<string, string | undefined>()
  private welcomed = new Set<string>()

  componentDidMount() {
    this.listenToHost('userDidJoinGroupListen', report => {
      const { groupId, userId, owner } = report
      const name = this.accepted.get(userId)
      if (!groupId || !name || owner !== d.user?.id || this.welcomed.has(userId)) return
      this.welcomed.add(userId)
      joinTheGroupChat(report, `欢迎"${name}"加入群聊`)
    })
  }

  renderContentView() {
    const { show, permissionCode } = this.params
    return (
      <Page {...(show && { title: '申请列表', back: this.getBackView() })} scroll={false}>
        <ClerkApplyList
          permissionCode={permissionCode}
          onAccepting={({ userId, name }) => this.accepted.set(userId, name)}
        />
      </Page>
    )
  }
}
