import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

const headColors = [colors.main, '#5B8DFF'] as const

interface Props {
  back: ReactNode
  title?: string
  /** Stands beside the title. */
  search: ReactNode
  /** The colours of the ground, from top to bottom. */
  ground?: readonly [string, string]
  /** Below the row with the title. */
  children?: ReactNode
}

/** The coloured head of a goods list. */
export function ListHeader({ back, title, search, ground = headColors, children }: Props) {
  return (
    <View style={styles.head}>
      <GradientGround from={ground[0]} to={ground[1]} />
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Circle cx="88%" cy="10%" r={w1(70)} fill={colors.onMain} opacity={0.09} />
        <Circle cx="68%" cy="108%" r={w1(46)} fill={colors.onMain} opacity={0.07} />
      </Svg>
      <StatusBarView isWhite />
      <View style={styles.row}>
        {back}
        {Boolean(title) && (
          <AppText numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
        )}
        {search}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { overflow: 'hidden' },
  row: { height: w1(44), flexDirection: 'row', alignItems: 'center' },
  title: {
    maxWidth: w1(110),
    marginLeft: -w1(8),
    marginRight: w1(10),
    fontSize: 17,
    fontWeight: '600',
    color: colors.onMain,
  },
})
