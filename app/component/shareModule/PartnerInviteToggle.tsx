import Share2 from 'lucide-react-native/icons/share-2'
import UserPlus from 'lucide-react-native/icons/user-plus'
import UsersRound from 'lucide-react-native/icons/users-round'
import { useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'

interface Props {
  /** 邀请: recruits partners. */
  inviteSaver?: () => void
  /** 分享: invites customers. */
  inviteCustomer?: () => void
}

const glide = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, easing: Easing.linear, useNativeDriver: false }).start()

/** A round button at the lower right of a screen, which slides open to its two actions. */
export function PartnerInviteToggle({ inviteSaver, inviteCustomer }: Props) {
  const [isOpen, setOpen] = useState(false)
  const [width] = useState(() => new Animated.Value(0))
  const [opacity] = useState(() => new Animated.Value(0))
  const toggle = () => {
    setOpen(!isOpen)
    glide(width, isOpen ? 0 : w1(160), isOpen ? 600 : 400)
    glide(opacity, isOpen ? 0 : 1, isOpen ? 140 : 800)
  }
  const actions = [
    { label: '邀请', Icon: UserPlus, onPress: inviteSaver },
    { label: '分享', Icon: Share2, onPress: inviteCustomer },
  ]
  return (
    <View style={styles.strip}>
      <Animated.View aria-hidden={!isOpen} style={[styles.panel, { width, opacity }]}>
        {actions.map(({ label, Icon, onPress }) => (
          <Press key={label} disabled={!isOpen} onPress={onPress} style={styles.action}>
            <Icon size={w1(20)} color={colors.main} />
            <AppText style={styles.label}>{label}</AppText>
          </Press>
        ))}
      </Animated.View>
      <Press
        guard={0}
        onPress={toggle}
        accessibilityLabel="邀请与分享"
        aria-expanded={isOpen}
        style={styles.button}
      >
        <UsersRound size={w1(26)} color={colors.onMain} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    right: w1(12),
    bottom: w1(100),
    width: w1(160),
    height: w1(60),
    alignItems: 'flex-end',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  panel: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  action: { width: w1(38), marginLeft: w1(10), alignItems: 'center' },
  label: { ...type.tiny, color: colors.main },
  button: {
    position: 'absolute',
    right: 0,
    padding: w1(17),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
    ...shadow.float,
  },
})
