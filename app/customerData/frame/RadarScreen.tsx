import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { PullArea } from '../../large_list/PullArea'
import { BaseScreen } from '../../shell/BaseScreen'
import { RadarFrame, RadarPullHeader } from './RadarFrame'

/** Milliseconds between a pull and its load. */
export const PULL_PAUSE = 1000

/** A board or an overview: it loads when it opens, and a moment after a pull. */
export abstract class RadarScreen<P extends object, S> extends BaseScreen<
  P,
  Partial<S> & { isRefreshing?: boolean }
> {
  state = {} as Partial<S> & { isRefreshing?: boolean }

  protected abstract title: string
  protected abstract getData(): void

  componentDidMount() {
    this.getData()
  }

  protected show(part: Partial<S> | { isRefreshing: boolean }) {
    this.setState(state => ({ ...state, ...part }))
  }

  private onRefresh = () => {
    this.show({ isRefreshing: true })
    this.after(PULL_PAUSE, () => {
      this.show({ isRefreshing: false })
      this.getData()
    })
  }

  render(): ReactNode {
    return (
      <RadarFrame title={this.title} back={this.getBackView('bgWhite')}>
        <PullArea refreshing={this.state.isRefreshing} onRefresh={this.onRefresh} Header={RadarPullHeader}>
          {control => (
            <ScrollView refreshControl={control} showsVerticalScrollIndicator={false}>
              {this.renderContentView()}
            </ScrollView>
          )}
        </PullArea>
      </RadarFrame>
    )
  }
}
