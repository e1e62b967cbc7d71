import { useWindowDimensions } from 'react-native'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { LearningShare } from '../../core/utils/learningShare'
import { toSource } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { NetImage } from '../media/NetImage'

/** The cover of the enterprise that published an item; it leads to the enterprise's home. */
export function EnterpriseBanner({ enterprise }: { enterprise: LearningShare }) {
  const { width } = useWindowDimensions()
  const { merchantCode, userId, cover } = enterprise
  if (!merchantCode || !cover) return null
  const open = () => touchRouterWechat(merchantCode, 'home', { userId, code: merchantCode })
  return (
    <Press onPress={userId ? open : null} accessibilityLabel="企业主页">
      <NetImage source={toSource(cover)} width={width} height={80} />
    </Press>
  )
}
