import { StyleSheet } from 'react-native'
import { Page } from '../component/layout/Page'
import { AutoSizeImage } from '../component/media/AutoSizeImage'
import { colors } from '../component/theme'
import { useUnmount } from '../core/hooks/lifetime'

export interface ImagePreviewParams {
  /** Only the first picture shows. */
  list: string[]
  /** Called when the screen closes. */
  onClosed?: () => void
}

export default function ImagePreviewPage({ list, onClosed }: ImagePreviewParams) {
  useUnmount(() => onClosed?.())
  return (
    <Page back title="图片预览" backgroundColor={colors.black} contentStyle={styles.centred}>
      <AutoSizeImage source={list[0]} isMediaView />
    </Page>
  )
}

const styles = StyleSheet.create({ centred: { flexGrow: 1, justifyContent: 'center' } })
