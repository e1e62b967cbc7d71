import type { ReactNode, Ref } from 'react'
import { useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView, statusBarSpace } from '../../component/bars/StatusBarView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

export interface BoutiqueHeaderHandle {
  follow: (y: number) => void
}

interface Props {
  back: ReactNode
  title?: string
  children: ReactNode
  ref: Ref<BoutiqueHeaderHandle>
}

const FULL = 30

/** The main colour, from transparent at the top of the list to opaque a little below it. */
export const boutiqueGround = (y: number): string => {
  if (y > FULL) return colors.main
  return y > 2 ? colors.main + Math.floor(8.5 * y).toString(16) : 'transparent'
}

export const boutiqueHeaderHeight = (): number => statusBarSpace() + w1(46)

export function BoutiqueHeader({ back, title, children, ref }: Props) {
  const [backgroundColor, setGround] = useState(boutiqueGround(0))
  useImperativeHandle(ref, () => ({ follow: y => setGround(boutiqueGround(y)) }))
  return (
    <View style={[styles.header, { backgroundColor }]}>
      <StatusBarView isWhite />
      <View style={styles.row}>
        {back}
        <AppText numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 },
  row: { height: w1(46), flexDirection: 'row', alignItems: 'center' },
  title: { maxWidth: w1(120), marginLeft: -w1(8), marginRight: w1(10), fontSize: 20, color: colors.onMain },
})
