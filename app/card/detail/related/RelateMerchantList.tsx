import MapPin from 'lucide-react-native/icons/map-pin'
import { useCallback, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { RelatableEnterprise } from '../../../core/calls/cardConfig'
import { ask } from '../../../core/dialog'
import { useAnswer } from '../../../core/hooks/useAnswer'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { wholeList } from '../../../core/wholeList'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { cardService } from '../cardApi'
import { isOwnEnterprise } from '../cardDetailHelpers'
import { companyOf, hasEnterprise } from '../cardFacts'
import { clerkConfigApi } from './clerkConfigApi'

const usableIn = (cards: ClerkCard[]) => cards.filter(card => card.status === 1 && hasEnterprise(card))

/** The user relates enterprises to his leading card: that of his own enterprise, else his first. */
export default function RelateMerchantList() {
  const list = useRef<CYListHandle<RelatableEnterprise>>(null)
  const searchValue = useRef('')
  const cards = useAnswer(() => wholeList(skip => cardService.clerk_mine_list(skip, 200, '')))
  const usable = usableIn(cards.data ?? [])
  const leader = usable.find(isOwnEnterprise) ?? usable[0]
  const company = leader && companyOf(leader)
  const leaderClerkId = leader?.id

  // The list loads anew whenever it gets another function.
  const loadPage = useCallback(
    async (index: number) => {
      const query = { index, searchValue: searchValue.current, leaderClerkId }
      return (await clerkConfigApi.getMerchantListOfClerk(query)).list
    },
    [leaderClerkId],
  )

  const search = (text: string) => {
    searchValue.current = text
    list.current?.initRequestNetworkData(true)
  }

  const toggle = async ({ merchantCode, isRelated }: RelatableEnterprise) => {
    const relation = { merchantCodes: [merchantCode], leaderClerkId }
    try {
      await (isRelated
        ? clerkConfigApi.delectMerchantOfClerk(relation)
        : clerkConfigApi.updateRelateMerchantListOfClerk(relation))
      toast(isRelated ? '已取消关联' : '关联成功')
      list.current?.reload()
    } catch (message) {
      toast(isRelated ? '取消关联失败' : String(message))
    }
  }

  const askToToggle = (enterprise: RelatableEnterprise) => {
    const [title, hint] = enterprise.isRelated
      ? ['取消关联', '取消后名片上不再显示该企业']
      : ['关联企业', '关联后可手动取消关联']
    ask({
      title,
      description: enterprise.merchantName,
      hint,
      buttons: [
        { label: enterprise.isRelated ? '再想想' : '取消' },
        { label: '确定', onPress: () => toggle(enterprise) },
      ],
      onDismiss: () => {},
    })
  }

  const renderRow = ({ item }: { item: RelatableEnterprise }) => (
    <Press onPress={() => askToToggle(item)} style={styles.row}>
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

  return (
    <Page
      title="关联企业"
      back
      header={<SearchBar search={search} autoFocus={false} bShowRightView />}
      status={cards.status === 'content' && !leader ? 'empty' : cards.status}
      onRetry={cards.reload}
      emptyText="还没有可关联的名片"
      scroll={false}
    >
      {leader && (
        <>
          <AppText style={[styles.grey, styles.section]}>
            {company ? `关联到“${company}”的名片` : '关联到您的名片'}
          </AppText>
          <CYList ref={list} requestNetworkData={loadPage} renderIndexPath={renderRow} />
        </>
      )}
    </Page>
  )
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
