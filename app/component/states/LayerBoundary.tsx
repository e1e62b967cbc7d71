import { Component, type ReactNode } from 'react'
import { reportError } from '../../core/reportError'
import { MINUTE } from '../../core/utils/dates'

/** A layer that fails so often within a minute is not drawn any more. */
const MOST_FAILURES = 5

interface Props {
  /** Removes what could not be drawn. The layer then starts anew; without this it stays away. */
  restart?: () => void
  children: ReactNode
}

/**
 * Around what lies over the screens. A fault in one layer, whose texts come from outside, would otherwise end the
 * client, and on a phone the whole application.
 */
export class LayerBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false }
  /** When the latest failures happened. */
  private failures: number[] = []

  static getDerivedStateFromError() {
    return { failed: true }
  }

  override componentDidCatch(error: unknown) {
    reportError('a layer over the screens', error)
    const { restart } = this.props
    this.failures = [...this.failures.filter(time => Date.now() - time < MINUTE), Date.now()]
    if (!restart || this.failures.length === MOST_FAILURES) return
    restart()
    this.setState({ failed: false })
  }

  override render() {
    return this.state.failed ? null : this.props.children
  }
}
