import { useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native'
import { StatusBarView, statusBarSpace } from '../../../component/bars/StatusBarView'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { useBackKey, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import { screenSize } from '../../../core/native/screenSize'
import { MORE_BUTTON, PagingFooter } from '../../../large_list/PagingFooter'
import { darkColors } from '../../look'
import { LearningMediaPlayer } from './LearningMediaPlayer'
import { RecommendedLessons, RelatedLessons } from './LessonLists'
import { kindOf, type LessonParams, Lessons, otherKindOf } from './Lessons'

const NAMES = { audio: '音频', video: '视频' }

function LessonPage({ lessons }: { lessons: Lessons }) {
  const [{ lesson, refreshing, related, recommended }] = useModel(lessons)
  const isBare = !related.items.length
  return (
    <Page
      header={<AppText style={styles.title}>{lesson.titleStr}</AppText>}
      backgroundColor={colors.surface}
      status={related.running && !refreshing ? 'loading' : related.failed && isBare ? 'error' : 'content'}
      onRetry={() => lessons.load()}
      onRefresh={lessons.pull}
      refreshing={refreshing}
    >
      <RecommendedLessons
        heading={`推荐${NAMES[otherKindOf(lesson)]}教学`}
        lessons={recommended}
        onPress={lessons.choose}
      />
      <RelatedLessons
        heading={`相关${NAMES[kindOf(lesson)]}教学`}
        lessons={related.items}
        onPress={lessons.choose}
      />
      {!isBare && <PagingFooter paging={related} texts={MORE_BUTTON} onMore={() => lessons.pager.more()} />}
    </Page>
  )
}

/** Plays one lesson, above more of its kind and some of the other kind. */
export default function MineLearningWordPlayerPage(params: LessonParams) {
  const screen = useScreen()
  const [{ lesson, choices }, lessons] = useModel(() => new Lessons(screen, params))
  const [isFullScreen, setFullScreen] = useState(false)
  const [height, setHeight] = useState(screenSize().height)

  useMount(() => lessons.load())
  useBackKey(() => {
    if (isFullScreen) setFullScreen(false)
    return isFullScreen
  })

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) setHeight(layout.height)
  }

  return (
    <View style={styles.screen} onLayout={measure}>
      <StatusBarView isWhite />
      <LearningMediaPlayer
        key={choices}
        width={screenSize().width}
        height={isFullScreen ? height - statusBarSpace() : w1(250)}
        source={lesson.source}
        picture={lesson.icon}
        title={lesson.titleStr}
        isFullScreen={isFullScreen}
        onBack={screen.exitView}
        onFullScreen={() => setFullScreen(!isFullScreen)}
      />
      {/* In full screen the player leaves it no height, and the lists keep their place. */}
      <View
        collapsable={false}
        aria-hidden={isFullScreen}
        style={isFullScreen ? styles.covered : styles.lists}
      >
        <LessonPage lessons={lessons} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: darkColors.film },
  lists: { flex: 1 },
  covered: { flex: 1, overflow: 'hidden', visibility: 'hidden' } as ViewStyle,
  title: { ...type.strong, paddingHorizontal: w1(16), paddingVertical: w1(12) },
})
