import { StyleSheet, View } from 'react-native'
import { ActionSheet } from '../dialogs/ActionSheet'
import { BackKey } from '../dialogs/BackKey'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { commonStyles } from './commonStyles'

interface Props {
  status?: 'hidden' | 'show' | (string & {})
  /** The options. */
  data?: string[]
  /** Height of the veil, from the top of the parent. */
  screenH?: number
  handleOption?: (option: string) => void
  onCancel?: () => void
}

/** Options over a dark veil that covers its parent. */
export function DeleteActionSheet({
  status = 'hidden',
  data = ['删除'],
  screenH = commonStyles.screenH,
  handleOption,
  onCancel,
}: Props) {
  if (status !== 'show') return null
  return (
    <View style={[styles.veil, { height: screenH }]}>
      <BackKey onPress={() => onCancel?.()} />
      <ActionSheet
        mText={data}
        bottom={w1(45)}
        callback={index => (index < 0 ? onCancel?.() : handleOption?.(data[index]))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: colors.maskDark,
  },
})
