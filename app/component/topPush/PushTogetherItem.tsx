import { BannerButton, BannerCard } from './BannerCard'
import { messageLine } from './bannerTexts'
import { useConversationHeader } from './bannerViews'
import type { BannerItem } from './topPushData'

export function PushTogetherItem({
  item,
  onPress,
}: {
  item: BannerItem
  onPress: (item: BannerItem) => void
}) {
  const header = useConversationHeader(item)
  const reply = () => onPress(item)
  return (
    <BannerCard
      {...header}
      title={(header.count > 1 ? `[${header.count}条消息]` : '') + messageLine(item.text, 'row')}
      titleLines={2}
      buttons={<BannerButton label="回复" onPress={reply} />}
      onPress={reply}
    />
  )
}
