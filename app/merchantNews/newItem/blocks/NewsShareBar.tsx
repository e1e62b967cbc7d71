import Share2 from 'lucide-react-native/icons/share-2'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { SharePanel, type SharePanelProps } from '../../../component/shareModule/SharePanel'
import { d } from '../../../core/state'
import type { NewsRecord } from '../../../core/types/news'
import { mayShare } from '../postActions'
import { getDescription, shareImageOf } from '../postFacts'
import { NewsBarAction } from './NewsCard'

type PanelProps = { data: NewsRecord } & Pick<
  SharePanelProps,
  'titleString' | 'imgUrl' | 'extraData' | 'onClose'
>

/** The open share panel of a post. */
export function NewsSharePanel({ data, extraData, ...shown }: PanelProps) {
  const { merchantCode } = data
  const userId = d.user?.id
  return (
    <SharePanel
      {...shown}
      isShow
      type="dynamic"
      data={data}
      bottomArray={['微信', '朋友圈', '链接']}
      descriptionString={getDescription(data)}
      extraData={{ merchantCode, codeString: d.user?.merchantCode, userId, ...extraData }}
      merchantCode={merchantCode}
      userId={userId}
    />
  )
}

export function NewsShareBar({ data }: { data?: NewsRecord | null }) {
  const [shared, setShared] = useState<NewsRecord | null>(null)
  if (!data) return null
  return (
    <>
      <NewsBarAction
        icon={Share2}
        label="分享"
        style={styles.button}
        onPress={() => mayShare(data) && setShared(data)}
      />
      {shared && (
        <NewsSharePanel
          data={shared}
          titleString={shared.merchant?.name ?? ''}
          imgUrl={shareImageOf(shared)}
          onClose={() => setShared(null)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ button: { width: w1(80), paddingLeft: w1(16), paddingRight: 0 } })
