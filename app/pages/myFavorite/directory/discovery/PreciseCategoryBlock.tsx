import { useChange, useListen, useMount } from '../../../../core/hooks/lifetime'
import { useData } from '../../../../core/hooks/useData'
import { load, save } from '../../../../core/state'
import type { Tag } from '../../../../core/types/basics'
import { directoryApi, fetchIndustryTree } from '../directoryApi'
import { IndustryGrid } from '../industry/IndustryGrid'

const ALL_INDUSTRIES: Tag = { code: '', name: '精准分类' }

const withIcon = (tag: Tag): Tag => ({ ...tag, icon: tag.icons?.find(({ type }) => type === 'icon')?.url })

interface Props {
  /** Counts the pulls of the page. Each asks for the industries again. */
  pulls: number
  onPress: (tag: Tag) => void
}

/** Four industries that the platform puts forward, and a cell without an `id` for all others. */
export function PreciseCategoryBlock({ pulls, onPress }: Props) {
  const industries = useData('tagMerchantHomeList')
  const request = async () => {
    const answer = await directoryApi.taskTagMerchantHomeList()
    if (answer.success) save('tagMerchantHomeList', answer.data)
  }
  useMount(() => {
    load('tagMerchantHomeList')
    request()
    fetchIndustryTree()
  })
  useListen('merchantHomeReload', request)
  useChange(pulls, request)
  const tags = (industries ?? []).slice(0, 4).map(withIcon)
  return <IndustryGrid tags={[...tags, ALL_INDUSTRIES]} columns={5} onPress={onPress} />
}
