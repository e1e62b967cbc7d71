import { useState } from 'react'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { useMount } from '../../../core/hooks/lifetime'
import { d, save } from '../../../core/state'
import { personalTeamApi } from '../api'
import type { EnterpriseTag } from '../types'

/** The tags of the enterprises in which the user is a partner, after one for all. */
export const useEnterpriseTags = () => {
  const [tags, setTags] = useState<EnterpriseTag[]>([])
  const load = async () => {
    const answer = await personalTeamApi.getRelatedCompanyTag({ userCode: d.user?.code ?? '' })
    if (!answer.success) return
    const all = [{ tagName: '全部' }, ...answer.data]
    setTags(all)
    save('MenusBarList', all)
  }
  useMount(load)
  return { tags, load }
}

interface Props {
  tags: EnterpriseTag[]
  onSelect: (tag: EnterpriseTag) => void
}

export function EnterpriseTagBar({ tags, onSelect }: Props) {
  // By its code: after another load the tag may stand elsewhere.
  const [tagCode, setTagCode] = useState<string>()
  const select = (index: number) => {
    setTagCode(tags[index].tagCode)
    onSelect(tags[index])
  }
  return (
    <TopTabBar
      tabs={tabsOf(tags.map(tag => tag.tagName))}
      selected={tags.findIndex(tag => tag.tagCode === tagCode)}
      onSelect={select}
      align="start"
    />
  )
}
