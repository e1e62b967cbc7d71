import { Image } from 'react-native'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { LearningShare } from '../../core/utils/learningShare'
import { toSource } from '../../core/utils/mediaAddress'
import { Press } from '../Press'

/** The cover of the enterprise that published an item; it leads to the enterprise's home. */
export function EnterpriseBanner({ enterprise }: { enterprise: LearningShare }) {
  const { merchantCode, userId, cover } = enterprise
  if (!merchantCode || !cover) return null
  const open = () => touchRouterWechat(merchantCode, 'home', { userId, code: merchantCode })
  return (
    <Press onPress={userId ? open : null} accessibilityLabel="企业主页">
      <Image source={toSource(cover)} style={{ width: '100%', height: 80 }} />
    </Press>
  )
}
