import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { merchantName } from '../../../core/merchantTypes'
import type { Enterprise } from '../../../core/types/enterprise'
import { getMerchantInfoHeadimg } from '../../../core/utils/enterpriseLabels'
import { look } from '../../look'

interface Props {
  merchant: Partial<Enterprise>
  /** A view at the right of the row. */
  children?: ReactNode
  onPress?: () => void
}

export function EnterpriseRow({ merchant, children, onPress }: Props) {
  return (
    <Press onPress={onPress} style={[look.row, look.card]}>
      <Portrait address={getMerchantInfoHeadimg(merchant)} size={48} />
      <View style={[look.fill, { gap: w1(4) }]}>
        <AppText numberOfLines={1} style={type.strong}>
          {merchantName(merchant)}
        </AppText>
        <AppText numberOfLines={1} style={look.note}>
          {[merchant.tagName, merchant.addr].filter(Boolean).join(' · ')}
        </AppText>
      </View>
      {children}
    </Press>
  )
}
