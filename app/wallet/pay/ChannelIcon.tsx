import Svg, { Circle, Path, Rect } from 'react-native-svg'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { getBankIcon } from '../bankIcons'
import { isWechat, type PaySelection } from './selection'

type Mark = 'wechat' | 'alipay' | 'unionPay'

const markColors = {
  wechat: '#1AAD19',
  alipay: '#1677FF',
  unionPay: ['#D7263D', '#0B4F8A', '#00857C'],
}

/** The marks of the pay apps, drawn in a view box of 24 by 24. */
const marks = {
  wechat: (
    <>
      <Rect width="24" height="24" rx="6" fill={markColors.wechat} />
      <Path
        d="M10 5.5c-3.3 0-6 2.1-6 4.8 0 1.5.9 2.9 2.2 3.8l-.5 1.7 2-1c.7.2 1.5.3 2.3.3 3.3 0 6-2.1 6-4.8s-2.7-4.8-6-4.8Z"
        fill={colors.onMain}
      />
      <Path
        d="M15.4 10.6c-2.7 0-4.8 1.7-4.8 3.9s2.1 3.9 4.8 3.9c.6 0 1.2-.1 1.7-.2l1.6.8-.4-1.4c1.1-.7 1.8-1.8 1.8-3.1 0-2.2-2.1-3.9-4.7-3.9Z"
        fill={colors.onMain}
        stroke={markColors.wechat}
        strokeWidth=".8"
      />
      <Circle cx="8.1" cy="9" r=".8" fill={markColors.wechat} />
      <Circle cx="11.9" cy="9" r=".8" fill={markColors.wechat} />
    </>
  ),
  alipay: (
    <>
      <Rect width="24" height="24" rx="6" fill={markColors.alipay} />
      <Path
        d="M6.5 7h11M12 4.8V10M7 10h10c-.9 3-3.8 7.3-7.6 7.3-2 0-3.4-1-3.4-2.4S7.2 12.6 9 12.600c3.2 0 6 2 10 4"
        fill="none"
        stroke={colors.onMain}
        strokeWidth="1.7"
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  ),
  unionPay: (
    <>
      <Path d="M5.5 5h5L8 19H3Z" fill={markColors.unionPay[0]} />
      <Path d="M10.5 5h5L13 19H8Z" fill={markColors.unionPay[1]} />
      <Path d="M15.5 5h5.500L18 19h-5Z" fill={markColors.unionPay[2]} />
    </>
  ),
} satisfies Record<Mark, unknown>

const markOf = (selection: PaySelection): Mark | null => {
  if (selection.selectType === 'unionPay') return 'unionPay'
  if (selection.selectType !== 'third') return null
  return isWechat(selection.selectPay) ? 'wechat' : 'alipay'
}

export function ChannelIcon({ selection, size = w1(20) }: { selection: PaySelection; size?: number }) {
  if (selection.selectType === 'card') return getBankIcon(selection.selectPay.bank, size)
  const mark = markOf(selection)
  return mark ? (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      {marks[mark]}
    </Svg>
  ) : null
}
