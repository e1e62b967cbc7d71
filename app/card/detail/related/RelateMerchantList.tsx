import MapPin from 'lucide-react-native/icons/map-pin'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { RelatableEnterprise } from '../../../core/calls/cardConfig'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { cardService } from '../cardApi'
import { isOwnEnterprise } from '../cardDetailHelpers'
import { hasEnterprise } from '../cardFacts'
import { clerkConfigApi } from './clerkConfigApi'
import { RelateEnterprisePopup } from './RelateEnterprisePopup'

interface State {
  status: 'loading' | 'content' | 'empty' | 'error'
  leader: ClerkCard | null
  asked: RelatableEnterprise | null
}

/** The user relates enterprises to his leading card: that of his own enterprise, else his first. */
export default class RelateMerchantList extends BaseScreen<object, State> {
  state: State = { status: 'loading', leader: null, asked: null }
  private list = createRef<CYListHandle<RelatableEnterprise>>()
  private searchValue = ''

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const answer = await this.latest(cardService.clerk_mine_list(0, 200, ''))
    if (!answer?.success) return this.setState({ status: 'error' })
    const usable = answer.data.filter(card => card.status === 1 && hasEnterprise(card))
    const leader = usable.find(isOwnEnterprise) ?? usable[0] ?? null
    this.setState({ leader, status: leader ? 'content' : 'empty' })
  }

  private loadPage = async (index: number) =>
    (
      await clerkConfigApi.getMerchantListOfClerk({
        index,
        searchValue: this.searchValue,
        leaderClerkId: this.state.leader!.id,
      })
    ).list

  private search = (text: string) => {
    this.searchValue = text
    this.list.current?.initRequestNetworkData(true)
  }

  private confirm = async () => {
    const { asked, leader } = this.state
    if (!asked || !leader) return
    this.setState({ asked: null })
    const relation = { merchantCodes: [asked.merchantCode], leaderClerkId: leader.id }
    try {
      await (asked.isRelated
        ? clerkConfigApi.delectMerchantOfClerk(relation)
        : clerkConfigApi.updateRelateMerchantListOfClerk(relation))
      toast(asked.isRelated ? '已取消关联' : '关联成功')
      this.list.current?.initRequestNetworkData()
    } catch (message) {
      toast(asked.isRelated ? '取消关联失败' : String(message))
    }
  }

  private renderRow = ({ item }: { item: RelatableEnterprise }) => (
    <Press onPress={() => this.setState({ asked: item })} style={styles.row}>
      <View style={styles.line}>
        <AppText numberOfLines={1} style={[type.title, styles.fill]}>
          {item.merchantName}
        </AppText>
        <AppText style={styles.state}>{item.isRelated ? '已关联' : '未关联'}</AppText>
      </View>
      <AppText style={type.body}>{item.position}</AppText>
      <View style={styles.line}>
        <MapPin size={w1(13)} color={colors.hint} />
        <AppText numberOfLines={1} style={[styles.grey, styles.fill]}>
          {item.addr}
        </AppText>
      </View>
    </Press>
  )

  renderContentView() {
    const { status, leader, asked } = this.state
    return (
      <>
        <Page
          title="关联企业"
          back={this.getBackView()}
          header={<SearchBar search={this.search} autoFocus={false} />}
          status={status}
          onRetry={this.load}
          emptyText="还没有可关联的名片"
          scroll={false}
        >
          {leader && (
            <>
              <AppText
                style={[styles.grey, styles.section]}
              >{`关联到“${leader.merchantName}”的名片`}</AppText>
              <CYList ref={this.list} requestNetworkData={this.loadPage} renderIndexPath={this.renderRow} />
            </>
          )}
        </Page>
        <RelateEnterprisePopup
          visible={Boolean(asked)}
          subName={asked?.merchantName}
          {...(asked?.isRelated && { title: '取消关联', tipName: '取消后名片上不再显示该企业' })}
          handleClose={() => this.setState({ asked: null })}
          handleComfire={this.confirm}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: w1(16), paddingVertical: w1(10) },
  row: {
    gap: w1(4),
    padding: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  fill: { flex: 1 },
  grey: { ...type.note, color: colors.muted },
  state: {
    ...type.note,
    paddingHorizontal: w1(6),
    paddingVertical: w1(2),
    borderRadius: radius.tag,
    color: colors.muted,
    backgroundColor: colors.sunken,
  },
})
