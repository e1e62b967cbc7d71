import CircleAlert from 'lucide-react-native/icons/circle-alert'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { StrokeArrowIcon } from '../../../component/icons'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { agencyCalls } from '../../../core/calls/agency'
import { emit } from '../../../core/events'
import { isChannelStatus } from '../../../core/merchantTypes'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { SourceRecord } from '../../../core/types/source'
import { AlertDialog } from '../../../core/utils/alerts'
import { toSource } from '../../../core/utils/mediaAddress'
import { BaseScreen } from '../../../shell/BaseScreen'
import { type ActingParams, actingCode } from '../../acting'
import { AgentGoodsItem } from '../../agent/AgentGoodsItem'
import { EMPTY_LIST, PagedRows, pagerOf } from '../../list/PagedRows'
import { type AgentEvents, supplyCalls } from '../calls'

const { getAgentEventPage, productAgentReject } = service({ ...supplyCalls, ...agencyCalls })

export interface SourceAgentsParams extends ActingParams {
  data?: SourceRecord
}

/** The agents of one source, each with its goods on sale. */
export default class MerchantsChannelSourceAgentManagent extends BaseScreen<
  SourceAgentsParams,
  { isBusy: boolean }
> {
  state = { isBusy: false }
  private source = this.params.data ?? d.relevantData
  private mayLoad = Boolean(this.source && (this.params.permissionCode || isChannelStatus()))
  private pager = pagerOf(
    pageIndex =>
      getAgentEventPage({
        pageIndex,
        pageLimit: 10,
        productCode: this.source!.code,
        sourceType: 'agent',
        statuses: '[1]',
        storeCodeExc: actingCode(this.params),
        typeCodes: '',
      }),
    () => this.forceUpdate(),
  )

  componentDidMount() {
    if (this.mayLoad) this.pager.refresh()
  }

  private cancelAgent({ agentCode, productCode }: AgentEvents) {
    const send = async () => {
      this.setState({ isBusy: true })
      const { success, message } = await productAgentReject({ agentCode, productCode })
      this.setState({ isBusy: false })
      if (!success) return toast(`取消代理失败，${message}`)
      toast('取消代理成功')
      emit('GroupForAgency')
      this.pager.refresh()
    }
    if (agentCode) AlertDialog('提示', '是否取消该货源的代理', send, null, '确认')
  }

  private renderAgent = (row: AgentEvents) => {
    const { agentCode, agentName, agentUrls, storeUrls, events } = row
    const openHome = () =>
      agentCode && this.openView('GuideRealEstate', { userId: d.user?.id, code: agentCode })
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
            <StrokeArrowIcon />
          </Press>
          <Press onPress={() => this.cancelAgent(row)} style={styles.cancel}>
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

  renderContentView() {
    const status = this.state.isBusy ? 'loading' : 'content'
    return (
      <Page
        title="代理在售"
        back={this.getBackView()}
        status={this.mayLoad ? status : 'empty'}
        emptyText={EMPTY_LIST}
        scroll={false}
      >
        <PagedRows pager={this.pager} renderItem={this.renderAgent} />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  head: { height: w1(44), flexDirection: 'row', gap: w1(12), paddingHorizontal: w1(20) },
  agent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.strong, flexShrink: 1 },
  cancel: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
})
