import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { MediaThumb } from '../../../component/media/MediaThumb'
import { NetImage } from '../../../component/media/NetImage'
import { PlayMark } from '../../../component/media/PlayMark'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { screenSize } from '../../../core/native/screenSize'
import { openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { toSource, toUrl, videoShotImg } from '../../../core/utils/mediaAddress'
import { messageTemplates } from '../cardApi'
import { albumOf } from '../cardFacts'
import { VoiceLine } from '../parts/VoiceLine'
import { mayBecomeTemplate, type SignatureNote, shareSignature } from '../signature/SignContextController'

/** Shares the card's personal signature, or keeps it as a message template. */
export interface CardIntroHandle {
  submitBlessing(): Promise<void>
  submitClerkNote(): Promise<boolean>
}

interface Props {
  ref?: Ref<CardIntroHandle>
  onNote: (note: SignatureNote) => void
  data: ClerkCard
  /** Seconds, shown until the recording's own length is known. */
  currentTime?: number
  merchantBg?: string | null
  intro?: string
  onHeight: (height: number) => void
}

function Block({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <View style={styles.block}>
      {title && <AppText style={type.title}>{title}</AppText>}
      {children}
    </View>
  )
}

/** Introduces the person and his enterprise. Each block shows only with its content. */
export function CardIntroSection({ ref, data, currentTime, merchantBg, intro, onHeight, onNote }: Props) {
  const { signature = '' } = data
  useImperativeHandle(ref, () => ({
    submitBlessing: () => shareSignature({ data, userId: data.userId, onNote }, signature, 0),
    async submitClerkNote() {
      if (!mayBecomeTemplate(data.id, signature)) return false
      const { success, message } = await messageTemplates.add({
        clerkId: data.id,
        content: signature,
      })
      toast(success ? '添加成功' : message)
      return success
    },
  }))
  const width = screenSize().width - w1(62)
  const wide = { width, height: width * 0.56, borderRadius: radius.control }
  const half = Math.floor((width - w1(8)) / 2)
  const pictures = albumOf(data).map(toUrl)
  return (
    <View onLayout={event => onHeight(event.nativeEvent.layout.height)}>
      {Boolean(data.voiceUrl) && (
        <Block>
          <View style={styles.voice}>
            <NetImage source={toSource(data.headimg)} width={w1(36)} height={w1(36)} borderRadius={w1(18)} />
            <AppText style={[type.title, { flex: 1 }]}>语音介绍</AppText>
            <VoiceLine key={data.voiceUrl} address={data.voiceUrl ?? ''} currentTime={currentTime} />
          </View>
        </Block>
      )}
      {Boolean(data.signature) && (
        <Block title="个性签名">
          <AppText style={styles.text}>{data.signature}</AppText>
        </Block>
      )}
      {Boolean(data.videoUrl) && (
        <Block title="视频介绍">
          <Press
            accessibilityLabel="播放视频"
            onPress={() => openView('PlayVideoView', { source: toSource(data.videoUrl) })}
          >
            <NetImage source={videoShotImg(toUrl(data.videoUrl))} {...wide} onErrorDefault />
            <View style={[StyleSheet.absoluteFill, styles.centre]}>
              <PlayMark size={w1(44)} />
            </View>
          </Press>
          {Boolean(data.videoDesc) && <AppText style={styles.text}>{data.videoDesc}</AppText>}
        </Block>
      )}
      {pictures.length > 0 && (
        <Block title="图片介绍">
          <View style={styles.album}>
            {pictures.map((uri, index) => (
              <MediaThumb
                key={`${index}${uri}`}
                source={{ uri }}
                list={pictures}
                index={index}
                width={half}
                height={half}
                borderWidth={0}
                borderRadius={radius.control}
              />
            ))}
          </View>
        </Block>
      )}
      {data.merchantType !== '365' && (
        <Block title="企业介绍">
          {Boolean(merchantBg) && <NetImage source={toSource(merchantBg)} {...wide} onErrorDefault />}
          {Boolean(intro) && <AppText style={styles.text}>{intro}</AppText>}
        </Block>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    gap: w1(10),
    marginHorizontal: w1(15),
    marginBottom: w1(12),
    padding: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  voice: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  text: { ...type.body, color: colors.text },
  centre: { alignItems: 'center', justifyContent: 'center' },
  album: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(8) },
})
