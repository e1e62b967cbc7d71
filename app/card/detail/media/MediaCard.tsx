import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { PlayMark } from '../../../component/media/PlayMark'
import { VideoSurface } from '../../../component/media/VideoSurface'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { useNetworkBack } from '../../../core/hooks/useNetworkBack'
import { screenSize } from '../../../core/native/screenSize'
import { exit } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { toSource, toUrl, videoShotImg } from '../../../core/utils/mediaAddress'
import type { CardParams } from '../params'
import { CardTitleBar } from '../parts/CardTitleBar'
import { VisitorsStrip } from '../parts/VisitorsStrip'
import { InfoCard } from './InfoCard'
import { type MediaBodyProps, MediaCardPage, stageColor } from './MediaCardPage'

const ERROR = '无法播放此视频'

const coverOf = (card: ClerkCard) => videoShotImg(toUrl(card.videoUrl))

function VideoBody({ page, card, browList, paused, setPaused }: MediaBodyProps) {
  const [hasFailed, setFailed] = useState(false)
  useNetworkBack(hasFailed, () => setFailed(false))
  const { width, height } = screenSize()
  const plays = Boolean(card.videoUrl) && !hasFailed
  const pause = () => setPaused(true)
  return (
    <View style={styles.stage}>
      <View style={StyleSheet.absoluteFill}>
        {Boolean(card.clerkskinUrl) && (
          <NetImage source={toSource(card.clerkskinUrl)} width={width} height={height} />
        )}
      </View>
      <View style={styles.statusBar}>
        <StatusBarView isWhite />
      </View>
      <CardTitleBar white name="智能名片" onBack={exit} showList={page.onMore} />
      <Press
        accessibilityLabel={paused ? '播放' : '暂停'}
        guard={300}
        activeOpacity={1}
        onPress={() => setPaused(!paused)}
        style={styles.video}
      >
        {plays ? (
          <VideoSurface
            uri={toUrl(card.videoUrl)}
            width={width}
            height={height - w1(300)}
            paused={paused}
            repeat
            fit="contain"
            onInterrupted={pause}
            onError={() => {
              setFailed(true)
              pause()
            }}
          />
        ) : (
          <AppText style={[type.label, { color: colors.onMain }]}>{ERROR}</AppText>
        )}
        {plays && paused && (
          <View style={styles.mark}>
            <PlayMark size={w1(56)} />
          </View>
        )}
      </Press>
      <View style={styles.visitors}>
        <VisitorsStrip browList={browList} hot={card.hot} />
      </View>
      <InfoCard card={card} onEnter={() => page.enterEnterprise()} />
    </View>
  )
}

/** A card in the video style. */
export default function MediaCard(params: CardParams) {
  return (
    <MediaCardPage
      params={params}
      isPoster={false}
      sceneRouteName="MediaCard"
      errorText={ERROR}
      coverOf={coverOf}
      Body={VideoBody}
    />
  )
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: stageColor },
  statusBar: { position: 'absolute', pointerEvents: 'none' },
  video: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  mark: { position: 'absolute' },
  visitors: { height: w1(30), paddingHorizontal: w1(16) },
})
