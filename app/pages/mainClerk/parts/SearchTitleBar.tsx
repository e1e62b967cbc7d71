import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TitleBarLayout } from '../../../component/bars/TitleBarLayout'
import { w1 } from '../../../component/screenScale'
import { common } from './common'

/** A title bar that is a back button and a search field. */
export function SearchTitleBar({ back, children }: { back: ReactNode; children: ReactNode }) {
  return (
    <TitleBarLayout
      layout="flex-start"
      leftView={back}
      rightStyle={common.fill}
      rightView={<View style={styles.field}>{children}</View>}
    />
  )
}

const styles = StyleSheet.create({
  field: { width: w1(375 - 50), flexDirection: 'row', alignItems: 'center' },
})
