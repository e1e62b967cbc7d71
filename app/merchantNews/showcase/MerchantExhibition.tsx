import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useUser } from '../../core/hooks/useData'
import { useScreen } from '../../core/hooks/useScreen'
import { MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import { openView } from '../../core/routing/open'
import type { PermissionData } from '../../core/types/news'
import { NewsList } from '../newItem/NewsList'
import { enterprisePage } from '../newItem/newsPages'
import { ALL_TYPES, newsTypeApi, selectedTab } from '../types/newsTypes'
import { NoPosts } from './NoPosts'

export interface ShowcaseParams {
  /** The code of the enterprise. */
  code?: string
  permissionData?: PermissionData | null
  /** The type to start at. */
  type?: string
  tagCode?: string | null
}

/** An enterprise's published posts by type, as everybody sees them. */
export default function MerchantExhibition({ code, permissionData, type }: ShowcaseParams) {
  const { latest } = useScreen()
  const user = useUser()
  const [types, setTypes] = useState([ALL_TYPES])
  const [selectedType, setSelectedType] = useState(type)
  const selected = selectedTab(types, selectedType)!
  const isOwn = user?.merchantTypeStatus === MERCHANT_STATUS_PSAA && user.merchantCode === code
  const mayPublish = permissionData ? permissionData.status === 1 : isOwn

  const loadTypes = async () => {
    if (!code) return
    const answer = await latest(
      newsTypeApi.bizUserMerchantNewPublishedTypeList({ merchantCode: code, hidden: 1 }),
    )
    if (answer?.success) setTypes([ALL_TYPES, ...answer.data])
  }
  useMount(loadTypes)
  useListen('merchantNewReLoad', loadTypes)

  const publish = () => openView('MerchantNewsAdd', { permissionCode: permissionData?.code })

  const fetchPage = (page: number) =>
    enterprisePage(page, {
      merchantCode: code!,
      type: selected === ALL_TYPES ? null : selected.type,
      hidden: 1,
    })

  const tabs = (
    <TopTabBar
      align="start"
      tabs={types.map(tab => ({ key: tab.type, name: tab.typeName }))}
      selected={selected.type}
      onSelect={setSelectedType}
    />
  )
  return (
    <Page
      back
      title="企业展示"
      right={mayPublish && <BarButton onPress={publish}>发布动态</BarButton>}
      header={tabs}
      scroll={false}
    >
      {code ? (
        <NewsList
          filter={selected.type}
          fetchPage={fetchPage}
          onRefresh={loadTypes}
          permissionData={permissionData}
          top={w1(20)}
          renderEmpty={() => <NoPosts onPublish={isOwn ? publish : undefined} />}
        />
      ) : (
        <NoPosts />
      )}
    </Page>
  )
}
