import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BarButton } from '../../../../component/bars/BarButton'
import { BigButton } from '../../../../component/buttons/BigButton'
import { FormPage } from '../../../../component/form/FormPage'
import { PageFoot } from '../../../../component/layout/Page'
import { MediaGridEditor } from '../../../../component/media/MediaGridEditor'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { enterpriseCalls } from '../../../../core/calls/enterprise'
import { auditStatusFail } from '../../../../core/checkinConstants'
import { useMount } from '../../../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../../../core/hooks/useScreen'
import { service } from '../../../../core/service'
import { toast } from '../../../../core/toast'
import type { AuditedEnterprise, AuditState } from '../../../../core/types/enterprise'
import { openAuditStandard } from '../../../../merchantCheckin/materials/AuditMark'
import { inPlace } from '../../../../merchantCheckin/materials/materialRules'
import { saveItem } from '../settings/saveItem'
import { BESIDE_GRID, PictureCard } from './PictureCard'

const { merchantInfoAuditEvent } = service(enterpriseCalls)

const STATE_TEXTS: Record<AuditState, string> = {
  1: '证书审核通过',
  0: '证书未审核',
  2: '证书待审核',
  [-1]: '证书审核未通过',
}

const OF_COMPANY = [
  '1、营业执照地址需与添加的门店地址一致',
  '2、仅支持营业执照原件，不支持复印件',
  '3、照片需清晰、完整，露出国徽和印章',
]
const OF_PERSON = ['1、证件正反面照片需清晰、完整']

/** The certificate under which the enterprise is filed, with the state of its audit. */
export default function MerchantCertificateList() {
  const { latest, exitView } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading' | 'error'>('loading')
  const [record, setRecord] = useState<AuditedEnterprise | null>(null)
  const [pictures, setPictures] = useState<string[]>([])

  const load = async () => {
    setStatus('loading')
    const answer = await latest(merchantInfoAuditEvent())
    if (!answer) return
    const loaded = answer.success ? answer.data : null
    setStatus(answer.success ? 'content' : 'error')
    setRecord(loaded)
    setPictures(loaded?.docs ?? [])
  }
  useMount(load)
  const leave = useAskBeforeLeaving({ isEdited: pictures.join() !== (record?.docs ?? []).join() })

  const save = async () => {
    if (status === 'loading') return
    const uploaded = pictures.filter(Boolean)
    if (!uploaded.length) return toast('请上传证书')
    if (!isCompany && !(pictures[0] && pictures[1])) return toast('请上传身份证正反面照')
    setStatus('loading')
    const isSaved = await saveItem('docs', JSON.stringify(uploaded))
    setStatus('content')
    if (isSaved) exitView()
  }

  const isCompany = (record?.nature ?? 1) === 1
  const reason = record?.docsAudit === auditStatusFail && pictures.some(Boolean) ? record.docsReason : ''
  return (
    <FormPage
      title="上传证书"
      back={leave}
      right={
        <BarButton duringUpload onPress={openAuditStandard}>
          审核标准
        </BarButton>
      }
      status={status}
      onRetry={load}
      foot={
        <PageFoot>
          <BigButton label="保存" onPress={save} />
        </PageFoot>
      }
    >
      <PictureCard title={isCompany ? '营业执照备案' : '个人身份证正反面'}>
        {record && (
          <AppText style={styles.state}>
            {record.docs?.length ? STATE_TEXTS[record.docsAudit] : '未上传证书'}
          </AppText>
        )}
        {Boolean(reason) && <AppText style={styles.line}>{`拒绝原因:${reason}`}</AppText>}
        <MediaGridEditor
          data={pictures}
          mediaType="image"
          off={BESIDE_GRID}
          uploadPath="merchant/album"
          onSave={list => setPictures(former => (isCompany ? list : inPlace(list, former)))}
        />
      </PictureCard>
      <PictureCard title="图片要求">
        {(isCompany ? OF_COMPANY : OF_PERSON).map(line => (
          <AppText key={line} style={styles.line}>
            {line}
          </AppText>
        ))}
      </PictureCard>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  state: { ...type.body, color: colors.danger },
  line: { ...type.body, color: colors.muted },
})
