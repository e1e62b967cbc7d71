import { Note, Section, TickRow } from '../../component/form/rows'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { MerchantServiceItem } from '../../core/types/fees'
import { fen2yuan } from '../../core/utils/money'

interface Props {
  servicesList: MerchantServiceItem[]
  onPressSelect: (index: number) => void
  onPressMoreService?: () => void
}

/** The card of value-added services, each with its tick and price. */
export function AddedServicesList({ servicesList, onPressSelect, onPressMoreService }: Props) {
  return (
    <Section
      title="增值服务"
      onPress={onPressMoreService}
      right={onPressMoreService && <Note color={colors.main}>详情 ›</Note>}
    >
      {servicesList.map(({ code, name, fee, timeText, isSelect }, index) => (
        <TickRow key={code} label={name} checked={Boolean(isSelect)} onPress={() => onPressSelect(index)}>
          <AppText style={[type.body, { color: colors.price }]}>
            {(fee ? fen2yuan(fee) : '') + (timeText ?? '')}
          </AppText>
        </TickRow>
      ))}
    </Section>
  )
}
