import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { sourceCalls } from '../../core/calls/sources'
import { useListen } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { PagedRows, usePages } from '../list/PagedRows'
import { useRowState } from '../list/useRowState'
import { rowMenu } from '../row/RowMenu'
import type { CommandProgress } from '../sourceCommands'
import { FreightUsageItem } from './FreightUsageItem'

const { productStorePage } = service(sourceCalls)

export interface TemplateUsageParams {
  logistictempCode?: string
  /** The owner of the template; the user's own enterprise by default. */
  storeCode?: string
}

/** The sources that are delivered by one freight template. */
export default function FreightTemplateUsage({ logistictempCode, storeCode: given }: TemplateUsageParams) {
  const [storeCode] = useState(given || d.user?.merchantCode)
  const [isBusy, setBusy] = useState(false)
  const pages = usePages(
    async pageIndex =>
      d.user &&
      productStorePage({
        logistictempCode,
        pageIndex,
        pageLimit: 10,
        sourceTypes: '["self_sell","agent"]',
        storeCode,
        statuses: '[1,2,4]',
      }),
  )
  const [openMenu, setOpenMenu] = useRowState<string | null>(pages.paging, null)
  useListen('productUpdateAgent', () => pages.pager.renew())

  const progress: CommandProgress = {
    onStart: () => setBusy(true),
    onEnd: hasChanged => {
      setBusy(false)
      if (hasChanged) pages.pager.renew()
    },
  }

  return (
    <Page title="使用情况" back status={isBusy ? 'loading' : 'content'} scroll={false}>
      <PagedRows
        {...pages}
        renderItem={source => (
          <FreightUsageItem
            data={source}
            permissionCode={storeCode === d.user?.merchantCode ? undefined : storeCode}
            menu={rowMenu(source.code, openMenu, setOpenMenu)}
            progress={progress}
          />
        )}
        emptyText="该运费模板没有被使用"
        onScroll={() => openMenu && setOpenMenu(null)}
      />
    </Page>
  )
}
