import Plus from 'lucide-react-native/icons/plus'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import { defaultGroupImage } from '../../../core/appConstants'
import { enterpriseGroupOf, foundGroup } from '../../../core/groups/founding'
import { ImGroupType } from '../../../core/groups/groupRights'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { withSign } from '../../../core/routing/slowOpening'
import { startOpening } from '../../../core/routing/startOpening'
import { d, load as loadKept } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { GROUPS_CHANGED } from '../../../core/types/pushes'
import { pinyin } from '../../../core/utils/pinyin'
import { LongList } from '../../../large_list/LongList'
import { GroupBadge } from '../../GroupBadge'
import { groupPayApi } from '../api'
import { dataOrToast } from '../picker/candidates'
import { PLAIN_ROW_HEIGHT, plainRow } from '../picker/rowStyles'
import { SearchBand } from '../picker/SearchBand'
import { CreateMenuPopup } from './CreateMenuPopup'
import { type Founder, loadFounder } from './createMenu'

const rowHeight = () => PLAIN_ROW_HEIGHT

const isNamed = ({ name = '' }: ImGroup, text: string) =>
  name.includes(text) || pinyin(name).join('').includes(text.toLowerCase())

function GroupRow({ group, onPress }: { group: ImGroup; onPress: () => void }) {
  return (
    <Press onPress={onPress} style={plainRow.row}>
      <Portrait address={group.headimg || defaultGroupImage} size={48} />
      <AppText numberOfLines={2} style={plainRow.name}>
        {group.name}
      </AppText>
      <GroupBadge groupType={group.type ?? -1} isOwn={group.owner === d.user?.id} />
    </Press>
  )
}

/** The groups that the user is in, with a menu to create one. */
export default function IMMyGroupList() {
  const { latest } = useScreen()
  const [status, setStatus] = useState<PageState>('init')
  const [groups, setGroups] = useState<ImGroup[]>([])
  const [founder, setFounder] = useState<Founder>()
  const [text, setText] = useState('')
  const [isMenuOpen, setMenuOpen] = useState(false)
  const [isRefreshing, setRefreshing] = useState(false)
  const hasGroups = useRef(false)

  const loadGroups = async () => {
    const answer = await latest(groupPayApi.huanXinImGroupJoinedgroups(d.user?.id ?? ''))
    if (!answer) return
    if (answer.success) {
      hasGroups.current = true
      setStatus('content')
      setGroups(answer.data)
    } else if (hasGroups.current) toast(answer.message)
    else setStatus('error')
  }

  const load = () => Promise.all([loadGroups(), loadFounder().then(setFounder)])
  useMount(load)
  useListen('GroupCreatedSuccessfully', loadGroups)
  useListen('groupNameChange', loadGroups)
  useListen(GROUPS_CHANGED, loadGroups)

  const refresh = async () => {
    setRefreshing(true)
    await load()
    setRefreshing(false)
  }

  const openGroup = async (data: ImGroup) => {
    const isWanted = startOpening(data.groupId)
    const answer = await withSign(groupPayApi.HuanXinImUserInfo(data.owner ?? ''), isWanted)
    if (!isWanted(answer.success)) return
    const merchantData = dataOrToast(answer)
    if (!merchantData) return
    openView('IMGroupChatPage', {
      data,
      merchantData,
      checkListArr: await loadKept(`groupId${data.groupId}`),
      onSessionChange: loadGroups,
      onNoMember: loadGroups,
    })
  }

  const foundOwnGroup = async (isWanted: () => boolean) => {
    const enterprise = founder?.enterprise
    const joined = dataOrToast(await groupPayApi.huanXinImGroupJoinedgroups(d.user?.id ?? ''))
    if (!joined || !enterprise) return
    if (enterpriseGroupOf(joined, d.user?.id)) return toast('已有企业群，暂且只能创建一个')
    const { name, bgUrls } = enterprise
    const groupId = await foundGroup({ name, type: ImGroupType.enterprise, headimg: bgUrls?.[0] })
    if (!groupId) return
    toast('创建群成功')
    if (!isWanted()) return
    openView('IMGroupChatPage', {
      data: { groupId, name },
      MerchantData: enterprise,
      onSessionChange: loadGroups,
    })
  }

  /** The back key ends the wait for the new group. A second tap waits for it again, and founds no other one. */
  const founding = useRef<Promise<void> | null>(null)
  const foundOnce = () => {
    const isWanted = startOpening(foundGroup)
    founding.current ??= foundOwnGroup(isWanted).finally(() => {
      founding.current = null
    })
    return withSign(founding.current, isWanted)
  }

  return (
    <>
      <Page
        back
        title="我的群聊"
        right={
          <Press accessibilityLabel="创建群聊" onPress={() => setMenuOpen(true)} style={{ padding: w1(11) }}>
            <Plus size={w1(22)} color={colors.title} />
          </Press>
        }
        header={<SearchBand value={text} placeholder="搜索群名称" onChangeText={setText} />}
        status={status}
        onRetry={load}
        scroll={false}
      >
        <LongList
          items={groups.filter(group => isNamed(group, text.trim()))}
          heightOf={rowHeight}
          renderItem={group => <GroupRow group={group} onPress={() => openGroup(group)} />}
          empty={
            <View>
              <EmptyView noticeString="抱歉，没有找到哦～" height={w1(300)} />
              {!groups.length && founder?.enterprise && (
                <BigButton label="一键创建企业群" onPress={foundOnce} />
              )}
            </View>
          }
          refreshing={isRefreshing}
          onRefresh={refresh}
        />
      </Page>
      <CreateMenuPopup visible={isMenuOpen} entries={founder?.entries} onClose={() => setMenuOpen(false)} />
    </>
  )
}
