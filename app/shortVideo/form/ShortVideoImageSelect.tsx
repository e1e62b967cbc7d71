import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { radius } from '../../component/theme'
import { useReply } from '../../core/hooks/useReply'
import { pressWindow } from '../../core/pressGuard'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { DarkPage, darkColors } from '../look'

const FRAMES = 10

export interface ImageSelectParams {
  videoUrl?: string
  /** The address of the present cover. */
  videoImage?: string
}

/** Chooses a frame of a video's first ten seconds as its cover. */
export default function ShortVideoImageSelect({ videoUrl, videoImage }: ImageSelectParams) {
  const reply = useReply<'ShortVideoImageSelect'>()
  const [cover, setCover] = useState(videoImage || videoShotImg(videoUrl, 0))
  const [mayChoose] = useState(() => pressWindow(2000))

  const choose = (frame: string) => {
    if (mayChoose()) setCover(frame)
  }

  const frames = Array.from({ length: videoUrl ? FRAMES : 0 }, (_, second) => videoShotImg(videoUrl, second))
  const foot = <BigButton label="保存" backgroundColor={darkColors.accent} onPress={() => reply(cover)} />
  return (
    <DarkPage title="更换封面" scroll={false} foot={foot}>
      <View style={styles.stage}>
        {Boolean(cover) && (
          <NetImage source={cover} width={w1(351)} height={w1(250)} borderRadius={radius.card} />
        )}
      </View>
      <View style={styles.panel}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {frames.map((frame, second) => (
            <Press
              key={frame}
              data={frame}
              onPress={choose}
              accessibilityLabel={`第${second}秒`}
              aria-selected={frame === cover}
              style={[styles.frame, frame === cover && styles.chosen]}
            >
              <NetImage source={frame} width={w1(41)} height={w1(31)} />
            </Press>
          ))}
        </ScrollView>
      </View>
    </DarkPage>
  )
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  panel: { backgroundColor: darkColors.panel },
  strip: { paddingHorizontal: w1(12), paddingVertical: w1(24) },
  frame: { borderWidth: 2, borderColor: 'transparent' },
  chosen: { borderColor: darkColors.accent },
})
