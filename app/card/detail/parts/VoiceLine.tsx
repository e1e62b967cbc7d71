import Pause from 'lucide-react-native/icons/pause'
import Play from 'lucide-react-native/icons/play'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useFocus } from '../../../core/hooks/useFocus'
import { openSound, type Sound } from '../../../core/native/sound'
import { toUrl } from '../../../core/utils/mediaAddress'

/** The length of a voice introduction and the button that plays it. The sound ends with the component. */
export function VoiceLine({ address, currentTime = 0 }: { address: string; currentTime?: number }) {
  const player = useRef<Sound>(null)
  const [duration, setDuration] = useState(0)
  const [isPlaying, setPlaying] = useState(false)
  useEffect(() => {
    const sound = openSound(toUrl(address), {
      onStatus(status) {
        // A browser's recording may tell its length only by ending.
        if (Number.isFinite(status.duration) && status.duration > 0) setDuration(status.duration)
        else if (status.didJustFinish) setDuration(status.currentTime)
        if (status.didJustFinish || status.error) setPlaying(false)
      },
    })
    player.current = sound
    return sound.release
  }, [address])
  useFocus(undefined, () => {
    player.current?.pause()
    setPlaying(false)
  })

  const playSound = () => {
    if (isPlaying) player.current?.pause()
    else player.current?.restart()
    setPlaying(!isPlaying)
  }
  const Icon = isPlaying ? Pause : Play
  const seconds = Math.round(duration) || currentTime
  return (
    <Press
      accessibilityLabel={isPlaying ? '停止语音' : '播放语音'}
      onPress={playSound}
      guard={300}
      style={styles.line}
    >
      {seconds > 0 && <AppText style={styles.length}>{`${seconds}''`}</AppText>}
      <View style={styles.button}>
        <Icon size={w1(14)} color={colors.onMain} fill={colors.onMain} />
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  length: { ...type.body, color: colors.muted },
  button: { padding: w1(9), borderRadius: radius.pill, backgroundColor: colors.main },
})
