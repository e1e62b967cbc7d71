import { useState } from 'react'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { colors } from '../../../../component/theme'
import { ROOT_TAG } from '../../../../core/appConstants'
import { useMount } from '../../../../core/hooks/lifetime'
import { useReply } from '../../../../core/hooks/useReply'
import { openView } from '../../../../core/routing/open'
import { d } from '../../../../core/state'
import type { Tag } from '../../../../core/types/basics'
import { fetchIndustryTree, taskTagList } from '../directoryApi'
import { IndustryGrid } from './IndustryGrid'

export interface TagSelectParams {
  /** For `openFor`: a tap answers the category. Otherwise it lists the enterprises of the category. */
  isPicker?: boolean
  /** Which tree it shows; by default the industries. */
  tagParams?: { rootCode: string; mainStoreCode?: string }
}

const fetchTags = async (tree: TagSelectParams['tagParams']) => {
  if (tree?.rootCode === ROOT_TAG) return fetchIndustryTree()
  const answer = await taskTagList(tree ?? {})
  return answer.success ? (answer.data.subs ?? []) : null
}

/** The top categories of a tree: to pick one, or to list its enterprises. */
export default function MerChantBankTagListSelect({ isPicker, tagParams }: TagSelectParams) {
  const reply = useReply<'MerChantBankTagListSelect'>()
  /** Null when they could not be loaded. */
  const [tags, setTags] = useState<Tag[] | null>([])
  const load = async () => setTags(await fetchTags(tagParams))
  useMount(() => {
    d.tagMerchantList = null
    load()
  })

  const choose = (tag: Tag) => (isPicker ? reply(tag) : openView('MerchantTagList', { tag }))

  return (
    <Page
      back
      title="企业分类选择"
      status={tags ? 'content' : 'error'}
      onRetry={load}
      backgroundColor={colors.surface}
      contentStyle={{ paddingBottom: w1(50) }}
    >
      <IndustryGrid tags={tags ?? []} onPress={choose} />
    </Page>
  )
}
