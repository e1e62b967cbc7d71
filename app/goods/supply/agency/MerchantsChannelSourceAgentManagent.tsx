import CircleAlert from 'lucide-react-native/icons/circle-alert'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../component/icons'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { isLost, whyFailed } from '../../../core/answer'
import { agencyCalls } from '../../../core/calls/agency'
import { emit } from '../../../core/events'
import { isChannelStatus } from '../../../core/merchantTypes'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { SourceRecord } from '../../../core/types/source'
import { toSource } from '../../../core/utils/mediaAddress'
import { type ActingParams, actingCode } from '../../acting'
import { askToEnd } from '../../agency/askToEnd'
import { AgentGoodsItem } from '../../agent/AgentGoodsItem'
import { EMPTY_LIST, PagedRows, usePages } from '../../list/PagedRows'
import { type AgentEvents, supplyCalls } from '../calls'

const { getAgentEventPage, productAgentReject } = service({ ...supplyCalls, ...agencyCalls })

export interface SourceAgentsParams extends ActingParams {
  data?: SourceRecord
}

interface AgentProps {
  data: AgentEvents
  onCancel: () => void
}

/** An agent with its goods on sale. */
function SourceAgent({ data, onCancel }: AgentProps) {
  const { agentCode, agentName, agentUrls, storeUrls, events } = data
  const openHome = () => agentCode && openView('GuideRealEstate', { userId: d.user?.id, code: agentCode })
  return (
    <View testID="sourceAgent">
      <View style={styles.head}>
        <Press onPress={openHome} style={styles.agent}>
          <NetImage
            source={toSource(agentUrls?.[0] ?? storeUrls?.[0])}
            width={w1(28)}
            height={w1(28)}
            borderRadius={w1(14)}
          />
          <AppText numberOfLines={1} style={styles.name}>
            {agentName}
          </AppText>
          <ChevronRightIcon />
        </Press>
        <Press onPress={onCancel} style={styles.cancel}>
          <CircleAlert size={w1(14)} color={colors.danger} />
          <AppText style={[type.note, { color: colors.danger }]}>取消代理权</AppText>
        </Press>
      </View>
      {events?.map(goods => (
        <AgentGoodsItem key={goods.code} data={goods} />
      ))}
    </View>
  )
}

/** The agents of one source, each with its goods on sale. */
export default function MerchantsChannelSourceAgentManagent(params: SourceAgentsParams) {
  const [source] = useState(params.data ?? d.relevantData)
  const [mayLoad] = useState(() => Boolean(source && (params.permissionCode || isChannelStatus())))
  const [isBusy, setBusy] = useState(false)
  const pages = usePages(
    pageIndex =>
      getAgentEventPage({
        pageIndex,
        pageLimit: 10,
        productCode: source!.code,
        sourceType: 'agent',
        statuses: '[1]',
        storeCodeExc: actingCode(params),
        typeCodes: '',
      }),
    { autoLoad: mayLoad },
  )

  const cancelAgent = ({ agentCode, productCode }: AgentEvents) => {
    const send = async () => {
      setBusy(true)
      const answer = await productAgentReject({ agentCode, productCode })
      setBusy(false)
      toast(answer.success ? '取消代理成功' : `取消代理失败，${whyFailed(answer.message)}`)
      // Also after a refusal: the agent may have left. Without a network the lists stay.
      if (isLost(answer)) return
      emit('GroupForAgency')
      pages.pager.renew()
    }
    if (agentCode) askToEnd('是否取消该货源的代理', { agentCode, productCode }, send, '确认')
  }

  const status = isBusy ? 'loading' : 'content'
  return (
    <Page title="代理在售" back status={mayLoad ? status : 'empty'} emptyText={EMPTY_LIST} scroll={false}>
      <PagedRows
        {...pages}
        renderItem={row => <SourceAgent data={row} onCancel={() => cancelAgent(row)} />}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  head: { height: w1(44), flexDirection: 'row', gap: w1(12), paddingHorizontal: w1(20) },
  agent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.strong, flexShrink: 1 },
  cancel: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
})
