import Flame from 'lucide-react-native/icons/flame'
import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { isLost, whyFailed } from '../../../core/answer'
import { agencyCalls } from '../../../core/calls/agency'
import { emit } from '../../../core/events'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ProductAgent } from '../../../core/types/agency'
import { AlertDialog } from '../../../core/utils/alerts'
import { toSource } from '../../../core/utils/mediaAddress'
import { ApplicationCard } from './ApplicationCard'

const { productAgentSetStatus } = service(agencyCalls)

const decide = ({ code }: ProductAgent, verb: '接受' | '拒绝', status: '2' | '3') =>
  AlertDialog('提示', `是否确认${verb}此代理`, async () => {
    if (!d.user) return
    const answer = await productAgentSetStatus({ productAgentCode: code, status })
    toast(answer.success ? `${verb}代理成功` : `${verb}代理失败，${whyFailed(answer.message)}`)
    // Also after a refusal: an earlier try may have arrived. Without a network the lists stay.
    if (isLost(answer)) return
    emit('ProductSourceApply')
    emit('ProductSource')
    emit('productAgentSuccess')
  })

const openHome = ({ agent, agentCode }: ProductAgent) => {
  if (d.user && agent)
    openView('GuideRealEstate', { userId: d.user.id, code: agentCode, tagCode: agent.tagCode })
}

/** An enterprise that asks to sell one of the brand's sources. */
export function AgencyRequestItem({ data }: { data?: ProductAgent | null }) {
  if (!data) return null
  const agent: Partial<ProductAgent['agent']> = data.agent ?? {}
  return (
    <ApplicationCard
      accept={{ label: '接受代理', onPress: () => decide(data, '接受', '2') }}
      refuse={{ label: '忽略', onPress: () => decide(data, '拒绝', '3') }}
      onPress={() => openHome(data)}
    >
      <NetImage
        source={toSource(agent.headimg || agent.bgUrls?.[0])}
        width={w1(64)}
        height={w1(64)}
        borderRadius={radius.control}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <AppText numberOfLines={2} style={styles.name}>
            {agent.name}
          </AppText>
          <AppText style={styles.badge}>{agent.tagName || '默认'}</AppText>
        </View>
        <View style={styles.line}>
          <MapPin size={w1(12)} color={colors.hint} />
          <AppText numberOfLines={1} style={styles.fact}>
            {agent.addr}
          </AppText>
        </View>
        <View style={styles.line}>
          <Flame size={w1(12)} color={colors.price} />
          <AppText style={styles.fact}>{agent.hot ?? 0}</AppText>
          <View style={styles.separator} />
          <AppText style={styles.fact}>{`本地排名 ${agent.hotRankLocal ?? 0}`}</AppText>
          <View style={styles.separator} />
          <AppText style={styles.fact}>{`行业排名 ${agent.tagRankLocal ?? 0}`}</AppText>
        </View>
        {Boolean(data.product?.name) && (
          <AppText numberOfLines={1} style={styles.source}>{`申请代理：${data.product.name}`}</AppText>
        )}
      </View>
    </ApplicationCard>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(5) },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: w1(6) },
  name: { ...type.strong, flex: 1 },
  badge: {
    ...type.tiny,
    paddingHorizontal: w1(6),
    paddingVertical: w1(2),
    borderRadius: radius.tag,
    color: colors.main,
    backgroundColor: colors.mainSoft,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  fact: { ...type.note, flexShrink: 1, color: colors.muted },
  separator: { width: 1, height: w1(10), marginHorizontal: w1(2), backgroundColor: colors.line },
  source: { ...type.note, color: colors.text },
})
