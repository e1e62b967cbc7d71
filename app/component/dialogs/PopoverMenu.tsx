import { memo, type ReactNode, useRef, useState } from 'react'
import { Dimensions, type LayoutRectangle, StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow } from '../theme'
import { ModalPopup } from './ModalPopup'

interface Entry {
  text: string
}

interface Props<T extends Entry> {
  menuData?: T[]
  onSelect?: (entry: T) => void
  /** Called by a short press of the children. */
  onPressMenu?: () => void
  openMenu?: () => void
  onCloseMenu?: () => void
  disabledMenu?: boolean
  /** What opens the menu by a long press. */
  children?: ReactNode
}

const GAP = 8

/** Above the trigger, or below it where there is no room; never beyond an edge of the screen. */
const place = (trigger: LayoutRectangle, width: number, height: number) => {
  const screen = Dimensions.get('window')
  const left = trigger.x + trigger.width / 2 - width / 2
  const above = trigger.y - height - GAP
  return {
    left: Math.max(GAP, Math.min(left, screen.width - width - GAP)),
    top: above > w1(44) ? above : Math.min(trigger.y + trigger.height + GAP, screen.height - height - GAP),
  }
}

/** Opens a row of choices over its content after a long press. */
function Menu<T extends Entry>(props: Props<T>) {
  const { menuData = [], onSelect, onPressMenu, openMenu, onCloseMenu, disabledMenu, children } = props
  const anchor = useRef<View>(null)
  const [trigger, setTrigger] = useState<LayoutRectangle | null>(null)
  // While the menu fades away, its entries can still be tapped.
  const isOpen = useRef(false)

  const findTrigger = () =>
    anchor.current?.measureInWindow((x, y, width, height) => setTrigger({ x, y, width, height }))
  const open = () => {
    isOpen.current = true
    findTrigger()
    openMenu?.()
  }
  const close = () => {
    if (!isOpen.current) return
    isOpen.current = false
    setTrigger(null)
    onCloseMenu?.()
  }
  const choose = (entry: T) => {
    if (isOpen.current) onSelect?.(entry)
    close()
  }

  return (
    <>
      <Press
        disabled={disabledMenu}
        guard={0}
        activeOpacity={1}
        onPress={() => onPressMenu?.()}
        onLongPress={open}
      >
        <View ref={anchor} collapsable={false}>
          {children}
        </View>
      </Press>
      <ModalPopup
        visible={trigger !== null}
        onClose={close}
        onMoved={findTrigger}
        backgroundColor="transparent"
      >
        {trigger && (
          <View style={[styles.menu, place(trigger, w1(60) * menuData.length, w1(50))]}>
            {menuData.map((entry, i) => (
              <Press key={i} onPress={choose} data={entry} style={styles.entry}>
                <AppText style={styles.text}>{entry.text}</AppText>
              </Press>
            ))}
          </View>
        )}
      </ModalPopup>
    </>
  )
}

export const PopoverMenu = memo(Menu) as typeof Menu

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    flexDirection: 'row',
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  entry: { width: w1(60), height: w1(50), alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, lineHeight: 20, color: colors.text },
})
