import type { ReactElement } from 'react'
import { Page } from '../../component/layout/Page'
import { EmptyView } from '../../component/states/EmptyView'
import type { PageState } from '../../component/states/multiStateConfig'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { BaseScreen } from '../../shell/BaseScreen'
import { SessionListItem } from '../sessions/SessionListItem'
import { openSession } from '../sessions/sessionFacts'
import type { ShareRequest } from '../shareMessage'
import { ShareSendDialog } from './SendCard'

interface State {
  status: PageState
  targets: ImSession[]
  target: ImSession | null
}

/** Chooses the chat for a share and takes a note. The chat that it opens does the sending. */
export abstract class SharePicker<P extends object> extends BaseScreen<P, State> {
  state: State = { status: 'init', targets: [], target: null }

  protected abstract get share(): { shareData: ShareRequest; goBackKey?: string }
  /** Null when they cannot be had. */
  protected abstract loadTargets(): Promise<ImSession[] | null>

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'init' })
    const targets = await this.loadTargets()
    this.setState({ status: targets ? 'content' : 'error', targets: targets ?? [] })
  }

  private send = (shareTextMessage: string) => {
    const { shareData, goBackKey } = this.share
    openSession(this.state.target!, { shareData: { ...shareData, shareTextMessage }, goBackKey })
    this.setState({ target: null })
  }

  private choose = (target: ImSession) => this.setState({ target })

  private renderRow = (session: ImSession) => (
    <SessionListItem isTarget session={session} onPress={this.choose} />
  )

  protected renderPicker(title: string, header?: ReactElement) {
    const { status, targets, target } = this.state
    return (
      <Page title={title} back={this.getBackView()} status={status} onRetry={this.load} scroll={false}>
        <LongList
          items={targets}
          drawItem={this.renderRow}
          header={header}
          empty={<EmptyView noticeString="暂无群聊" />}
        />
        {target && (
          <ShareSendDialog
            data={target}
            contentData={this.share.shareData}
            cancelShow={() => this.setState({ target: null })}
            clickOnSend={this.send}
          />
        )}
      </Page>
    )
  }
}
