import { useState } from 'react'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { promptForPublicTraffic } from '../../../core/enterpriseSettings'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { AlertDialog } from '../../../core/utils/alerts'
import { getMerchantStatusString } from '../../../core/utils/enterpriseLabels'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { advertApi } from '../api'
import type { StaffingAd } from '../calls'
import { AddPlaceholder } from './AddPlaceholder'
import { AdvertCard } from './AdvertCard'

/** Where an enterprise keeps its one advert. */
export default function TeamRecruitManage({ merchantInfo }: { merchantInfo?: Enterprise }) {
  const { latest } = useScreen()
  const [adverts, setAdverts] = useState<StaffingAd[]>([])
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('content')

  /** `statusOfFailure` is "content" where what shows is still true. */
  const load = async (statusOfFailure: 'content' | 'error' = 'error') => {
    messageReq()
    if (!ownStoreCode()) return
    setStatus('loading')
    const answer = await latest(advertApi.biz_merchant_staffing_getBy_merchantCode(ownStoreCode()))
    if (!answer) return
    if (answer.success) setAdverts(answer.data)
    setStatus(answer.success ? 'content' : statusOfFailure)
  }
  useListen('TeamSalesmanRecruitNewSuccess', () => load())
  useMount(() => {
    load()
    promptForPublicTraffic('staffing')
  })

  const edit = () => openView('TeamSalesmanRecruitPublic', { merchantInfo })

  const publish = () => {
    if (adverts.length) return toast('只能发布一条招聘信息！')
    if (merchantInfo?.status === 1) return edit()
    const phrase = getMerchantStatusString(merchantInfo)
    if (phrase) toast(`${phrase}，暂不支持发布招聘`)
  }

  const remove = async (id: string) => {
    setStatus('loading')
    const { success } = await advertApi.biz_merchant_staffing_delete(id)
    setStatus('content')
    // Also after a failure: only the answer may have been lost.
    load(success ? 'error' : 'content')
    toast(success ? '删除成功！' : '删除失败！')
  }

  const askToRemove = ({ id }: StaffingAd) =>
    AlertDialog('删除招聘信息', '此操作无法撤回，是否要删除该招聘信息', () => remove(id))

  return (
    <Page
      title="招聘管理"
      back
      status={status}
      onRetry={() => load()}
      onRefresh={() => load('content')}
      contentStyle={look.page}
      foot={
        <PageFoot>
          <BigButton
            label="新增发布"
            backgroundColor={adverts.length ? colors.hint : colors.main}
            onPress={publish}
          />
        </PageFoot>
      }
    >
      {adverts.map(advert => (
        <AdvertCard key={advert.id} advert={advert} onEdit={edit} onDelete={() => askToRemove(advert)} />
      ))}
      {adverts.length === 0 && <AddPlaceholder text="您还未发布招聘广告" onPress={publish} />}
    </Page>
  )
}
