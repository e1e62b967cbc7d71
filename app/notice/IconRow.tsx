import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { ListCell } from '../component/lists/ListCell'
import { w1 } from '../component/screenScale'
import { CountBadge } from '../component/text/CountBadge'
import { colors, radius } from '../component/theme'

interface TintedIconProps {
  Icon: ComponentType<{ size: number; color: string }>
  color: string
  count?: number
}

/** An icon on a light ground of its colour, with an unread count at its corner. */
function TintedIcon({ Icon, color, count }: TintedIconProps) {
  return (
    <View style={[styles.icon, { backgroundColor: `${color}1A` }]}>
      <Icon size={w1(22)} color={color} />
      <CountBadge type="number" count={count} fontSize={10} propsStyles={styles.badge} />
    </View>
  )
}

interface Props extends TintedIconProps {
  title: string
  description: string
  onPress: () => void
}

export function IconRow({ title, description, onPress, ...icon }: Props) {
  return (
    <ListCell
      image={
        <View style={styles.lead}>
          <TintedIcon {...icon} />
        </View>
      }
      title={title}
      description={description}
      padding={w1(16)}
      fontSize={15}
      arrowStroke={colors.hint}
      onPress={onPress}
    />
  )
}

const styles = StyleSheet.create({
  lead: { marginRight: w1(6) },
  icon: {
    width: w1(44),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
  },
  badge: { top: -w1(5), right: -w1(6) },
})
