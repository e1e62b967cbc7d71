import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { areAllChosen } from '../../core/utils/lists'

interface Props<Code> {
  /** The codes of all rows that can be ticked, and of those that are. */
  codes: Code[]
  selected: Code[]
  onSelect: (codes: Code[]) => void
  /** The buttons that act on the selection. */
  children: ReactNode
}

/** The `foot` of a page whose rows can be ticked. */
export function SelectAllBar<Code>({ codes, selected, onSelect, children }: Props<Code>) {
  const isAll = areAllChosen(codes, code => selected.includes(code))
  return (
    <PageFoot style={styles.bar}>
      <Press
        guard={0}
        role="checkbox"
        aria-checked={isAll}
        onPress={() => onSelect(isAll ? [] : codes)}
        style={styles.all}
      >
        <SelectedMark size={w1(20)} selected={isAll} />
        <AppText style={type.body}>全选</AppText>
      </Press>
      {children}
    </PageFoot>
  )
}

const styles = StyleSheet.create({
  bar: {
    minHeight: w1(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(16),
  },
  all: { flex: 1, height: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
})
