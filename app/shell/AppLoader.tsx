import type { ReactNode } from 'react'
import { MultiStateView } from '../component/states/MultiStateView'
import type { PageState } from '../component/states/multiStateConfig'
import { BaseScreen } from './BaseScreen'
import { boot } from './boot'

interface Props {
  /** Called before the start-up. */
  init?: () => void
  /** Called once after it, whether or not the platform was reached. */
  finish?: () => void
  /** Without it the content shows whatever happens. */
  showLoading?: boolean
  renderContentView: () => ReactNode
}

/** Runs the start-up behind its content, or visibly, with a way to try again. */
export class AppLoader extends BaseScreen<object, { status: PageState }, Props> {
  state: { status: PageState } = { status: 'loading' }

  async componentDidMount() {
    this.props.init?.()
    await this.load()
    this.props.finish?.()
  }

  private load = async () => {
    this.setState({ status: 'loading' })
    this.setState({ status: (await boot()) ? 'content' : 'error' })
  }

  render() {
    const { showLoading, renderContentView } = this.props
    if (!showLoading) return renderContentView()
    return (
      <MultiStateView
        status={this.state.status}
        renderContentView={renderContentView}
        renderErrorWithContent
        errorText="网络状态异常"
        onErrorPress={this.load}
      />
    )
  }
}
