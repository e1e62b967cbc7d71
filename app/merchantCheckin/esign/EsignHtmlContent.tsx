import type { LoadStatus } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { BaseScreen } from '../../shell/BaseScreen'

export interface EsignPageParams {
  source?: string
  /** Called once when the screen closes. */
  exitCallback?: () => void
}

/** The signing service's own page. */
export default class EsignHtmlContent extends BaseScreen<EsignPageParams, { status: LoadStatus }> {
  state: { status: LoadStatus } = { status: this.params.source ? 'loading' : 'content' }

  componentWillUnmount() {
    this.params.exitCallback?.()
  }

  renderContentView() {
    const { source } = this.params
    const { status } = this.state
    return (
      <Page
        title={status === 'loading' ? '正在跳转第三方签署' : 'e签宝签署'}
        back={this.getBackView()}
        status={status}
        scroll={false}
      >
        {Boolean(source) && (
          <WebFrame
            url={source}
            noCache
            onLoadStart={() => this.setState({ status: 'loading' })}
            onLoadEnd={() => this.setState({ status: 'content' })}
          />
        )}
      </Page>
    )
  }
}
