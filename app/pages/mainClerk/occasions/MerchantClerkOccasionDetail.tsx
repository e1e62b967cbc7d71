import { useRef, useState } from 'react'
import { View } from 'react-native'
import { TEMPORARY } from '../../../card/detail/cardFacts'
import { BigButton } from '../../../component/buttons/BigButton'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page, PageFoot } from '../../../component/layout/Page'
import type { Answer } from '../../../core/call'
import { emit } from '../../../core/events'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useReturn } from '../../../core/hooks/useReturn'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Occasion, OccasionInfo, OccasionListEntry, OccasionMember } from '../../../core/types/occasion'
import { AlertDialog } from '../../../core/utils/alerts'
import { loadedRows, PagerList } from '../../../large_list/PagerList'
import { useQueryPager } from '../../../large_list/useQueryPager'
import { api, isInForce, ofThisUser, PAGE_SIZE } from '../api'
import { common } from '../parts/common'
import { SideColumn } from '../parts/SideColumn'
import { EnterpriseTips } from './EnterpriseTips'
import { keepMemberHeads, loadMembers } from './memberHeads'
import { CollectBar, MEMBER_HEIGHT, OccasionMemberItem } from './OccasionMemberItem'
import { menuEntriesOf, whyNotCollectable } from './rules'

export interface OccasionDetailParams {
  /** An occasion, or the entry of a list that holds it. */
  data?: Occasion | OccasionListEntry
  groupId?: string
}

/** What is known before the platform answers. The id of an entry is the user's membership. */
const infoIn = (data: OccasionDetailParams['data']): Partial<OccasionInfo> => {
  if (!data) return {}
  return 'situation' in data && data.situation
    ? { situation: data.situation, relationId: data.id }
    : { situation: data as Occasion }
}

/** Those of `members` who are not among `others`. */
const besides = (members: OccasionMember[], others: OccasionMember[]) =>
  members.filter(({ clerkId }) => !others.some(other => other.clerkId === clerkId))

/** The members of an occasion, whose cards can be opened and collected. */
export default function MerchantClerkOccasionDetail({ data, groupId }: OccasionDetailParams) {
  const { latest, after, exitView } = useScreen()
  const [info, setInfo] = useState(infoIn(data))
  const { situation, relationId, count, tags } = info
  const id = groupId ?? infoIn(data).situation?.id ?? ''
  const [tagCode, setTagCode] = useState<string | null>(null)
  /** The members whose cards are marked, in any category; null unless several are being chosen. */
  const [selected, setSelected] = useState<OccasionMember[] | null>(null)
  const [layer, setLayer] = useState<'menu' | 'tips' | null>(null)
  const [isSending, setSending] = useState(false)
  const closeLayer = () => setLayer(null)

  const loadInfo = async () => {
    const answer = await latest(api.getOccasionInfo(id))
    if (!answer?.success) return
    setInfo({ ...infoIn(data), ...answer.data })
    // The last member of the chosen category may have left.
    setTagCode(now => (answer.data.tags?.some(one => one.code === now) ? now : null))
  }
  useMount(loadInfo)
  // The user may have deleted the card with which he took part.
  useReturn(loadInfo)

  const { pager, paging } = useQueryPager(
    tagCode,
    async (tag, page) => {
      const answer = await ofThisUser(loadMembers(id, (page - 1) * PAGE_SIZE, PAGE_SIZE, tag))
      const loaded = answer && loadedRows(answer, PAGE_SIZE)
      if (loaded && page === 1 && !tag) keepMemberHeads(id, loaded.rows)
      return loaded
    },
    'cardCollectionSuccess',
  )

  // Where a whole room joins at once, the phones ask for all who have come in a while together.
  const isBehind = useRef(false)
  useListen('occasionMembers', change => {
    if (change?.groupId !== id || isBehind.current) return
    isBehind.current = true
    after(2000, () => {
      isBehind.current = false
      loadInfo()
      pager.follow()
    })
  })

  /** Shows the loading state during a request, and tells of its failure. */
  const send = async (request: Promise<Answer<null>>) => {
    setSending(true)
    const { success, message } = await request
    setSending(false)
    if (!success) toast(message)
    return success
  }

  const leave = async (request: Promise<Answer<null>>) => {
    const isDone = await send(request)
    // Also after a failure: it may have arrived although its answer was lost.
    emit('MerchantOccasionDel')
    if (isDone) exitView()
  }

  const rename = async (data: Occasion) => {
    const groupName = await openFor('MerchantClerkOccasionEditInfo', { data })
    if (groupName === null) return
    setInfo(now => ({ ...now, situation: { ...data, groupName } }))
  }

  const menuEntries = menuEntriesOf(Boolean(situation && situation.userId === d.user?.id), relationId)
  const chooseEntry = (index: number) => {
    const entry = menuEntries[index]
    closeLayer()
    if (entry === '编辑场合信息' && situation) rename(situation)
    if (entry === '场合二维码')
      openView('MerchantClerkOccasionQrcode', { id, occasionName: situation?.groupName, goBackView: true })
    if (entry === '删除场合')
      AlertDialog('提示', '是否删除该场合', () => leave(api.clerk_situation_delete(id)))
    if (entry === '退出场合' && relationId)
      AlertDialog('提示', '是否退出该场合', () => leave(api.clerk_situation_quit(relationId)))
  }

  const openMember = (member: OccasionMember) => {
    const { clerk } = member
    if (!clerk) return
    const isOwn = !clerk.userId || clerk.userId === d.user?.id
    if (clerk.merchantCode === TEMPORARY) {
      if (!isOwn || isInForce()) return toast('该临时名片不能查看！')
      setLayer('tips')
      return toast('临时名片不能查看，可入驻企业或申请名片！')
    }
    if (isOwn) openView('MerchantClertDetail', { data: clerk, isMine: true })
    else openView('MerchantCardHolderDetails', { Occasiondata: { ...member, clerk }, allowUnfollow: true })
  }

  const pressMember = (member: OccasionMember) => {
    if (!selected) return openMember(member)
    const refusal = whyNotCollectable(member, d.user?.id)
    if (refusal) return toast(refusal)
    const others = besides(selected, [member])
    setSelected(others.length < selected.length ? others : [...selected, member])
  }

  const isCollectable = (member: OccasionMember) => member.clerk && !whyNotCollectable(member, d.user?.id)
  const markAll = () => {
    const shown = paging.items.filter(isCollectable)
    setSelected([...besides(selected ?? [], shown), ...shown])
  }
  const collect = async () => {
    // The list may know by now that a marked card has been collected elsewhere.
    const cards = (selected ?? [])
      .map(member => paging.items.find(one => one.clerkId === member.clerkId) ?? member)
      .filter(isCollectable)
      .map(({ merchantCode, clerkId }) => ({ merchantCode, clerkId }))
    if (!cards.length) return toast('请选择要收藏的名片！')
    if (!(await send(api.clerk_situation_add_foreach(cards)))) return
    toast('收藏成功')
    setSelected(null)
    emit('cardCollectionSuccess')
  }

  const foot = selected ? (
    <CollectBar onAll={markAll} onCollect={collect} onCancel={() => setSelected(null)} />
  ) : (
    <PageFoot>
      <BigButton label="批量收藏" onPress={() => setSelected([])} />
    </PageFoot>
  )
  const categories = [{ code: null, name: '全部' }, ...(tags ?? [])]
  return (
    <Page
      title={(situation?.groupName || '场合名称') + (count ? `(${count})` : '')}
      back
      barProps={{ onMore: () => setLayer('menu'), bShowBottomLine: true }}
      scroll={false}
      status={isSending ? 'loading' : 'content'}
      foot={foot}
    >
      <View style={common.columns}>
        <SideColumn
          categories={categories}
          selected={categories.findIndex(one => one.code === tagCode)}
          onSelect={index => setTagCode(categories[index].code)}
        />
        <View style={common.fill}>
          <PagerList
            pager={pager}
            paging={paging}
            onRefresh={() => Promise.all([loadInfo(), pager.refresh()])}
            heightOf={() => MEMBER_HEIGHT}
            emptyText="暂无名片！"
            renderItem={member => (
              <OccasionMemberItem
                member={member}
                selected={Boolean(selected?.some(one => one.clerkId === member.clerkId))}
                onPress={pressMember}
              />
            )}
          />
        </View>
      </View>
      <BottomPopup visible={layer === 'menu'} onClose={closeLayer}>
        <ActionSheet mText={menuEntries} timeOut={300} callback={chooseEntry} />
      </BottomPopup>
      <EnterpriseTips
        visible={layer === 'tips'}
        onClose={closeLayer}
        onCheckIn={() => openView('MerchantEnter')}
      />
    </Page>
  )
}
