import { useState } from 'react'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { d, save } from '../../../core/state'
import { personalTeamApi } from '../api'
import type { EnterpriseTag } from '../types'

export function EnterpriseTagBar({ onSelect }: { onSelect: (tag: EnterpriseTag) => void }) {
  const [tags, setTags] = useState<EnterpriseTag[]>([])
  const [selected, setSelected] = useState(0)

  const load = async () => {
    const answer = await personalTeamApi.getRelatedCompanyTag({ userCode: d.user?.code ?? '' })
    if (!answer.success) return
    const all = [{ tagName: '全部', tagCode: null }, ...answer.data]
    setTags(all)
    save('MenusBarList', all)
  }
  useMount(load)
  useListen('onLoginSuccess', load)

  const select = (index: number) => {
    setSelected(index)
    onSelect(tags[index])
  }
  return (
    <TopTabBar
      tabs={tabsOf(tags.map(tag => tag.tagName))}
      selected={selected}
      onSelect={select}
      align="start"
    />
  )
}
