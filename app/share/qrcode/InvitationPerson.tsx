import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { name } from '../../core/merchantTypes'
import { d } from '../../core/state'
import { SexBadge } from './SexBadge'

interface Props {
  nameSize: number
  color: string
  /** Colour of the line that says where the user is. */
  placeColor: string
}

/** Who invites: the signed-in user as others see him. */
export function InvitationPerson({ nameSize, color, placeColor }: Props) {
  const { user } = d
  const place = `${user?.locationName ?? ''}${user?.locationAddr ?? ''}`
  return (
    <View style={styles.texts}>
      <View style={styles.line}>
        <AppText numberOfLines={1} style={[styles.name, { fontSize: nameSize, color }]}>
          {name(user)}
        </AppText>
        <SexBadge sex={user?.sex} age={user?.age} />
      </View>
      {Boolean(place) && (
        <AppText trim={false} numberOfLines={2} style={{ color: placeColor }}>
          {place}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { flexShrink: 1, fontWeight: '500' },
})
