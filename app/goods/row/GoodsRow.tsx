import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import { type MenuEntry, RowMenu, type RowMenuState } from './RowMenu'

/** Design units. */
const PLAIN_ROW = 204
const STORE_LINE = 30
const NOTE = 32

/**
 * Height in points of a row with a kind line, including the gap under it. Long lists need it before they
 * render the row.
 */
export const goodsRowHeight = (notes: number, hasStoreLine = false): number =>
  w1(PLAIN_ROW + notes * NOTE + (hasStoreLine ? STORE_LINE : 0))

interface Props {
  onPress?: () => void
  /** `store` is a `StoreLine`, `head` a `GoodHeaderView`. */
  store?: ReactNode
  head?: ReactNode
  /** Usually a `GoodInfoView`. */
  children: ReactNode
  /** Drawn between the body and the notes. `goodsRowHeight` does not count it. */
  extra?: ReactNode
  notes?: string[]
  /** Text at the left of the bottom line. */
  figure?: string
  /** `OptionButtonView`s. */
  buttons?: ReactNode
  /** With entries the bottom line ends in "更多". */
  menu?: RowMenuState
  menuEntries?: (MenuEntry | false)[]
}

/** The card of goods, sources and agencies in the lists that manage them. */
export function GoodsRow({
  onPress,
  store,
  head,
  children,
  extra,
  notes,
  figure,
  buttons,
  menu,
  menuEntries,
}: Props) {
  const open = () => {
    menu?.close()
    onPress?.()
  }
  return (
    <View testID="goodsRow" style={styles.card}>
      {store && <View style={styles.store}>{store}</View>}
      <Press onPress={open} activeOpacity={0.85}>
        <View style={head ? styles.head : styles.noHead}>{head}</View>
        <View style={styles.body}>{children}</View>
        {extra}
        {notes?.map(note => (
          <AppText key={note} numberOfLines={1} style={styles.note}>
            {note}
          </AppText>
        ))}
      </Press>
      {Boolean(figure || buttons || menu) && (
        <View style={styles.foot}>
          <AppText numberOfLines={1} style={styles.figure}>
            {figure}
          </AppText>
          {buttons}
          {menu && menuEntries && (
            <Press guard={0} onPress={menu.toggle} aria-expanded={menu.isOpen} style={styles.more}>
              <AppText style={styles.moreLabel}>更多</AppText>
            </Press>
          )}
        </View>
      )}
      {menu?.isOpen && menuEntries && (
        <RowMenu entries={menuEntries.filter(entry => entry !== false)} onClose={menu.close} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(12),
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  store: { height: w1(STORE_LINE), justifyContent: 'flex-end' },
  head: { height: w1(40), justifyContent: 'center' },
  noHead: { height: w1(12) },
  body: { height: w1(102) },
  note: { ...type.note, height: w1(NOTE), lineHeight: w1(22), color: colors.danger },
  foot: {
    height: w1(50),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  figure: { ...type.note, flex: 1, color: colors.muted },
  more: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: w1(8) },
  moreLabel: { ...type.note, color: colors.text },
})
