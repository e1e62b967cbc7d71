import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { titleBarLook } from '../../component/bars/titleBarLook'
import { Press } from '../../component/buttons/Press'
import { ChevronLeftIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

export interface SourceTitleBarHandle {
  follow: (scrollY: number) => void
}

/** Lies over the pictures, and turns white as the page scrolls. */
export function SourceTitleBar({ onBack, ref }: { onBack: () => void; ref: Ref<SourceTitleBarHandle> }) {
  const [y, setY] = useState(0)
  useImperativeHandle(ref, () => ({ follow: scrollY => setY(Math.min(scrollY, w1(375))) }))
  const { opacity, iconColor, backgroundColor } = titleBarLook(y, w1(250))
  return (
    <View style={[styles.bar, { backgroundColor }]}>
      <StatusBarView isWhite={opacity < 1} shade={1 - opacity} />
      <View style={styles.row}>
        <AppText style={[styles.title, { opacity }]}>货源详情</AppText>
        <Press
          onPress={onBack}
          accessibilityLabel="返回"
          hitSlop={w1(6)}
          style={[styles.disc, opacity < 1 && { backgroundColor: colors.mask }]}
        >
          <ChevronLeftIcon width={w1(9)} height={w1(16)} stroke={iconColor} />
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { height: 44, justifyContent: 'center' },
  title: { ...type.title, textAlign: 'center' },
  disc: {
    position: 'absolute',
    left: w1(12),
    width: w1(32),
    height: w1(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
})
