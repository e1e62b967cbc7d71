import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { toSource } from '../../../core/utils/mediaAddress'
import { common } from './common'

export function Portrait({
  address,
  size,
  round = radius.control,
}: {
  address?: string
  size: number
  round?: number
}) {
  return <NetImage source={toSource(address)} width={w1(size)} height={w1(size)} borderRadius={round} />
}

interface TagProps {
  children: string
  color?: string
  ground?: string
}

export function Tag({ children, color = colors.muted, ground = colors.sunken }: TagProps) {
  return (
    <View style={[styles.tag, { backgroundColor: ground }]}>
      <AppText numberOfLines={1} style={[type.tiny, { color }]}>
        {children}
      </AppText>
    </View>
  )
}

export const BlueTag = ({ children }: TagProps) => (
  <Tag color={colors.main} ground={colors.mainSoft}>
    {children}
  </Tag>
)

/** A line of small grey text; nothing where there is no text. */
export function GreyLine({ children, lines = 1 }: { children?: string; lines?: number }) {
  return children ? (
    <AppText numberOfLines={lines} style={common.grey}>
      {children}
    </AppText>
  ) : null
}

export function NameText({ children }: { children?: string }) {
  return (
    <AppText numberOfLines={1} style={common.name}>
      {children}
    </AppText>
  )
}

const styles = StyleSheet.create({
  tag: { minHeight: w1(16), justifyContent: 'center', paddingHorizontal: w1(5), borderRadius: radius.tag },
})
