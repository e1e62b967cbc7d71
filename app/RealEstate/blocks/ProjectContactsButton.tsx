import Phone from 'lucide-react-native/icons/phone'
import { useState } from 'react'
import type { ViewStyle } from 'react-native'
import { Animated, PanResponder, StyleSheet, View } from 'react-native'
import { callOneOf, PhoneSheet } from '../../component/dialogs/PhoneSheet'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { useLatest } from '../../core/hooks/useLatest'
import { screenSize } from '../../core/native/screenSize'
import { spendTouch } from '../../core/native/spentTouch'
import { save } from '../../core/state'
import { TAP_SLOP } from '../../core/tapSlop'
import type { Enterprise } from '../../core/types/enterprise'
import { phoneListOf } from '../../core/utils/texts'

export interface Contacts {
  phoneList: string[]
  channelHeadImg: string
}

export const contactsOf = (merchant?: Enterprise | null): Contacts => ({
  phoneList: phoneListOf(merchant?.phone),
  channelHeadImg: merchant?.headimg ?? '',
})

/** Its first distance from the lower edge. On a low screen it would lie on the share button below the pictures. */
const firstBottom = () => Math.min(w1(130), Math.max(w1(64), screenSize().height - w1(530)))

/** Floats over a page and calls the enterprise. */
export function ProjectContactsButton({
  phoneList,
  channelHeadImg,
  isAbleMove = false,
}: Contacts & { isAbleMove?: boolean }) {
  const [isChoosing, setChoosing] = useState(false)
  const call = useLatest(() => callOneOf(phoneList, () => setChoosing(true)))
  const [bottom] = useState(() => new Animated.Value(firstBottom()))
  const [touches] = useState(() => {
    let offset = firstBottom()
    let applied = 0
    const keep = () => save('MerchantClertInvateBtnY', offset)
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant() {
        applied = 0
      },
      onPanResponderMove(_, { dy }) {
        const next = offset - (dy - applied)
        if (!isAbleMove || next < 0 || next > screenSize().height - w1(70) - w1(44)) return
        offset = next
        applied = dy
        bottom.setValue(next)
      },
      onPanResponderRelease(_, { dy }) {
        spendTouch()
        if (!isAbleMove || Math.abs(dy) <= TAP_SLOP) call.current()
        keep()
      },
      onPanResponderTerminate: keep,
    })
  })
  if (!phoneList.length || !channelHeadImg) return null
  return (
    <>
      <Animated.View {...touches.panHandlers} role="button" style={[styles.button, { bottom }]}>
        <View style={styles.ring}>
          <NetImage source={{ uri: channelHeadImg }} width={w1(48)} height={w1(48)} borderRadius={w1(24)} />
        </View>
        <View style={styles.pill}>
          <Phone size={w1(9)} color={colors.onMain} />
          <AppText style={styles.label}>项目联系人</AppText>
        </View>
      </Animated.View>
      <PhoneSheet phoneList={phoneList} visible={isChoosing} onClose={() => setChoosing(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: w1(10),
    alignItems: 'center',
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
  ring: {
    padding: w1(4),
    borderRadius: radius.pill,
    pointerEvents: 'none',
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    marginTop: -w1(10),
    paddingVertical: 2,
    paddingHorizontal: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  label: { ...type.tiny, color: colors.onMain },
})
