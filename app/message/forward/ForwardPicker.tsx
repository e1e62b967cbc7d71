/*
 * Lets a screen with a list of chats forward one message to one or several of them. A subclass
 * fills `targets` and places rows from `renderTarget` inside `renderPicker`. Taps go through
 * `press` and `toggleSelecting`, which both lead to the question held in `confirming`. Agreeing
 * starts `forwardRun`, which takes the targets one by one while `isSending` covers the page. A
 * failed copy ends the run and leaves the screen open; once no target is left, the screen closes.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { sendaMessage } from '../../core/messenger/messages'
import { toast } from '../../core/toast'
import type { ImMessageEnvelope, ImMessageRecord, ImSession } from '../../core/types/im'
import { BaseScreen } from '../../shell/BaseScreen'
import { forwardingContent } from '../messageKinds'
import { SessionListItem } from '../sessions/SessionListItem'
import { forwardedCopy } from './forwardedCopy'
import { ForwardSendDialog } from './SendCard'

export interface ForwardParams {
  messageData: ImMessageEnvelope
  /** Gets a copy that was sent into the chat from which the message comes. */
  ownGroupMessagesCallback?: (record: ImMessageRecord) => void
}

export interface PickerState {
  targets: ImSession[]
  isSelecting: boolean
  /**
   * User ids of the ticked sessions. An id whose session is not in `targets` has no effect,
   * because `chosen` leaves it out.
   */
  selected: string[]
  /** Those for whom the card asks. */
  confirming: ImSession[] | null
  isSending: boolean
}

export const pickerState: PickerState = {
  targets: [],
  isSelecting: false,
  selected: [],
  confirming: null,
  isSending: false,
}

const MOST_TARGETS = 9
/** Between two copies, so that the messenger takes them for no flood. */
const PAUSE = 500

/** Chooses one target or up to nine, and sends each a copy of the message in turn. */
export abstract class ForwardPicker<P extends ForwardParams, More extends object> extends BaseScreen<
  P,
  PickerState & More
> {
  protected abstract texts: { none: string; tooMany: string }
  /** The chat from which the message comes. */
  protected abstract get source(): ImSession | undefined

  /**
   * The compiler cannot match a part of the open type `More` with the whole state, hence the cast.
   * React merges the given keys and keeps the others.
   */
  protected change(state: Partial<PickerState> | Partial<More>) {
    this.setState(state as PickerState & More)
  }

  /**
   * Follows the order of `targets`, not that of ticking: with A, B, C listed and C ticked before
   * A, the copies go to A, then to C.
   */
  private get chosen() {
    return this.state.targets.filter(({ userId }) => this.state.selected.includes(userId))
  }

  private press = (target: ImSession) => {
    const { userId } = target
    // Taken from `chosen` and not from `state.selected`, so that ids no longer listed use up no
    // places. With eight chosen, 8 < 9 lets a ninth in; with nine, a tap on another row only shows
    // the toast.
    const selected = this.chosen.map(one => one.userId)
    if (!this.state.isSelecting) this.change({ confirming: [target] })
    else if (selected.includes(userId)) this.change({ selected: selected.filter(id => id !== userId) })
    else if (selected.length < MOST_TARGETS) this.change({ selected: [...selected, userId] })
    else toast(this.texts.tooMany)
  }

  private toggleSelecting = () => {
    const { isSelecting } = this.state
    this.change({ isSelecting: !isSelecting })
    // `isSelecting` still holds the mode that the tap found, so switching the mode on ends here.
    // Only switching it off goes on to the question or the toast.
    if (!isSelecting) return
    if (this.chosen.length) this.change({ confirming: this.chosen })
    else toast(this.texts.none)
  }

  /** Leaving the screen ends the run, because its timer goes with it. */
  private forwardRun = ([target, ...rest]: ImSession[]) => {
    this.change({ confirming: null, isSending: true })
    // The pause comes before each step, also before the closing one without a target. Two targets
    // take three pauses: send, send, then the toast and the exit.
    this.after(PAUSE, async () => {
      if (!target) {
        toast('转发成功')
        return this.exitView()
      }
      const text = JSON.stringify(forwardedCopy(this.params.messageData!, target))
      const sending = sendaMessage(text, target.userId, target.groupId ? 1 : 0).then(sent => {
        if (sent && target.userId === this.source?.userId)
          this.params.ownGroupMessagesCallback?.({ text, messageId: sent.messageId })
        // The wrapper keeps a refused copy, an object with a falsy `sent`, apart from having no
        // outcome. Only the former shows the failure toast.
        return { sent }
      })
      const outcome = await this.latest(sending, 'forward')
      if (outcome?.sent) return this.forwardRun(rest)
      if (outcome) toast('转发失败')
      this.change({ isSending: false })
    })
  }

  protected renderTarget = (session: ImSession) => {
    const { isSelecting, selected } = this.state
    return (
      <SessionListItem
        isTarget
        session={session}
        selected={isSelecting ? selected.includes(session.userId) : undefined}
        onPress={this.press}
      />
    )
  }

  protected renderPicker(
    list: ReactNode,
    frame: { header?: ReactNode; status?: PageState; onRetry?: () => void } = {},
  ) {
    const { targets, isSelecting, confirming, isSending } = this.state
    const right = targets.length > 0 && (
      <BarButton guard={0} onPress={this.toggleSelecting}>
        {isSelecting ? `完成(${this.chosen.length})` : '多选'}
      </BarButton>
    )
    return (
      <>
        <Page title="转发消息" back={this.getBackView()} right={right} scroll={false} {...frame}>
          {list}
        </Page>
        {confirming && (
          <ForwardSendDialog
            sessionList={confirming}
            popupData={forwardingContent(this.params.messageData!)}
            cancelShow={() => this.change({ confirming: null })}
            clickOnSend={() => this.forwardRun(confirming)}
          />
        )}
        {isSending && (
          <View style={[StyleSheet.absoluteFill, styles.centre]}>
            <LoadingStateView loadingHint="发送中,请稍候..." />
          </View>
        )}
      </>
    )
  }
}

const styles = StyleSheet.create({ centre: { alignItems: 'center', justifyContent: 'center' } })
