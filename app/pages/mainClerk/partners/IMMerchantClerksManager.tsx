import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { clerkConfigApi } from '../../../card/detail/related/clerkConfigApi'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { POSITION_EDIT } from '../../../core/calls/cardConfig'
import { keptPartners } from '../../../core/cards/partnerCache'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useFields } from '../../../core/hooks/useFields'
import { useReturn } from '../../../core/hooks/useReturn'
import { useScreen } from '../../../core/hooks/useScreen'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { ClerkCard } from '../../../core/types/card'
import { queue } from '../../../core/utils/queue'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { usePager } from '../../../large_list/usePager'
import { api } from '../api'
import { navClerkDetail } from '../parts/addressBookUtils'
import { CardRow } from '../parts/CardRow'
import { LetterList } from '../parts/LetterList'
import { MemberMenu } from '../parts/MemberMenu'
import { MemberSearch, SEARCH_HEIGHT } from './MemberSearch'
import { OWNER_ROWS_HEIGHT, OwnerRows, type Switches } from './OwnerRows'
import { completeGroup, loadPartners, STAFF_CHANGES } from './partnerList'
import { usePartnerInvitation } from './usePartnerInvitation'

interface Params {
  /** The card from which the user comes. */
  data?: Partial<ClerkCard>
  /** The viewer manages the enterprise. */
  showHead?: boolean
  /** An enterprise that he manages by delegation. */
  permissionCode?: string | null
}

const nameOf = (card: ClerkCard) => card.name

const ALL_OFF: Switches = { allowSee: 0, allowAudit: 0, switchStatus: 0 }

/** The partners of one enterprise by letter; its owner also sets what they may do, and invites more. */
export default function IMMerchantClerksManager({ data, showHead, permissionCode }: Params) {
  const { latest } = useScreen()
  const code = permissionCode || data?.merchantCode || d.user?.merchantCode || ''
  const isOwner = Boolean(showHead && !permissionCode)
  const filter = useRef('')
  /** Only the first load covers the screen: a word can be corrected while it is searched for. */
  const [hasSearched, setSearched] = useState(false)
  /** What the platform has answered. A switch that could not be loaded is missing. */
  const [saved, setSaved] = useFields<Partial<Switches>>({})
  /** Until the first answer all switches show as off. */
  const [isAnswered, setAnswered] = useState(false)
  /** What the owner has chosen, as long as the platform has not answered to all of it. */
  const [chosen, setChosen] = useState<Partial<Switches>>({})
  const switches = { ...(!isAnswered && ALL_OFF), ...saved, ...chosen }
  const [inOrder] = useState(queue)
  const newestChange = useRef<object | null>(null)
  const [applyCount, setApplyCount] = useState(msgCenterClerkCount.getClerkApplyCount)
  /** How many partners the viewer has recruited himself. */
  const [recruited, setRecruited] = useState(0)
  const [menuOf, setMenuOf] = useState<ClerkCard | null>(null)
  const invitation = usePartnerInvitation()

  const { pager, paging } = usePager<ClerkCard>(async () => {
    const text = filter.current
    if (!code) return { rows: [], last: true }
    const loaded = await loadPartners(code, text)
    if (loaded && !text && isOwner) completeGroup(loaded.rows)
    return loaded
  })

  const loadSettings = async () => {
    if (!code) return
    // In order, so that no answer is older than a switch that the owner has turned.
    const asked = inOrder(() =>
      Promise.all([
        api.getPartnerSettings(code),
        clerkConfigApi.getPermissionByChangeStaffPosition({ merchantCode: code }),
        clerkConfigApi.countByParentUserIdAndCode({ merchantCode: code, userId: d.user?.id ?? '' }),
      ]),
    )
    const [settings, config, recruits] = (await latest(asked)) ?? []
    if (settings) setAnswered(true)
    if (settings?.success) setSaved(settings.data)
    if (config?.success)
      setSaved({
        switchStatus: config.data.find(one => one.code === POSITION_EDIT)?.value === '0' ? 0 : 1,
      })
    if (recruits?.success) setRecruited(recruits.data)
  }

  useMount(async () => {
    loadSettings()
    const { list } = await keptPartners(code)
    if (list && !pager.paging.answered) pager.setItems(list)
  })

  const load = async () => {
    await Promise.all([pager.refresh(), loadSettings()])
  }
  useListen('msgCenter_clerkApplyCount', setApplyCount)
  useListen(STAFF_CHANGES, load)
  // It also tells of those who join without a review, or have left.
  useListen('clerkApply', load)
  // The owner's own card, which stands among the others, leads to these switches again.
  useReturn(loadSettings)

  const setSwitch = async (name: keyof Switches, value: Flag) => {
    const change = { [name]: value }
    newestChange.current = change
    setChosen(now => ({ ...now, ...change }))
    const { success, message } = await inOrder(() =>
      name === 'switchStatus'
        ? clerkConfigApi.changePermissionByStaffPosition({ merchantCode: code, value })
        : api.setPartnerSettings(change),
    )
    if (success) setSaved(change)
    else toast(message)
    if (newestChange.current === change) setChosen({})
    // Only the answer may have been lost.
    if (!success) loadSettings()
  }

  const search = (text: string) => {
    setSearched(true)
    const isOther = text !== filter.current
    filter.current = text
    pager.refresh(isOther)
  }

  const isEmpty = !paging.items.length
  const isLoading = isEmpty && Boolean(paging.running) && !hasSearched
  const header = (
    <>
      <MemberSearch placeholder="搜索合伙人" onSearch={search} />
      {isOwner && (
        <OwnerRows
          switches={switches}
          onSwitch={setSwitch}
          applyCount={applyCount}
          onInvite={() => invitation.invite(code)}
        />
      )}
      {isEmpty && !isLoading && (
        <EmptyArea
          paging={paging}
          onRetry={load}
          renderEmpty={() => <EmptyView picture="card" noticeString="暂无名片！" />}
        />
      )}
    </>
  )
  return (
    <>
      <Page
        title={showHead ? '旗下精英' : '企业同事'}
        back
        right={recruited > 0 && <AppText style={styles.recruited}>{`我邀请了${recruited}人`}</AppText>}
        scroll={false}
        status={invitation.isBusy || isLoading ? 'loading' : 'content'}
      >
        <LetterList
          items={paging.items}
          nameOf={nameOf}
          renderItem={card => (
            <CardRow
              card={card}
              lines={[card.phone, card.position]}
              isBare={!showHead && switches.allowSee !== 1}
              onPress={navClerkDetail}
              onMore={setMenuOf}
            />
          )}
          header={header}
          headerHeight={SEARCH_HEIGHT + (isOwner ? OWNER_ROWS_HEIGHT : 0) + (isEmpty ? w1(440) : 0)}
          onRefresh={load}
        />
        <MemberMenu card={menuOf} onClose={() => setMenuOf(null)} />
      </Page>
      {invitation.panel}
    </>
  )
}

const styles = StyleSheet.create({ recruited: { ...type.note, marginRight: w1(16), color: colors.muted } })
