/*
 * Sends an invitation page to WeChat, either as a mini program card or as a web link, from a sheet
 * with three targets. A chosen channel runs through `once` into `share`, which checks that WeChat
 * is ready, asks for a batch id and builds the query that both forms of the message carry. The
 * sheet closes after the send, and also when WeChat is not ready.
 */
import { setStringAsync } from 'expo-clipboard'
import { APP_NAME, wxMinId } from '../../core/appConstants'
import { shareCalls } from '../../core/calls/share'
import { PAGES, PROJECT } from '../../core/config'
import { service } from '../../core/service'
import { sharerParams } from '../../core/share/sharer'
import { isWechatReady, miniProgramCard, sendToWechat, wechatScene } from '../../core/share/wechatSender'
import { toast } from '../../core/toast'
import type { ShareChannel } from '../../core/types/share'
import { resizeImg, resizeImgUnResize } from '../../core/utils/mediaAddress'
import { ShareSheetView } from '../shareModule/ShareSheetView'
import { friend, link, moments } from '../shareModule/shareTargets'
import { useSharing } from '../shareModule/useSharing'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  titleString?: string
  imgUrl?: string
  type?: string | null
  /** The page that invites enterprises: on the web, and in the mini program. */
  H5Url?: string
  wxUrl?: string
  /** Closes the sheet. */
  onPress?: (() => void) | null
}

const { getBatchId } = service({ getBatchId: shareCalls.getBatchId })

/** Shares the page that invites enterprises to the platform. */
export function SettleInShareSheet({
  titleString = '汀岚云集精准营销工具',
  imgUrl = '',
  type = null,
  H5Url = `${PAGES}${PROJECT}/settleIn`,
  wxUrl = 'activitiesPackage/pages/settleIn/settleIn',
  onPress,
}: Props) {
  const { close, once } = useSharing(onPress)

  // Only `Friend` gets the card; the other channels get a news message with the web address.
  const share = async (channel: ShareChannel) => {
    const isCard = channel === 'Friend'
    // Leaves before `close`, so the sheet stays open under the toast.
    if (isCard && !imgUrl) return toast('没有可分享内容')
    if (!(await isWechatReady())) return close()

    const sharer = sharerParams()
    const page = { shareCtx: APP_NAME, sharePath: 'settleIn', url: H5Url, title: titleString, type }
    const { success, data: batchId } = await getBatchId({ ...page, ...sharer })
    const credit = `higherLevelCode=${sharer.higherLevelCode}&batchShare=${sharer.batchShare}`
    // The batch id stands in for the sharer's codes. With id 57 the query is `batchId=57`; if the
    // call fails or returns no id, the two codes travel in the address itself.
    const query = success && batchId ? `batchId=${batchId}` : credit
    const texts = { title: titleString, description: titleString }
    if (isCard) {
      // Goes along only with a batch id, and is encoded because an `&` or `=` in the title would
      // split the query.
      const title = success && batchId ? `&title=${encodeURIComponent(titleString || '分享内容')}` : ''
      const thumbImage = resizeImgUnResize(imgUrl, 500, 400)
      const path = `${wxUrl}?${query}${title}`
      sendToWechat('session', miniProgramCard({ ...texts, thumbImage, path, userName: wxMinId }))
    } else {
      const webpageUrl = `${H5Url}?${query}`
      const thumbImage = resizeImg(imgUrl, 150, 150, 'fill')
      // The copy is awaited, so the address is on the clipboard before the message is sent.
      await setStringAsync(webpageUrl)
      sendToWechat(wechatScene(channel), {
        type: 'news',
        ...texts,
        webpageUrl,
        thumbImage,
      })
    }
    close()
  }

  return (
    <ShareSheetView
      floating
      header={<AppText style={{ fontSize: 14, color: colors.main }}>分享</AppText>}
      targets={[friend, moments, link]}
      onChannel={channel => once(() => share(channel))}
      onCancel={close}
    />
  )
}
