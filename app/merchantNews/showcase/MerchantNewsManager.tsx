import Plus from 'lucide-react-native/icons/plus'
import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { enterpriseCalls } from '../../core/calls/enterprise'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useUser } from '../../core/hooks/useData'
import { useFocus } from '../../core/hooks/useFocus'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { NewsList } from '../newItem/NewsList'
import { enterprisePage } from '../newItem/newsPages'
import { NewsTypeTabs } from '../types/NewsTypeTabs'
import { ALL_TYPES, newsTypeApi, selectedTab } from '../types/newsTypes'
import type { ShowcaseParams } from './MerchantExhibition'
import { NoPosts } from './NoPosts'
import { PUBLIC_TRAFFIC, PublicTrafficPrompt } from './PublicTrafficPrompt'

const { merchantInfoAuditEvent } = service({ merchantInfoAuditEvent: enterpriseCalls.merchantInfoAuditEvent })

/** All posts of an enterprise for its owner or a delegate, also those that are not published. */
export default function MerchantNewsManager({ code, permissionData, type, tagCode }: ShowcaseParams) {
  const { latest } = useScreen()
  const user = useUser()
  const [types, setTypes] = useState([ALL_TYPES])
  const [selectedType, setSelectedType] = useState(type)
  const [lacksPublicTraffic, setLacksPublicTraffic] = useState(false)
  const selected = selectedTab(types, selectedType)!
  /** Set when the enterprise is not the user's own. */
  const permissionCode = code === user?.merchantCode ? undefined : code

  const loadTypes = async () => {
    const answer = await latest(newsTypeApi.bizUserMerchantNewTypeList({ merchantCode: code, tagCode }))
    if (answer?.success) setTypes([ALL_TYPES, ...answer.data])
    else if (answer) toast(answer.message)
  }

  /** Services are bought by the owner, so a delegate is not prompted. */
  const checkPublicTraffic = async () => {
    if (permissionCode) return
    const answer = await latest(merchantInfoAuditEvent(), 'services')
    if (!answer?.success || !answer.data) return
    setLacksPublicTraffic(!answer.data.products?.some(one => one.code === PUBLIC_TRAFFIC))
  }

  const loadHeader = () => {
    loadTypes()
    checkPublicTraffic()
  }
  useMount(loadHeader)
  useListen('merchantNewsTypeReload', loadTypes)
  // The user may come back from buying the service.
  useFocus(() => lacksPublicTraffic && checkPublicTraffic())

  const publish = () => openView('MerchantNewsAdd', { permissionCode, tagCode })

  const fetchPage = (page: number) =>
    enterprisePage(page, {
      merchantCode: code!,
      type: selected === ALL_TYPES ? null : selected.type,
      hidden: 0,
      includePlatform: false,
      useCache: 'no',
    })

  const add = (
    <BarButton label="发布动态" onPress={publish}>
      <Plus size={w1(22)} color={colors.text} />
    </BarButton>
  )
  const header = (
    <>
      <NewsTypeTabs
        typeDataArr={types}
        selectedType={selected.type}
        onPressTypeSelect={setSelectedType}
        LinearGradientColors={[`${colors.page}00`, colors.page]}
        permissionCode={permissionCode}
        tagCode={tagCode}
      />
      {lacksPublicTraffic && <PublicTrafficPrompt />}
    </>
  )
  const renderEmpty = () => <NoPosts onPublish={publish} />
  return (
    <Page back title="企业展示" right={add} header={header} scroll={false}>
      {code ? (
        <NewsList
          filter={selected.type}
          fetchPage={fetchPage}
          onRefresh={loadHeader}
          permissionData={permissionData}
          renderEmpty={renderEmpty}
        />
      ) : (
        renderEmpty()
      )}
    </Page>
  )
}
