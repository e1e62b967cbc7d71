import type { Ref } from 'react'
import { useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChevronDownIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

export interface SortBarHandle {
  show: (isVisible: boolean) => void
}

/** Names the order of the goods while the list's heading is out of sight. It stands at the top of its parent. */
export function GoodsSortBar({ ref }: { ref: Ref<SortBarHandle> }) {
  const [isVisible, show] = useState(false)
  useImperativeHandle(ref, () => ({ show }))
  return (
    isVisible && (
      <View style={styles.bar}>
        <AppText numberOfLines={1} style={type.body}>
          综合排序
        </AppText>
        <ChevronDownIcon width={10} height={6} />
      </View>
    )
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: w1(36),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingHorizontal: w1(16),
    backgroundColor: colors.page,
  },
})
