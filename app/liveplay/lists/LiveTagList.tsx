import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { TagChips } from '../../component/tabs/TagChips'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openRoom } from '../../core/routing/liveRoom'
import type { LiveRoomEntry } from '../../core/types/live'
import { MerchantListItem } from '../../home/feeds/MerchantListItem'
import { homeEventApi } from '../../home/homeEventApi'
import { PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { storeApi } from '../api'
import { look, roomColors } from '../room/look'

const LIMIT = 20
const ALL = { code: ROOT_TAG, name: '全部' }

const placeOf = (tags: readonly (typeof ALL)[], wanted?: string) =>
  Math.max(
    0,
    tags.findIndex(({ code }) => code === wanted),
  )

const loadRooms = async (tagCode: string, page: number) => {
  const skip = (page - 1) * LIMIT
  const { success, data } = await homeEventApi.merchantLiveListAsync({ tagCode, skip, limit: LIMIT })
  return success ? { rows: data, last: data.length < LIMIT } : null
}

const renderRoom = (room: LiveRoomEntry) => (
  <View style={styles.cell}>
    <MerchantListItem data={room} onPress={openRoom} />
  </View>
)

/** The live rooms of one industry, or of all. */
export default function LiveTagList({ tagCode }: { tagCode?: string }) {
  const { latest } = useScreen()
  const [tags, setTags] = useState([ALL])
  const [selected, setSelected] = useState(0)
  const shownTag = useRef(ALL.code)
  const { pager, paging } = usePager<LiveRoomEntry>(page => loadRooms(shownTag.current, page), {
    autoLoad: false,
  })

  const select = (index: number, { code }: typeof ALL) => {
    shownTag.current = code
    setSelected(index)
    pager.refresh(true)
  }

  /** Answers null when the screen has closed. */
  const loadTags = async () => {
    const answer = await latest(storeApi.taskTagMerchantList())
    if (!answer) return null
    if (!answer.success) return tags
    const all = [ALL, ...(answer.data?.subs ?? []).filter(({ code }) => code !== 'official')]
    setTags(all)
    setSelected(placeOf(all, shownTag.current))
    return all
  }
  useMount(async () => {
    const all = await loadTags()
    if (!all) return
    const place = placeOf(all, tagCode)
    select(place, all[place])
  })

  const refresh = () => {
    loadTags()
    return pager.refresh()
  }

  return (
    <Page
      title={<AppText style={look.title}>直播</AppText>}
      back={<BackButton white />}
      barProps={{ backgroundColor: roomColors.night, statusBarIsWhite: true }}
      backgroundColor={roomColors.night}
      header={
        <TagChips light chips={tags} selected={selected} onSelect={index => select(index, tags[index])} />
      }
      scroll={false}
      contentStyle={styles.panel}
    >
      <PagerList
        pager={pager}
        paging={paging}
        onRefresh={refresh}
        columns={2}
        sides={w1(10)}
        emptyText="努力加载完成，但列表空空如也"
        renderItem={renderRoom}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  panel: {
    marginTop: w1(12),
    overflow: 'hidden',
    borderTopLeftRadius: w1(16),
    borderTopRightRadius: w1(16),
    backgroundColor: colors.surface,
  },
  cell: { alignItems: 'center', paddingTop: w1(12) },
})
