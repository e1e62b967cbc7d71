import Flame from 'lucide-react-native/icons/flame'
import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openChat } from '../../../core/routing/chat'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { ProductAgent } from '../../../core/types/agency'
import type { Enterprise } from '../../../core/types/enterprise'
import { toSource } from '../../../core/utils/mediaAddress'
import { GoodsRow } from '../../row/GoodsRow'
import { OptionButtonView } from '../../row/OptionButtonView'
import type { RowMenuState } from '../../row/RowMenu'
import { RowTag } from '../../row/RowTag'
import { closing } from '../../row/SourceRow'
import { dismissAgent, quitBrand, switchOneClick } from './relationCommands'

interface Props {
  data?: ProductAgent
  /** "Agent": the brand looks at one of its agents. Otherwise an agent looks at one of its brands. */
  state: 'Agent' | 'ApplyList'
  /** The brand, where it is not the user's own enterprise. */
  merchantData?: Partial<Enterprise>
  menu?: RowMenuState
}

/** The relation between a brand and an agent, from either side. Without a record its buttons do nothing. */
export function AgencyApplyItem({ data, state, merchantData, menu }: Props) {
  const isBrandView = state === 'Agent'
  const other: Partial<Enterprise> = (isBrandView ? data?.agent : (data?.store ?? data?.product?.store)) ?? {}
  const act = (action: (record: ProductAgent) => void) => closing(menu, () => data && action(data))
  const openHome = act(({ agentCode, storeCode }) =>
    openView('GuideRealEstate', {
      userId: d.user?.id,
      code: isBrandView ? agentCode : storeCode,
      tagCode: other.tagCode,
    }),
  )
  const openRecords = act(record =>
    openView(isBrandView ? 'MerchantsChannelProxyRecord' : 'GroupApplicationForAgencyApply', {
      data: record,
    }),
  )
  const dismiss = act(record => dismissAgent(record, merchantData?.code || d.user?.merchantCode || ''))
  return (
    <GoodsRow
      onPress={openHome}
      buttons={
        <>
          {isBrandView && <OptionButtonView status="取消代理权" optionHandle={dismiss} />}
          <OptionButtonView
            status={isBrandView ? '联系代理' : '联系厂家'}
            optionHandle={act(() => openChat(other.userId))}
          />
          <OptionButtonView
            status={isBrandView ? '代理记录' : '待编辑货源'}
            pas="main"
            optionHandle={openRecords}
          />
        </>
      }
      menu={isBrandView ? undefined : menu}
      menuEntries={[
        { label: data?.agentAll ? '取消一键代理' : '开启一键代理', onPress: act(switchOneClick) },
        { label: '退出代理', isDanger: true, onPress: act(quitBrand) },
      ]}
    >
      <View style={styles.body}>
        <NetImage
          source={toSource(other.headimg || other.bgUrls?.[0])}
          width={w1(90)}
          height={w1(90)}
          borderRadius={radius.control}
        />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.title}>
            {other.name ?? '企业名称'}
          </AppText>
          <View style={styles.line}>
            <MapPin size={w1(12)} color={colors.hint} />
            <AppText numberOfLines={1} style={styles.fact}>
              {other.addr}
            </AppText>
          </View>
          <View style={styles.line}>
            <Flame size={w1(12)} color={colors.price} />
            <AppText style={styles.fact}>{`${other.hot ?? 0} · 订单量 ${data?.orderNum ?? 0}`}</AppText>
          </View>
          <View style={styles.line}>
            <RowTag text={other.tagName} color={colors.main} />
            {Boolean(data?.agentAll) && <RowTag text="已开启一键代理" />}
          </View>
        </View>
      </View>
    </GoodsRow>
  )
}

const styles = StyleSheet.create({
  body: { flexDirection: 'row', gap: w1(10) },
  texts: { flex: 1, height: w1(90), justifyContent: 'space-between' },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  fact: { ...type.note, flexShrink: 1, color: colors.muted },
})
