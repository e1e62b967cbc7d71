import CircleCheck from 'lucide-react-native/icons/circle-check'
import ShieldAlert from 'lucide-react-native/icons/shield-alert'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { emptyTypes } from '../../../component/states/emptyTypes'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { merchantCalls } from '../../../core/calls/merchants'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { getCustomerMessage } from '../../../core/routing/customerService'
import { dialHotline } from '../../../core/routing/phone'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'

const { merchantInfo } = service(merchantCalls)

/** Whether the platform has taken the user's enterprise down, why, and how to reach customer service. */
export default function MerchantTakedownDetail() {
  const { latest } = useScreen()
  const [enterprise, setEnterprise] = useState<Enterprise & { reason?: string }>()
  const [hasFailed, setFailed] = useState(false)

  const load = async () => {
    const answer = d.user && (await latest(merchantInfo(d.user.merchantCode ?? '')))
    if (!answer) return
    setFailed(!answer.success)
    if (answer.success) setEnterprise(answer.data)
    else toast('获取商家信息失败')
  }
  useMount(load)

  const hidden = enterprise?.hidden === 1
  const reason = enterprise?.reason
  const Icon = hidden ? ShieldAlert : CircleCheck
  return (
    <Page title="企业下架详情" back backgroundColor={colors.surface}>
      <View style={styles.state}>
        {hasFailed ? (
          <EmptyView emptyType={emptyTypes.ERROR_NETWORK} height="auto" callBack={load} />
        ) : (
          <Icon size={w1(70)} color={hidden ? colors.warning : colors.success} strokeWidth={1.3} />
        )}
        {hidden && Boolean(reason) && (
          <AppText style={styles.reason}>
            <AppText style={styles.star}>*</AppText>
            {reason}
          </AppText>
        )}
      </View>
      <BigButton label="联系客服" type="large" onPress={() => getCustomerMessage()} />
      <View style={styles.second}>
        <BigButton
          label="拨打客服热线"
          type="large"
          backgroundColor={colors.sunken}
          textColor={colors.text}
          onPress={dialHotline}
        />
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', gap: w1(20), padding: w1(32), paddingTop: w1(72) },
  reason: { ...type.body, textAlign: 'center', color: colors.muted },
  star: { color: colors.danger },
  second: { marginTop: -w1(16) },
})
