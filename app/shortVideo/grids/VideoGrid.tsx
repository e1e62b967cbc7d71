import { type ReactElement, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { Skeleton } from '../../component/states/Skeleton'
import { colors, radius } from '../../component/theme'
import type { Answer, Page } from '../../core/call'
import type { EventName } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { toast } from '../../core/toast'
import type { ShortVideoRecord } from '../../core/types/shortVideo'
import { times } from '../../core/utils/lists'
import { CYList, type CYListHandle } from '../../large_list/CYList'
import { darkColors } from '../look'
import { TILE } from './ShortVideoTile'

export const GRID_PAGE = 20

const COLUMNS = 3
const ROW_HEIGHT = TILE.height + w1(10)

interface Props {
  /** Loads a page. Returns null if there is nothing to load. */
  request: (pageIndex: number) => Promise<Answer<Page<ShortVideoRecord>>> | null
  /** `loaded` returns all videos that the grid has loaded. */
  renderTile: (record: ShortVideoRecord, index: number, loaded: () => ShortVideoRecord[]) => ReactElement
  reloadOn: readonly EventName[]
  isDark?: boolean
  emptyText: string
  /** Loads what else the screen shows when the grid is pulled. */
  onPull?: () => void
}

/** The covers of the first videos, before they have arrived. */
const coverSkeleton = (backgroundColor: string) => () => (
  <Skeleton>
    <View style={styles.covers}>
      {times(4 * COLUMNS, place => (
        <View key={place} style={styles.cell}>
          <View style={[styles.cover, { backgroundColor }]} />
        </View>
      ))}
    </View>
  </Skeleton>
)

const LIGHT = { ground: colors.surface, skeletons: [coverSkeleton(colors.line)] }
const DARK = { ground: darkColors.ground, skeletons: [coverSkeleton(darkColors.panel)] }

/** A grid of video covers in three columns. */
export function VideoGrid({ request, renderTile, reloadOn, isDark, emptyText, onPull }: Props) {
  const { ground, skeletons } = isDark ? DARK : LIGHT
  const list = useRef<CYListHandle<ShortVideoRecord>>(null)
  const [height, setHeight] = useState<number>()
  useListen(reloadOn, () => list.current?.reload())

  const loadPage = async (pageIndex: number) => {
    const answer = await request(pageIndex)
    if (answer && !answer.success) {
      if (answer.resultCode !== 'http.error') toast(answer.message)
      return null
    }
    const rows = answer?.data.list ?? []
    return { rows, last: rows.length < GRID_PAGE }
  }
  const loaded = () => [...(list.current?.getData() ?? [])]
  return (
    <CYList<ShortVideoRecord>
      ref={list}
      type="waterfallList"
      numColumns={COLUMNS}
      itemOfferLeft={w1(12)}
      initItemHeight={ROW_HEIGHT}
      isShowOffset
      noMorerenderTextColor={colors.hint}
      loadPage={loadPage}
      renderItem={(record, index) => renderTile(record, index, loaded)}
      skeletons={skeletons}
      wrapStyles={{ backgroundColor: ground, paddingTop: w1(12) }}
      onRefreshCallBackFunction={onPull}
      onSizeChange={size => setHeight(size.height - w1(12))}
      waterfallListRenderEmpty={() => (
        <EmptyView noticeString={emptyText} height={height} fontColor={colors.hint} />
      )}
    />
  )
}

const styles = StyleSheet.create({
  covers: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / COLUMNS}%`, height: ROW_HEIGHT, alignItems: 'center' },
  cover: { ...TILE, borderRadius: radius.card },
})
