import ArrowUpToLine from 'lucide-react-native/icons/arrow-up-to-line'
import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../buttons/Press'
import { w } from '../screenScale'
import { colors, shadow } from '../theme'

export interface BackToTopButtonHandle {
  showTopView(option: boolean): void
}

interface Props {
  ref?: Ref<BackToTopButtonHandle>
  callback?: (() => void) | null
}

/** Floats over a list and scrolls it back to its top; the parent shows it once that is far away. */
export function BackToTopButton({ ref, callback }: Props) {
  const [isShown, setShown] = useState(false)
  useImperativeHandle(ref, () => ({ showTopView: setShown }), [])
  if (!isShown) return null
  return (
    <Press onPress={callback} accessibilityLabel="回到顶部" style={styles.button}>
      <ArrowUpToLine size={w(60)} color={colors.text} strokeWidth={1.8} />
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 16,
    bottom: 100,
    width: w(130),
    height: w(130),
    borderRadius: w(65),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
    ...shadow.float,
  },
})
