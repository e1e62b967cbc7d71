import type { ReactNode } from 'react'
import { ErrorStateView } from '../component/ErrorStateView'
import { MultiStateView } from '../component/MultiStateView'
import { BaseScreen } from './BaseScreen'
import { boot } from './boot'

interface Props {
  init?: () => void
  finish?: () => void
  /** Without it the content shows at once, whatever the start-up does behind it. */
  showLoading?: boolean
  renderContentView: () => ReactNode
}

interface State {
  status: 'loading' | 'content' | 'error'
}

/** Runs the start-up sequence once and draws the content meanwhile. */
export class AppLoader extends BaseScreen<object, State, Props> {
  state: State = { status: this.props.showLoading ? 'loading' : 'content' }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const { init, finish, showLoading } = this.props
    if (showLoading) this.setState({ status: 'loading' })
    const complete = await boot({ init, finish })
    if (showLoading) this.setState({ status: complete ? 'content' : 'error' })
  }

  renderContentView() {
    return (
      <MultiStateView
        status={this.state.status}
        borderRadius={0}
        renderContentView={this.props.renderContentView}
        renderErrorWithContent
        renderErrorView={() => <ErrorStateView title="网络状态异常" onPress={this.load} />}
      />
    )
  }
}
