import type { GoodsEvent } from '../../core/types/goods'
import type { ShareOptions } from '../../core/types/share'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { ShareGoodsHeader } from './ShareGoodsHeader'

const titleOf = ({ type, extraData }: ShareOptions): string => {
  switch (type) {
    case 'estate':
    case 'merchant':
      return '分享主页'
    case 'pushLive':
      return '分享直播间，邀请小伙伴们来观看直播吧'
    case 'pullLive':
      return extraData?.itemString ?? ''
    case 'clerk':
      return '分享名片'
    default:
      return '分享'
  }
}

/** The title of the share panel. */
export function ShareHeader({ content, isMineClerk }: { content: ShareOptions; isMineClerk?: boolean }) {
  const { type, data, isStaff } = content
  if (type === 'shopProduct' || type === 'estateProject' || type === 'layout')
    return <ShareGoodsHeader data={data as GoodsEvent} isMineClerk={isMineClerk} isStaff={isStaff} />
  return (
    <AppText style={{ fontSize: 14, color: type === 'clerk' ? colors.main : colors.text }}>
      {titleOf(content)}
    </AppText>
  )
}
