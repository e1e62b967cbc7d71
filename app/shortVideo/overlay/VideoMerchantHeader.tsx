import { useCallback, useContext, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchPress } from '../../component/buttons/TouchPress'
import { GradientGround } from '../../component/layout/GradientGround'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { FeedVideo } from '../feed/feedVideo'
import { darkColors } from '../look'
import { FollowContext } from './FollowStates'

/** The enterprise of a video, with a button to follow it. */
export function VideoMerchantHeader({ data }: { data: FeedVideo }) {
  const { merchantCode: code = '', merchantName, merchantHeadImg } = data
  const follows = useContext(FollowContext)
  const watch = useCallback((onChange: () => void) => follows.watch(code, onChange), [follows, code])
  const isFollowed = useSyncExternalStore(watch, () => follows.isFollowed(code))
  return (
    <View style={styles.pill}>
      <NetImage source={{ uri: merchantHeadImg }} width={w1(40)} height={w1(40)} borderRadius={w1(20)} />
      <AppText numberOfLines={1} style={styles.name}>
        {merchantName || '企业名称'}
      </AppText>
      <TouchPress onPress={() => follows.follow(code)} hitSlop={w1(8)} style={styles.follow}>
        <GradientGround from={colors.warning} to={darkColors.accent} sideways />
        <AppText style={styles.followText}>{isFollowed ? '已关注' : '关注'}</AppText>
      </TouchPress>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingRight: w1(8),
    borderRadius: radius.pill,
    backgroundColor: darkColors.veil,
  },
  name: { width: w1(100), color: darkColors.text, fontSize: 15 },
  follow: {
    width: w1(48),
    height: w1(24),
    borderRadius: radius.pill,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  followText: { ...type.note, color: darkColors.text },
})
