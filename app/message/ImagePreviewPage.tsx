import { StyleSheet } from 'react-native'
import { Page } from '../component/layout/Page'
import { AutoSizeImage } from '../component/media/AutoSizeImage'
import { BaseScreen } from '../shell/BaseScreen'

export interface ImagePreviewParams {
  /** The first one is shown. */
  list: string[]
  /** Called when the screen closes. */
  callback?: () => void
}

export default class ImagePreviewPage extends BaseScreen<ImagePreviewParams> {
  componentWillUnmount() {
    this.params.callback?.()
  }

  renderContentView() {
    return (
      <Page
        title="图片预览"
        back={this.getBackView()}
        backgroundColor="#000000"
        contentStyle={styles.centred}
      >
        <AutoSizeImage source={this.params.list?.[0]} isMediaView />
      </Page>
    )
  }
}

const styles = StyleSheet.create({ centred: { flexGrow: 1, justifyContent: 'center' } })
