import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import { BarButton } from '../../../component/bars/BarButton'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { openPage } from '../../../core/routing/openPage'

/** A question mark in a title bar, which opens a page. */
export function HelpButton({ title, url }: { title: string; url: string }) {
  return (
    <BarButton label={title} duringUpload onPress={() => openPage(url, title)}>
      <CircleHelp size={w1(20)} color={colors.text} strokeWidth={1.6} />
    </BarButton>
  )
}
