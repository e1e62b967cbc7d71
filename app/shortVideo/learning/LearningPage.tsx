import { type ComponentProps, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { Page } from '../../component/layout/Page'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import type { LearningItem } from '../../core/types/learning'
import { getResImageInLearning } from '../../core/utils/learningShare'
import { EmptyArea } from '../../large_list/EmptyArea'
import type { Paging } from '../../large_list/paging'
import { LearningItemRow } from './LearningItemRow'
import { openItem, reportShare } from './learningItems'
import { type LearningList, PAGE_SIZE } from './useLearningList'

const CHANNELS = ['微信', '朋友圈', '链接']

const footerLabel = ({ items, ended, running }: Paging<LearningItem>) => {
  if (ended) return items.length >= PAGE_SIZE ? '亲，没有更多了' : ''
  if (!items.length) return ''
  return running === 'more' ? '正在加载' : '点击加载更多'
}

interface Props extends Omit<ComponentProps<typeof Page>, 'children' | 'onRefresh' | 'refreshing'> {
  list: LearningList
  /** Called when the page was pulled down. */
  reload: () => Promise<void>
  /** The minimum height of the list, so that a short one can also be scrolled to the top of the screen. */
  minListHeight?: number
  /** Content above the items. */
  children?: ReactNode
}

/** A page with a list of learning items, which can be opened and shared. */
export function LearningPage({
  list: { pager, paging },
  status = paging.running === 'more' ? 'loading' : 'content',
  reload,
  minListHeight,
  children,
  ...page
}: Props) {
  const [refreshing, setRefreshing] = useState(false)
  const [shared, setShared] = useState<LearningItem | null>(null)

  const pull = async () => {
    setRefreshing(true)
    await reload()
    setRefreshing(false)
  }

  const openCounted = (item: LearningItem) => {
    openItem(item)
    const counted = { ...item, reading: (item.reading ?? 0) + 1 }
    pager.setItems(pager.paging.items.map(one => (one === item ? counted : one)))
  }

  const share = (item: LearningItem) => {
    setShared(item)
    reportShare(item)
  }

  const label = footerLabel(paging)
  return (
    <>
      <Page back {...page} status={status} onRefresh={pull} refreshing={refreshing}>
        {children}
        <View style={{ minHeight: minListHeight }}>
          {paging.items.map(item => (
            <LearningItemRow key={item.id} data={item} onPress={openCounted} onPressShare={share} />
          ))}
          {!paging.items.length && (
            <EmptyArea
              paging={paging}
              renderEmpty={() => <EmptyView />}
              onRetry={() => pager.refresh(true)}
            />
          )}
          {Boolean(label) && (
            <TextButton
              label={label}
              margin={16}
              labelStyle={{ textAlign: 'center', color: colors.muted }}
              onPress={() => pager.more()}
            />
          )}
        </View>
      </Page>
      {shared && (
        <SharePanel
          isShow
          type="learning_voice"
          titleString="学习园地"
          descriptionString={shared.title}
          imgUrl={shared.icon ? getResImageInLearning(shared.icon) : ''}
          data={{ title: shared.title, id: shared.id, data: shared }}
          bottomArray={CHANNELS}
          onClose={() => setShared(null)}
        />
      )}
    </>
  )
}
