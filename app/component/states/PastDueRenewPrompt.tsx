import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useListen } from '../../core/hooks/lifetime'
import { getMerchantTypeName, MERCHANT_STATUS_PASTDUE } from '../../core/merchantTypes'
import { merchantRenewPage } from '../../core/routing/checkin'
import { d } from '../../core/state'
import { FEE_PAID } from '../../core/types/pushes'
import { DialogCard, DialogText } from '../dialogs/DialogCard'
import { colors } from '../theme'

interface Props {
  merchantData?: { code?: string; merchantType?: string; merchantTypeStatus?: number; status?: number } | null
  /** Shows only once the user has been refused something for it. */
  waits?: boolean
}

const NAMED_TYPES = ['ultimate', 'channel', 'mainStore', 'branchStore']

/** Asks owners to renew their enterprise when its paid period has ended. */
export function PastDueRenewPrompt({ merchantData, waits = false }: Props) {
  const [isClosed, setClosed] = useState(waits)
  useListen(FEE_PAID, () => setClosed(true))
  useListen('showPastDuePay', () => setClosed(false))
  const { code, merchantType = '', status, merchantTypeStatus = status } = merchantData ?? {}
  if (isClosed || !code || code !== d.user?.merchantCode || merchantTypeStatus !== MERCHANT_STATUS_PASTDUE)
    return null
  const name = NAMED_TYPES.includes(merchantType) ? getMerchantTypeName(merchantType) : '企业'
  const buttons = [
    { label: '立即续费', color: colors.main, onPress: () => merchantRenewPage() },
    { label: '关闭', color: colors.muted, onPress: () => setClosed(true) },
  ]
  return (
    <View style={styles.layer}>
      <DialogCard title="提示" buttons={buttons}>
        <DialogText>{`您的${name}入驻时间已到期，为了不影响您继续使用请及时续费`}</DialogText>
      </DialogCard>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
})
