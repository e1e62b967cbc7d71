import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native'
import { toUrl } from '../../core/utils/mediaAddress'
import { BaseScreen } from '../../shell/BaseScreen'
import { PageVideoPlayer } from './PageVideoPlayer'
import { type MediaPlace, PlaceButton } from './PlaceButton'

export interface VideoFile {
  uri: string
  titleStr?: string
  gpsdata?: MediaPlace | null
}

function WholePage({ source, onLeave }: { source: VideoFile; onLeave: () => void }) {
  const { width, height } = useWindowDimensions()
  return (
    <View style={styles.page}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <PageVideoPlayer
        source={{ uri: toUrl(source.uri) }}
        width={width}
        height={height}
        titleStr={source.titleStr}
        exitViewOnPress={onLeave}
      />
      <PlaceButton place={source.gpsdata} />
    </View>
  )
}

/** A video of an enterprise's files, with the place where it was taken. */
export default class PlayVideoView extends BaseScreen<{ source: VideoFile }> {
  renderContentView() {
    return <WholePage source={this.params.source ?? { uri: '' }} onLeave={this.exitView} />
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000000' } })
