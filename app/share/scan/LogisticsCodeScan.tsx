import { Page } from '../../component/layout/Page'
import { BaseScreen } from '../../shell/BaseScreen'
import { askForCamera } from './askForCamera'
import { ScanView } from './ScanView'

export interface LogisticsCodeScanParams {
  /** Receives the text of the first code that is read. */
  callback?: (text: string) => void
}

interface State {
  torch: boolean
  view: number
  /** There is no camera, or it may not be used. */
  isDark: boolean
}

/** Reads the code on a parcel for the screen that opened it. */
export default class LogisticsCodeScan extends BaseScreen<LogisticsCodeScanParams, State> {
  state: State = { torch: false, view: 0, isDark: false }
  private hasAnswered = false

  async componentDidMount() {
    this.setState({ torch: true })
    this.setState({ isDark: !(await askForCamera()), view: 1 })
  }

  private handOver = (text?: string) => {
    const { callback } = this.params
    if (this.hasAnswered || !text || !callback) return
    callback(text)
    this.hasAnswered = true
    this.exitView()
  }

  renderContentView() {
    const { torch, view, isDark } = this.state
    return (
      <Page back={this.getBackView()} title="扫一扫" scroll={false}>
        <ScanView
          hint="扫一扫物流码，如识别不了，请手动输入"
          view={view}
          isDark={isDark}
          onDark={() => this.setState({ isDark: true })}
          torch={torch}
          onTorch={() => this.setState({ torch: !torch })}
          onCode={({ data }) => this.handOver(data)}
          onText={this.handOver}
        />
      </Page>
    )
  }
}
