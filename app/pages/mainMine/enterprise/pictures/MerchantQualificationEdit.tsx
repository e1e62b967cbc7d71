import { useState } from 'react'
import { BarButton } from '../../../../component/bars/BarButton'
import { BigButton } from '../../../../component/buttons/BigButton'
import { FormPage } from '../../../../component/form/FormPage'
import { PageFoot } from '../../../../component/layout/Page'
import { MediaGridEditor } from '../../../../component/media/MediaGridEditor'
import { type CertificateKind, GROUP_SIZES, pictureGroupCalls } from '../../../../core/calls/pictureGroups'
import { useAskBeforeLeaving } from '../../../../core/hooks/useAskBeforeLeaving'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { BESIDE_GRID, PictureCard } from './PictureCard'
import type { GroupService } from './PictureGroups'
import { usePictureGroups } from './usePictureGroups'

const api = service(pictureGroupCalls)

const GROUPS: GroupService<CertificateKind> = {
  kinds: ['award', 'license'],
  list: () => api.bizUserMerchantCertList(undefined, 0, 50, d.user?.merchantCode),
  add: (type, fileUrls) => api.bizUserMerchantCertAdd({ type, fileUrls }),
  edit: (id, type, fileUrls) => api.bizUserMerchantCertEdit({ id, type, fileUrls }),
}

/** The business licences and awards that the user's enterprise shows. */
export default function MerchantQualificationEdit() {
  const { status, load, lists, isEdited, change, save } = usePictureGroups(GROUPS)
  const leave = useAskBeforeLeaving({ isEdited })
  const [showDelete, setShowDelete] = useState(false)

  const renderGrid = (kind: CertificateKind) => (
    <MediaGridEditor
      data={lists[kind]}
      size={GROUP_SIZES[kind]}
      off={BESIDE_GRID}
      showDelete={showDelete}
      onSave={list => change(kind, list)}
    />
  )

  return (
    <FormPage
      title="资质证书"
      back={leave}
      right={
        <BarButton guard={0} duringUpload onPress={() => setShowDelete(!showDelete)}>
          {showDelete ? '完成' : '编辑'}
        </BarButton>
      }
      status={status}
      onRetry={load}
      foot={
        <PageFoot>
          <BigButton label="上传审核" onPress={save} />
        </PageFoot>
      }
    >
      <PictureCard title="营业执照" note="（餐饮营业执照）">
        {renderGrid('license')}
      </PictureCard>
      <PictureCard title="获奖证书" note="（选填）">
        {renderGrid('award')}
      </PictureCard>
    </FormPage>
  )
}
