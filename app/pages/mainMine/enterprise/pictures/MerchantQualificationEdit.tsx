import { BarButton } from '../../../../component/bars/BarButton'
import { BigButton } from '../../../../component/buttons/BigButton'
import { FormPage } from '../../../../component/form/FormPage'
import { PageFoot } from '../../../../component/layout/Page'
import { MediaGridEditor } from '../../../../component/media/MediaGridEditor'
import { type CertificateKind, GROUP_SIZES, pictureGroupCalls } from '../../../../core/calls/pictureGroups'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { BESIDE_GRID, PictureCard } from './PictureCard'
import { PictureGroups } from './PictureGroups'
import { PictureGroupsScreen, type PictureGroupsState } from './PictureGroupsScreen'

const api = service(pictureGroupCalls)

interface Editing {
  showDelete: boolean
}

/** The business licences and awards that the user's enterprise shows. */
export default class MerchantQualificationEdit extends PictureGroupsScreen<CertificateKind, Editing> {
  state: PictureGroupsState<CertificateKind> & Editing = {
    status: 'content',
    lists: { award: [], license: [] },
    showDelete: false,
  }

  protected groups = new PictureGroups<CertificateKind>({
    kinds: ['award', 'license'],
    list: () => api.bizUserMerchantCertList(undefined, 0, 50, d.user?.merchantCode),
    add: (type, fileUrls) => api.bizUserMerchantCertAdd({ type, fileUrls }),
    edit: (id, type, fileUrls) => api.bizUserMerchantCertEdit({ id, type, fileUrls }),
  })

  private renderGrid(kind: CertificateKind) {
    return (
      <MediaGridEditor
        data={this.state.lists[kind]}
        size={GROUP_SIZES[kind]}
        off={BESIDE_GRID}
        showDelete={this.state.showDelete}
        onSave={list => this.change(kind, list)}
      />
    )
  }

  renderContentView() {
    const { status, showDelete } = this.state
    return (
      <FormPage
        title="资质证书"
        back={this.getBackView()}
        right={
          <BarButton guard={0} onPress={() => this.setState({ showDelete: !showDelete })}>
            {showDelete ? '完成' : '编辑'}
          </BarButton>
        }
        status={status}
        foot={
          <PageFoot>
            <BigButton label="上传审核" onPress={this.save} />
          </PageFoot>
        }
      >
        <PictureCard title="营业执照" note="（餐饮营业执照）">
          {this.renderGrid('license')}
        </PictureCard>
        <PictureCard title="获奖证书" note="（选填）">
          {this.renderGrid('award')}
        </PictureCard>
      </FormPage>
    )
  }
}
