import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Page, PageFoot } from '../../../component/layout/Page'
import { CapturedView } from '../../../component/media/CapturedView'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { ShareTargetButton } from '../../../component/shareModule/ShareTargetButton'
import type { PageState } from '../../../component/states/multiStateConfig'
import { colors } from '../../../component/theme'
import { useMount } from '../../../core/hooks/lifetime'
import type { Capturable } from '../../../core/native/types'
import type { DailyPosterTemplate } from '../calls'
import { common } from '../parts/common'
import { getDaliyPosterDetail } from './dailyPosterService'
import { POSTER_TARGETS, sharePoster } from './posterTargets'

/** One daily poster with the user's card on it. */
export default function DailyPosterDetail(template: DailyPosterTemplate) {
  const poster = useRef<Capturable>(null)
  const [status, setStatus] = useState<PageState>('init')
  const [url, setUrl] = useState('')

  const compose = async () => {
    setStatus('init')
    const composed = await getDaliyPosterDetail(template)
    setUrl(composed ?? '')
    setStatus(composed ? 'loading' : 'error')
  }
  useMount(compose)

  const targets = () => (
    <PageFoot style={styles.targets}>
      {POSTER_TARGETS.map(target => (
        <ShareTargetButton
          key={target.channel}
          target={target}
          ground={colors.sunken}
          onChannel={channel => sharePoster(channel, poster)}
          style={common.fill}
        />
      ))}
    </PageFoot>
  )

  return (
    <Page
      title="每日海报"
      back
      status={status}
      onRetry={compose}
      stateProps={{ errorText: '海报生成失败' }}
      foot={targets}
      contentStyle={styles.content}
    >
      <CapturedView ref={poster} testID="daily-poster">
        <NetImage
          source={url}
          width={w1(343)}
          height={w1(444)}
          onFinish={() => setStatus('content')}
          onLoadEnd={() => setStatus(now => (now === 'loading' ? 'error' : now))}
        />
      </CapturedView>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: w1(16) },
  targets: { flexDirection: 'row', paddingVertical: w1(16) },
})
