import { StatusBar, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useScreen } from '../../core/hooks/useScreen'
import { toUrl } from '../../core/utils/mediaAddress'
import { colors } from '../theme'
import { PageVideoPlayer } from './PageVideoPlayer'
import { type MediaPlace, PlaceButton } from './PlaceButton'

export interface VideoFile {
  uri: string
  titleStr?: string
  gpsdata?: MediaPlace | null
}

/** A video of an enterprise's files, with the place where it was taken. */
export default function PlayVideoView({ source = { uri: '' } }: { source: VideoFile }) {
  const { exitView } = useScreen()
  const { width, height } = useWindowDimensions()
  return (
    <View style={styles.page}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <PageVideoPlayer
        source={{ uri: toUrl(source.uri) }}
        width={width}
        height={height}
        titleStr={source.titleStr}
        exitViewOnPress={exitView}
      />
      <PlaceButton place={source.gpsdata} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.black } })
