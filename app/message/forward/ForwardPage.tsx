import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { useModel } from '../../core/hooks/Model'
import type { ImSession } from '../../core/types/im'
import { forwardingContent } from '../messageKinds'
import { SessionListItem } from '../sessions/SessionListItem'
import { chosenIn, type Forwarding } from './Forwarding'
import { ForwardSendDialog } from './SendCard'

/** A person or a group to whom the message can be forwarded. */
export function TargetRow({ forwarding, session }: { forwarding: Forwarding; session: ImSession }) {
  const [{ isSelecting, selected }] = useModel(forwarding)
  return (
    <SessionListItem
      isTarget
      session={session}
      selected={isSelecting ? selected.includes(session.userId) : undefined}
      onPress={forwarding.press}
    />
  )
}

interface Props {
  forwarding: Forwarding
  header?: ReactNode
  status?: PageState
  onRetry?: () => void
  /** The list of `TargetRow`s. */
  children: ReactNode
}

/**
 * The frame of the screens that forward a message: the button for choosing several targets, the question, and the
 * progress.
 */
export function ForwardPage({ forwarding, header, status, onRetry, children }: Props) {
  const [state] = useModel(forwarding)
  const { targets, isSelecting, confirming, isSending } = state
  const right = targets.length > 0 && (
    <BarButton guard={0} onPress={forwarding.toggleSelecting}>
      {isSelecting ? `完成(${chosenIn(state).length})` : '多选'}
    </BarButton>
  )
  return (
    <>
      <Page
        back
        title="转发消息"
        right={right}
        header={header}
        status={status}
        onRetry={onRetry}
        scroll={false}
      >
        {children}
      </Page>
      {confirming && (
        <ForwardSendDialog
          targets={confirming}
          preview={forwardingContent(forwarding.message)}
          onCancel={forwarding.cancel}
          onSend={() => forwarding.send(confirming)}
        />
      )}
      {isSending && (
        <View style={[StyleSheet.absoluteFill, styles.centre]}>
          <LoadingStateView loadingHint="发送中，请稍候..." />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({ centre: { alignItems: 'center', justifyContent: 'center' } })
