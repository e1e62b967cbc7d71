import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { isLost } from '../../core/answer'
import { placeCalls } from '../../core/calls/places'
import { ask } from '../../core/dialog'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useReply } from '../../core/hooks/useReply'
import { openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { FreightTemplate } from '../../core/types/freight'
import { NoPage } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { freightCalls } from '../calls'
import { PagedRows } from '../list/PagedRows'
import { FreightTemplateItem } from './FreightTemplateItem'

const { logisticstemplatepage, logisics_before_delete, logisics_delete, provinceList } = service({
  ...freightCalls,
  provinceList: placeCalls.provinceList,
})

const COUNTRY = '01'

export interface FreightListParams {
  /** The owner of the templates; the user's own enterprise by default. */
  merchantData?: { code?: string } | null
  /** A tapped template is answered to the opener. Otherwise a tap shows the rules of the template. */
  isPicker?: boolean
}

/** The freight templates of an enterprise. */
export default function FreightList({ merchantData, isPicker }: FreightListParams) {
  const reply = useReply<'FreightList'>()
  const [isDeleting, setDeleting] = useState(false)
  const provinces = useAnswer(() => provinceList(COUNTRY))
  const pages = usePager<FreightTemplate>(async page => {
    const merchantCode = merchantData?.code || d.user?.merchantCode
    if (!merchantCode) return { rows: [], last: true }
    const answer = await logisticstemplatepage(page, merchantCode)
    const { success, message, data } = answer
    if (success) return { rows: data.list ?? [], last: data.list?.length !== data.limit }
    throw new NoPage(isLost(answer) ? message : '暂无数据，可新增运费模板！')
  })
  useListen('ActivityAddSuccess', () => pages.pager.renew())

  const selectItem = (template: FreightTemplate) =>
    isPicker ? reply(template) : openView('LogisticsDetail', { code: template.code })

  const openEditor = (isupdate: boolean) => (data: FreightTemplate) =>
    openView('UpdateFreight', { data, isupdate, merchantData })

  const remove = async (code: string) => {
    setDeleting(true)
    const { success, message } = await logisics_delete(code)
    if (!success) toast(message)
    // Also after a failure: only the answer may have been lost. Without a network the templates stay.
    await (success ? pages.pager.renew() : pages.pager.reload())
    setDeleting(false)
  }

  const askToRemove = async ({ code }: FreightTemplate) => {
    const isWanted = startOpening(`delete ${code}`)
    const usage = await withSign(logisics_before_delete(code), isWanted)
    if (!isWanted()) return
    const subject =
      usage.success && usage.data > 0
        ? `您要删除的运费模板正在被${usage.data}个仓储使用，`
        : '您要删除该运费模板，'
    ask({
      title: '模板删除提醒',
      description: `${subject}如果删除，模板对应的在售商品将全部变为“默认全部包邮”。`,
      buttons: [{ label: '坚持删除', color: colors.danger, onPress: () => remove(code) }, { label: '取消' }],
      onDismiss: () => {},
    })
  }

  return (
    <Page
      title="运费模板"
      back
      right={<BarButton onPress={() => openView('AddFreight', { merchantData })}>新增模板</BarButton>}
      status={isDeleting ? 'loading' : 'content'}
      scroll={false}
    >
      <PagedRows
        {...pages}
        renderItem={template => (
          <FreightTemplateItem
            data={template}
            provinceCount={provinces.data?.length}
            onPress={selectItem}
            onEdit={openEditor(true)}
            onCopy={openEditor(false)}
            onDelete={askToRemove}
          />
        )}
      />
    </Page>
  )
}
