import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { Row, Section } from '../../component/form/rows'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { d } from '../../core/state'
import type { Enterprise } from '../../core/types/enterprise'
import { getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { distance } from '../../core/utils/places'
import { numChangeAuto } from '../../core/utils/texts'
import { DotMenuButton } from '../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../switch/quick/quickFunctionNav'
import { TOOLKIT_AGREEMENT } from '../parts/agreements'
import { AddedServicesList } from './AddedServicesList'
import { CheckinRulesPopup } from './CheckinRulesPopup'
import { FeeAgreement, FeeCodes, FeePayment, FeeSummary } from './feeBlocks'
import { type CouponParams, priceText } from './feeRules'
import { MembershipPeriodCard } from './MembershipPeriodCard'
import { RenewalOrder } from './RenewalOrder'

const NAMED_TYPES = ['channel', 'ultimate']

function EnterpriseCard({ enterprise, badge }: { enterprise: Omit<Enterprise, 'status'>; badge: string }) {
  const { name, hot, lng, lat, hotRankLocal, tagRankLocal } = enterprise
  return (
    <Section>
      <View style={styles.card}>
        <NetImage
          source={{ uri: getMerchantInfoHeadimg(enterprise) }}
          width={w1(72)}
          height={w1(72)}
          borderRadius={radius.control}
        />
        <View style={styles.facts}>
          <View style={styles.name}>
            <AppText numberOfLines={1} style={[type.title, { flexShrink: 1 }]}>
              {name}
            </AppText>
            {Boolean(badge) && <AppText style={styles.badge}>{badge}</AppText>}
          </View>
          <AppText
            style={styles.fact}
          >{`热度 ${numChangeAuto(hot)}　${distance(lng, lat, d.lng, d.lat)}`}</AppText>
          <AppText
            style={styles.fact}
          >{`本地排名${hotRankLocal ?? ''} | 行业排名${tagRankLocal ?? ''}`}</AppText>
        </View>
      </View>
    </Section>
  )
}

/** Renews the membership for the enterprise's present type. */
export default gated(function MerchantRenew(params: CouponParams) {
  const screen = useScreen()
  const [state, order] = useModel(() => new RenewalOrder(screen, params))
  const { status, enterprise, bought, services, fee } = state
  const quick = useRef<QuickFunctionPopupHandle>(null)
  useMount(order.start)
  useReturn(order.comeBack)
  const badge = fee && NAMED_TYPES.includes(fee.merchantType) ? getMerchantTypeName(fee.merchantType) : ''
  return (
    <FormPage
      title="企业续费"
      back
      right={<DotMenuButton callBack={() => quick.current?.showQuick()} />}
      status={status}
    >
      {enterprise && <EnterpriseCard enterprise={enterprise} badge={badge} />}
      <MembershipPeriodCard merchantData={enterprise} havePayServicesList={bought} />
      <AddedServicesList servicesList={services} onPressSelect={order.toggleService} />
      <Section title="续费信息">
        <Row
          label={`续费${fee ? badge || '企业' : ''}`}
          value={fee && !state.isFeeFailed ? priceText(fee) : ''}
        />
        <FeeCodes order={order} ticketLabel="使用充值券续费" />
        <FeePayment order={order} />
      </Section>
      <FeeSummary order={order} title="续费金额" />
      <CheckinRulesPopup />
      <BigButton label="确定续费" onPress={order.submit} />
      {services.length > 0 && <FeeAgreement order={order} links={[TOOLKIT_AGREEMENT]} />}
      <QuickFunctionPopup ref={quick} routerType={quickFunctionKeys.RENEW} />
    </FormPage>
  )
})

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: w1(12), paddingVertical: w1(12) },
  facts: { flex: 1, justifyContent: 'space-between' },
  name: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  badge: {
    ...type.tiny,
    flexShrink: 0,
    paddingHorizontal: w1(4),
    borderRadius: radius.tag,
    color: colors.onMain,
    backgroundColor: colors.main,
  },
  fact: { ...type.note, color: colors.muted },
})
