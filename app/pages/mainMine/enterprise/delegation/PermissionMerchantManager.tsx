import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ScreenLayer } from '../../../../component/dialogs/ScreenLayer'
import { FormPage } from '../../../../component/form/FormPage'
import { w1 } from '../../../../component/screenScale'
import { PartnerRecruitPosterShare } from '../../../../component/shareModule/PartnerRecruitPosterShare'
import { EmptyView } from '../../../../component/states/EmptyView'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { type DelegatedEnterprise, delegationCalls, type Permission } from '../../../../core/calls/delegation'
import { merchantCalls } from '../../../../core/calls/merchants'
import { useListen, useMount } from '../../../../core/hooks/lifetime'
import { useScreen } from '../../../../core/hooks/useScreen'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import type { Enterprise } from '../../../../core/types/enterprise'
import { RIGHTS_CHANGED } from '../../../../core/types/pushes'
import { resizeImg } from '../../../../core/utils/mediaAddress'
import { FunctionCards } from './FunctionCards'
import { PermissionIconRow } from './PermissionIconRow'
import { knownRights } from './permissions'

const { biz_user_merchant_permission_list } = service(delegationCalls)
const { merchantInfo } = service(merchantCalls)

export interface PermissionManagerParams {
  data: Partial<DelegatedEnterprise>
}

/** The functions of an enterprise that its owner has delegated to the user. */
export default function PermissionMerchantManager({ data }: PermissionManagerParams) {
  const { code = '', name, headimg, bgUrls } = data ?? {}
  const { latest } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading' | 'error'>('content')
  const [permissions, setPermissions] = useState<Permission[]>()
  const [details, setDetails] = useState<Enterprise>()
  const [isInviting, setIsInviting] = useState(false)
  const closeInvitation = () => setIsInviting(false)

  // The panel lies on a layer above all screens, and would cover the poster that it opens.
  useListen('NavView', closeInvitation)
  const loadRights = async () => {
    if (!code || !d.user) return
    const answer = await latest(biz_user_merchant_permission_list(code, d.user.id))
    if (!answer) return
    if (answer.success) setPermissions(answer.data ?? [])
    setStatus(answer.success || permissions ? 'content' : 'error')
  }
  const loadDetails = async () => {
    const answer = await merchantInfo(code)
    if (answer.success) setDetails(answer.data)
    return answer
  }
  const load = () => {
    if (!code || !d.user) return
    setStatus('loading')
    if (!details) loadDetails()
    loadRights()
  }
  useMount(load)
  useListen(RIGHTS_CHANGED, loadRights)
  const rights = knownRights(permissions ?? [])

  return (
    <>
      <FormPage
        title={name || '企业管理'}
        back
        status={status}
        onRetry={load}
        header={
          <View style={styles.header}>
            <AppText style={type.strong}>我的权限</AppText>
            <PermissionIconRow data={permissions} />
          </View>
        }
      >
        <FunctionCards
          rights={rights}
          permissionCode={code}
          details={details}
          loadDetails={loadDetails}
          onInvite={() => setIsInviting(true)}
        />
        {permissions && !rights.length && <EmptyView noticeString="您已没有该企业的管理权限" />}
      </FormPage>
      {isInviting && (
        <ScreenLayer onClose={closeInvitation}>
          <PartnerRecruitPosterShare
            id={code}
            role={3}
            titleString={name ? `${name}诚邀您的加入！` : '诚邀您的加入'}
            imgUrl={bgUrls?.[0] ? resizeImg(bgUrls[0], 500, 400, 'fill') : headimg}
            onPress={closeInvitation}
          />
        </ScreenLayer>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: w1(44),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
})
