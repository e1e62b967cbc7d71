import { useEffect } from 'react'
import { catalogueCalls } from '../../core/calls/catalogue'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useReply } from '../../core/hooks/useReply'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { Page } from '../layout/Page'
import { CategoryTwoPanePicker } from './CategoryTwoPanePicker'

const { taskTagMerchantList } = service(catalogueCalls)

export interface IndustryParams {
  /** Offers only the industries of public affairs. `bNotOffice` leaves them out. */
  bOnlyOffice?: boolean
  bNotOffice?: boolean
  title?: string
}

/** Chooses an enterprise's industry, and answers it. */
export default function TagListMerChant({ bOnlyOffice, bNotOffice, title }: IndustryParams) {
  const reply = useReply<'TagListMerChant'>()
  const industries = useAnswer(taskTagMerchantList)
  const hasFailed = industries.status === 'error'
  useEffect(() => {
    if (hasFailed) toast('获取分类列表失败！')
  }, [hasFailed])

  const subs = (industries.data?.subs ?? []).filter(({ code }) =>
    code === 'official' ? bOnlyOffice || !bNotOffice : !bOnlyOffice,
  )
  const isLoading = industries.status === 'init'
  return (
    <Page
      back
      title={title || '经营行业'}
      status={isLoading ? 'loading' : industries.status}
      onRetry={industries.reload}
      scroll={false}
    >
      <CategoryTwoPanePicker data={{ subs: isLoading ? undefined : subs }} onPress={reply} />
    </Page>
  )
}
