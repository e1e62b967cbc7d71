import { StyleSheet, View } from 'react-native'
import { ScreenLayer } from '../../../../component/dialogs/ScreenLayer'
import { FormPage } from '../../../../component/form/FormPage'
import { w1 } from '../../../../component/screenScale'
import { PartnerRecruitPosterShare } from '../../../../component/shareModule/PartnerRecruitPosterShare'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { type DelegatedEnterprise, delegationCalls, type Permission } from '../../../../core/calls/delegation'
import { merchantCalls } from '../../../../core/calls/merchants'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import type { Enterprise } from '../../../../core/types/enterprise'
import { resizeImg } from '../../../../core/utils/mediaAddress'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { FunctionCards } from './FunctionCards'
import { PermissionIconRow } from './PermissionIconRow'
import { knownRights } from './permissions'

const { biz_user_merchant_permission_list } = service(delegationCalls)
const { merchantInfo } = service(merchantCalls)

export interface PermissionManagerParams {
  data: Partial<DelegatedEnterprise>
}

interface State {
  status: 'content' | 'loading'
  permissions: Permission[]
  details?: Enterprise
  isInviting: boolean
}

/** The functions of an enterprise that its owner has delegated to the user. */
export default class PermissionMerchantManager extends BaseScreen<PermissionManagerParams, State> {
  state: State = { status: 'content', permissions: [], isInviting: false }

  async componentDidMount() {
    const code = this.params.data?.code
    if (!code || !d.user) return
    // The panel lies on a layer above all screens, and would cover the poster that it opens.
    this.listen('NavView', this.closeInvitation)
    this.setState({ status: 'loading' })
    merchantInfo(code).then(answer => answer.success && this.setState({ details: answer.data }))
    const answer = await this.latest(biz_user_merchant_permission_list(code, d.user.id))
    if (answer) this.setState({ status: 'content', permissions: (answer.success && answer.data) || [] })
  }

  private closeInvitation = () => this.setState({ isInviting: false })

  renderContentView() {
    const { code = '', name, headimg, bgUrls } = this.params.data ?? {}
    const { status, permissions, details, isInviting } = this.state
    return (
      <>
        <FormPage
          title={name || '企业管理'}
          back={this.getBackView()}
          status={status}
          header={
            <View style={styles.header}>
              <AppText style={type.strong}>我的权限</AppText>
              <PermissionIconRow data={permissions} />
            </View>
          }
        >
          <FunctionCards
            rights={knownRights(permissions)}
            permissionCode={code}
            details={details}
            onInvite={() => this.setState({ isInviting: true })}
          />
        </FormPage>
        {isInviting && (
          <ScreenLayer onClose={this.closeInvitation}>
            <PartnerRecruitPosterShare
              id={code}
              role={3}
              titleString={name ? `${name}诚邀您的加入！` : '诚邀您的加入'}
              imgUrl={bgUrls?.[0] ? resizeImg(bgUrls[0], 500, 400, 'fill') : headimg}
              onPress={this.closeInvitation}
            />
          </ScreenLayer>
        )}
      </>
    )
  }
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
