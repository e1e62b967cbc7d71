import { WechatIcon } from '../../component/graphics/WechatIcon'
import { colors } from '../../component/theme'

/** WeChat's sign in its own colour, for a light ground. */
export function WechatMark({ size, color }: { size: number; color: string }) {
  return <WechatIcon size={size} color={color} ground={colors.surface} />
}
