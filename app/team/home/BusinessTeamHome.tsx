import UserPlus from 'lucide-react-native/icons/user-plus'
import UsersRound from 'lucide-react-native/icons/users-round'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { CardInvitation, type CardInvitationHandle } from '../../component/shareModule/CardInvitation'
import { RecruitLayer } from '../../component/shareModule/RecruitLayer'
import { gated } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, type } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { merchantName } from '../../core/merchantTypes'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'
import { AlertDialog } from '../../core/utils/alerts'
import { merchantInfo } from '../api'
import { HelpButton } from '../HelpButton'
import { ownStoreCode } from '../lists'
import { look } from '../look'
import { PartnerBanner } from '../PartnerBanner'
import { SearchEntryBar } from '../ranking/SearchEntryBar'
import { ActionTile } from './ActionTile'
import { mayRecruit, openAdverts } from './openAdverts'
import { TeamManageHomeCustomerBank } from './TeamManageHomeCustomerBank'
import { TeamManageHomeSalesBank } from './TeamManageHomeSalesBank'

const { get_clerk_mine_info } = service(cardCalls)

const TABS = [
  { key: 'customers', name: '最近购买' },
  { key: 'sales', name: '销售榜单' },
]

/** The team's home behind the workbench tab: invitations, and the rankings of customers and partners. */
export default gated(function BusinessTeamHome({ merchantInfo: given }: { merchantInfo?: Enterprise }) {
  const { latest, first } = useScreen()
  const invitation = useRef<CardInvitationHandle>(null)
  const [merchant, setMerchant] = useState(given)
  /** The same record as `merchant`, for a dialog that was opened before it had loaded. */
  const loaded = useRef(given)
  /** Undefined while nobody knows whether the user has one, null if he has none. */
  const [card, setCard] = useState<ClerkCard | null>()
  const [isRecruiting, setRecruiting] = useState(false)

  const loadEnterprise = async (ask = latest) => {
    const answer = await ask(merchantInfo(ownStoreCode()), 'enterprise')
    if (!answer?.success) return
    loaded.current = answer.data
    setMerchant(answer.data)
  }

  const loadCard = async (ask = latest) => {
    setCard(known => known ?? undefined)
    const answer = await ask(get_clerk_mine_info(ownStoreCode()), 'card')
    if (answer?.success) setCard(known => (answer.data?.id ? answer.data : (known ?? null)))
  }

  const load = () => {
    if (ownStoreCode()) Promise.all([loadEnterprise(), loadCard()])
  }
  useMount(load)
  // The user has applied for the card that 邀请客户 needs.
  useListen('MerchantClerkEditContacts', load)

  /** Answers a tap that needs what has not been loaded. */
  const loadAgain = () => {
    if (!ownStoreCode()) return
    toast('正在加载商家数据，请稍后再试！')
    loadEnterprise(first)
    loadCard(first)
  }

  const recruit = () => (merchant ? setRecruiting(mayRecruit(merchant)) : loadAgain())

  const createCard = () => {
    if (loaded.current) openView('MerchantClertApply', { data: loaded.current, isManage: true })
    else loadAgain()
  }

  const inviteCustomer = () => {
    if (invitation.current) invitation.current.handleShareClerk()
    else if (card === undefined && ownStoreCode()) loadAgain()
    else AlertDialog('提示', '您还未创建商家名片，请设置名片后再邀请客户！', createCard)
  }

  return (
    <>
      <Page title="业务团队" back right={<HelpButton />} scroll={false}>
        <View style={look.band}>
          <SearchEntryBar
            placeholder="手机号/名称/企业名称"
            navSearch={() => openView('TeamUserRelationSearch', { code: '', role: 1 })}
          />
        </View>
        <View style={[look.card, styles.functions]}>
          <AppText style={type.strong}>团队功能</AppText>
          <View style={look.row}>
            <ActionTile
              label="邀请团队成员"
              Icon={UsersRound}
              color={colors.main}
              hasDot={d.clerkRead}
              onPress={recruit}
            />
            <ActionTile label="邀请客户" Icon={UserPlus} color={colors.warning} onPress={inviteCustomer} />
          </View>
        </View>
        <View style={[look.fill, look.band]}>
          <TopTabs
            tabs={TABS}
            animated={false}
            barProps={{ style: styles.tabs }}
            renderPage={key =>
              key === 'sales' ? (
                <TeamManageHomeSalesBank onRecruit={recruit} />
              ) : (
                <TeamManageHomeCustomerBank />
              )
            }
          />
        </View>
        <View style={[look.band, styles.banner]}>
          <PartnerBanner label="发布编辑" onPress={() => (merchant ? openAdverts(merchant) : loadAgain())} />
        </View>
      </Page>
      {card && <CardInvitation ref={invitation} card={card} />}
      <RecruitLayer
        visible={isRecruiting}
        onClose={() => setRecruiting(false)}
        merchantCode={ownStoreCode()}
        picture={merchant?.bgUrls?.[0]}
        title={`${merchantName(merchant)}诚邀您的加入！`}
        role={3}
      />
    </>
  )
})

const styles = StyleSheet.create({
  functions: { marginHorizontal: pageMargin, marginVertical: w1(10), gap: w1(12) },
  tabs: { height: w1(54) },
  banner: { paddingHorizontal: w1(15), paddingVertical: w1(8) },
})
