import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { ClerkCard } from '../../../core/types/card'
import { templateIconBgColor, templateOf } from '../cardTemplateColors'
import { DraggableFloatButton } from './DraggableFloatButton'

export function InviteButton({
  card,
  ...touches
}: {
  card: ClerkCard
  onPress: () => void
  onHold: (isHeld: boolean) => void
}) {
  return (
    <DraggableFloatButton
      {...touches}
      label="邀请合伙人"
      styles={{
        backgroundColor: templateIconBgColor(templateOf(card)).icon,
        borderWidth: 2,
        borderColor: colors.surface,
      }}
    >
      <AppText style={[type.note, { color: colors.onMain, fontWeight: '600' }]}>邀请</AppText>
      <AppText style={[type.tiny, { color: colors.onMain }]}>合伙人</AppText>
    </DraggableFloatButton>
  )
}
