import { StyleSheet } from 'react-native'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'

/** A small word behind a name. */
export function Tag({ text, color = colors.main }: { text: string; color?: string }) {
  return (
    <AppText numberOfLines={1} style={[styles.tag, { color, backgroundColor: `${color}1A` }]}>
      {text}
    </AppText>
  )
}

const GROUP_TYPES: Record<number, { name: string; color: string }> = {
  1: { name: '企业群', color: colors.main },
  2: { name: '代理群', color: colors.warning },
  3: { name: '合伙人群', color: colors.success },
}

/** Says what kind of group this is; nothing for a person. */
export function GroupBadge({ groupType, isOwn = false }: { groupType?: number; isOwn?: boolean }) {
  if (!groupType) return null
  const known = GROUP_TYPES[groupType]
  return known ? <Tag text={(isOwn ? '我的' : '') + known.name} color={known.color} /> : <Tag text="群聊" />
}

const styles = StyleSheet.create({
  tag: {
    ...type.tiny,
    flexShrink: 0,
    paddingHorizontal: w1(4),
    paddingVertical: 1,
    borderRadius: radius.tag,
  },
})
