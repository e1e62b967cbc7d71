import Frown from 'lucide-react-native/icons/frown'
import Smile from 'lucide-react-native/icons/smile'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { MediaSlider } from '../../component/media/MediaSlider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'
import { toSource } from '../../core/utils/mediaAddress'
import type { HelpSource, Verdict } from './calls'

export const shareImageOf = (sources: HelpSource[]): string | undefined =>
  sources.findLast(one => one.type === 'image')?.source ??
  sources.findLast(one => one.type === 'video')?.cover

function Video({ source, fullHeight, paused }: { source: string; fullHeight: number; paused: boolean }) {
  const [isFull, setFull] = useState(false)
  const { width } = screenSize()
  return (
    <MediaSlider
      source={toSource(source)}
      width={width}
      height={isFull ? fullHeight : width}
      showTimeLine
      timeLineBottom={w1(30)}
      repeat
      paused={paused}
      btnFullScreen={() => setFull(!isFull)}
    />
  )
}

interface Props {
  title: string
  sources: HelpSource[]
  /** The height of a video that fills the content area. */
  fullHeight: number
}

/** The pictures and videos of an answer, then its title and its paragraphs. */
export function Solution({ title, sources, fullHeight }: Props) {
  const paragraphs = sources.filter(one => one.type === 'text')
  const firstVideo = sources.findIndex(one => one.type === 'video')
  return (
    <>
      {sources.map(({ type: kind, source }, place) => {
        if (kind === 'video')
          return <Video key={place} source={source} fullHeight={fullHeight} paused={place !== firstVideo} />
        return kind === 'image' ? (
          <View key={place} style={styles.image}>
            <AutoSizeImage source={source} width={w1(343)} isMediaView />
          </View>
        ) : null
      })}
      <AppText style={styles.title}>{title}</AppText>
      {paragraphs.length > 0 && (
        <View style={styles.card}>
          {paragraphs.map(({ source }, place) => (
            <AppText key={place} style={styles.paragraph}>
              {source}
            </AppText>
          ))}
        </View>
      )}
    </>
  )
}

const VERDICTS = [
  { verdict: '1', label: '解决了', Icon: Smile },
  { verdict: '2', label: '没解决', Icon: Frown },
] as const

export function VerdictButtons({
  chosen,
  onChoose,
}: {
  chosen: Verdict
  onChoose: (verdict: Verdict) => void
}) {
  return (
    <>
      <View style={styles.question}>
        <View style={styles.rule} />
        <AppText style={styles.note}>以上解决方案是否解决了您的问题</AppText>
        <View style={styles.rule} />
      </View>
      <View style={styles.buttons}>
        {VERDICTS.map(({ verdict, label, Icon }) => {
          const color = verdict === chosen ? colors.main : colors.muted
          return (
            <Press
              key={verdict}
              aria-selected={verdict === chosen}
              onPressLogin
              data={verdict}
              onPress={onChoose}
              style={styles.button}
            >
              <AppText style={[type.body, { color }]}>{label}</AppText>
              <Icon size={w1(36)} color={color} strokeWidth={1.4} />
            </Press>
          )
        })}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  image: { alignSelf: 'center', marginTop: w1(12), overflow: 'hidden', borderRadius: radius.control },
  title: { ...type.heading, margin: pageMargin, marginBottom: w1(12) },
  card: {
    gap: w1(10),
    marginHorizontal: pageMargin,
    padding: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  paragraph: { ...type.body, lineHeight: 24, color: colors.text },
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(10),
    marginTop: w1(24),
  },
  rule: { width: w1(32), height: 1, backgroundColor: colors.hint },
  note: { ...type.note, color: colors.muted },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, alignItems: 'center', gap: w1(6), paddingVertical: w1(18) },
})
