import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { StrokeArrowIcon } from '../../../component/icons'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors, radius, shadow, type } from '../../../component/theme'
import type { GridEntry } from '../gridEntry'
import type { MineOperations } from '../mineData'
import { WorkbenchGridItem } from './WorkbenchGridItem'

export const CARD_WIDTH = 343

interface Props {
  titleName: string
  /** Text of the link at the right end of the title. */
  subName?: string
  handle?: () => void
  /** Off: the whole card can be pressed. */
  disable?: boolean
  /** Marks the title with a red dot when above 0. */
  titleRedNum?: number
  /** One row of entries, in place of `children`. */
  iconArray?: GridEntry[]
  iconNavRouter?: MineOperations['navRouter']
  /** How many entries share the row. */
  itemSliceNum?: number
  bottomView?: ReactNode
  /** No space above the card and below its content. */
  paddingTop?: boolean
  children?: ReactNode
}

/** A white card with a title: the frame of every section. */
export function WorkbenchCard({
  titleName,
  subName = '',
  handle,
  disable = true,
  titleRedNum = 0,
  iconArray,
  iconNavRouter,
  itemSliceNum = 4,
  bottomView,
  paddingTop = false,
  children,
}: Props) {
  if (iconArray && !iconArray.length) return null
  return (
    <Press
      guard={2000}
      activeOpacity={0.9}
      onPress={disable ? null : handle}
      style={[styles.card, !paddingTop && styles.apart]}
    >
      <View style={styles.head}>
        <View>
          <AppText style={styles.title}>{titleName}</AppText>
          <CountBadge type="circle" count={Math.max(0, titleRedNum)} propsStyles={styles.dot} />
        </View>
        {subName !== '' && (
          <Press guard={2000} onPress={disable ? handle : null} style={styles.link}>
            <AppText fontSize={12} style={styles.linkText}>
              {subName}
            </AppText>
            <StrokeArrowIcon width={w1(5)} height={w1(10)} stroke={colors.hint} />
          </Press>
        )}
      </View>
      {children ?? (
        <View style={styles.row}>
          {iconArray?.slice(0, itemSliceNum).map(item => (
            <WorkbenchGridItem
              key={item.name}
              item={item}
              navRouter={iconNavRouter!}
              iconWidth={CARD_WIDTH / itemSliceNum}
            />
          ))}
        </View>
      )}
      {bottomView}
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(CARD_WIDTH),
    alignSelf: 'center',
    paddingBottom: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  apart: { marginTop: w1(10), paddingBottom: w1(8) },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: w1(44),
    paddingLeft: w1(16),
  },
  title: { ...type.title, fontSize: 15, lineHeight: 22, color: colors.title },
  dot: { top: 0, right: -w1(10) },
  link: { flexDirection: 'row', alignItems: 'center', gap: w1(4), height: '100%', paddingHorizontal: w1(16) },
  linkText: { color: colors.muted },
  row: { flexDirection: 'row' },
})
