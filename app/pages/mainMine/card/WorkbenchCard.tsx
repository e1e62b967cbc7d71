import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../component/icons'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors, radius, shadow, type } from '../../../component/theme'
import type { GridEntry } from '../gridEntry'
import type { MineOperations } from '../mineData'
import { WorkbenchGridItem } from './WorkbenchGridItem'

export const CARD_WIDTH = 343

interface Props {
  title: string
  /** The text of a link at the right end of the title. */
  link?: string
  onPress?: () => void
  /** A tap anywhere on the card counts, not only one on the link. */
  isPressable?: boolean
  /** Marks the title with a red dot. */
  hasDot?: boolean
  /** One row of entries, in place of `children`. */
  entries?: GridEntry[]
  navigate?: MineOperations['navigate']
  /** How many entries share the row. */
  columns?: number
  foot?: ReactNode
  /** No space above the card and below its content. */
  isTight?: boolean
  children?: ReactNode
}

/** A white card with a title: the frame of every section. */
export function WorkbenchCard({
  title,
  link = '',
  onPress,
  isPressable = false,
  hasDot = false,
  entries,
  navigate,
  columns = 4,
  foot,
  isTight = false,
  children,
}: Props) {
  if (entries && !entries.length) return null
  return (
    <Press
      guard={2000}
      activeOpacity={0.9}
      onPress={isPressable ? onPress : null}
      style={[styles.card, !isTight && styles.apart]}
    >
      <View style={styles.head}>
        <View>
          <AppText style={styles.title}>{title}</AppText>
          <CountBadge type="circle" count={Number(hasDot)} propsStyles={styles.dot} />
        </View>
        {link !== '' && (
          <Press guard={2000} onPress={isPressable ? null : onPress} style={styles.link}>
            <AppText fontSize={12} style={styles.linkText}>
              {link}
            </AppText>
            <ChevronRightIcon width={w1(5)} height={w1(10)} stroke={colors.hint} />
          </Press>
        )}
      </View>
      {children ?? (
        <View style={styles.row}>
          {entries?.slice(0, columns).map(item => (
            <WorkbenchGridItem
              key={item.name}
              item={item}
              navigate={navigate!}
              width={CARD_WIDTH / columns}
            />
          ))}
        </View>
      )}
      {foot}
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
