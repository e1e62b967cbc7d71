import { useState } from 'react'
import { CategoryTwoPanePicker } from '../../../../component/industry/CategoryTwoPanePicker'
import { Page } from '../../../../component/layout/Page'
import { catalogueCalls } from '../../../../core/calls/catalogue'
import { merchantCalls } from '../../../../core/calls/merchants'
import { useMount } from '../../../../core/hooks/lifetime'
import { useReply } from '../../../../core/hooks/useReply'
import { useScreen } from '../../../../core/hooks/useScreen'
import { service } from '../../../../core/service'
import { d, save } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import type { Tag } from '../../../../core/types/basics'
import { offeredIndustries } from './offeredIndustries'

const { taskTagMerchantList } = service(catalogueCalls)
const { merchantInfo } = service(merchantCalls)

export interface IndustryEditParams {
  /** The current industry, or its group. */
  tagCode?: string
  /** Offers every group, whatever the current industry is. */
  isShowTagCode?: boolean
}

/** The choice of another industry, within the group of the enterprise's current one. */
export default function MerchantIndustryEdit({ tagCode, isShowTagCode }: IndustryEditParams) {
  const { latest } = useScreen()
  const reply = useReply<'MerchantIndustryEdit'>()
  const [status, setStatus] = useState<'content' | 'loading' | 'error'>('content')
  const [groups, setGroups] = useState<Tag[]>([])

  const offer = (current?: string) => {
    setGroups(offeredIndustries(d.tagMerchantList?.subs ?? [], current, isShowTagCode))
    setStatus('content')
  }

  const loadTree = async () => {
    setStatus('loading')
    const answer = await latest(taskTagMerchantList())
    if (!answer) return
    if (!answer.success) {
      setStatus('error')
      return toast('获取分类列表失败！')
    }
    await save('tagMerchantList', answer.data)
    offer(tagCode)
  }

  const load = async () => {
    if (!d.tagMerchantList) return loadTree()
    if (tagCode || !d.user) return offer(tagCode)
    const answer = await latest(merchantInfo(d.user.merchantCode ?? ''))
    if (answer?.success) offer(answer.data.tagCode)
    else if (answer) setStatus('error')
  }
  useMount(load)

  return (
    <Page title="经营行业" back status={status} onRetry={load} scroll={false}>
      <CategoryTwoPanePicker data={{ subs: groups }} onPress={reply} />
    </Page>
  )
}
