import { View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { screenSize } from '../../core/native/screenSize'
import { openView } from '../../core/routing/open'

interface Props {
  sources?: string[]
  /** Runs before the pictures open over the whole screen. */
  onPress?: () => void
}

/** The long pictures that describe goods, one under the other without a gap. */
export function ProductImageList({ sources = [], onPress }: Props) {
  return (
    <View removeClippedSubviews style={{ overflow: 'hidden' }}>
      {sources.map((source, index) => (
        <Press
          key={source}
          activeOpacity={0.95}
          accessibilityLabel="查看图片"
          onPress={() => {
            onPress?.()
            openView('MediaPageView', { list: sources, index })
          }}
        >
          <AutoSizeImage source={source} width={screenSize().width} />
        </Press>
      ))}
    </View>
  )
}
