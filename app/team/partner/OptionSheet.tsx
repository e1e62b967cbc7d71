import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

/** The three dots of a title bar with its sheet. Without options a tap does nothing. */
export function OptionSheet({ options }: { options: [label: string, run: () => void][] }) {
  const [isOpen, setOpen] = useState(false)
  const choose = (index: number) => {
    setOpen(false)
    options[index]?.[1]()
  }
  return (
    <>
      <BarButton label="更多" onPress={() => setOpen(options.length > 0)}>
        <Ellipsis size={w1(20)} color={colors.text} />
      </BarButton>
      <BottomPopup visible={isOpen} onClose={() => setOpen(false)}>
        <ActionSheet mText={options.map(([label]) => label)} callback={choose} />
      </BottomPopup>
    </>
  )
}
