import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Centred, Note } from '../../component/form/rows'
import { Page, PageFoot } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { WebFrame } from '../../component/web/WebFrame'
import { ask } from '../../core/dialog'
import { downLoadFileSaveCameraRoll } from '../../core/fileDownload/saveToAlbum'
import { useEvery, useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { merchantPayApi } from '../../core/merchantPayApi'
import { changeView, openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import {
  type AgreementRecord,
  ENTERPRISE,
  PERSON,
  type SignIde,
  signStatus,
} from '../../core/types/agreement'
import { shareLink } from '../parts/shareLink'

const POLL = 5000

const chooseSigner = (data: AgreementRecord) => {
  const submitAs = (signIde: SignIde) => () => openView('ProtocolSubmit', { data, signIde })
  const buttons = [
    { label: '个人签署', onPress: submitAs(PERSON) },
    { label: '企业签署', onPress: submitAs(ENTERPRISE) },
  ]
  ask({ sheet: true, buttons, onDismiss: () => undefined })
}

/** The signer's data may have passed their audit while this screen was open. */
const sign = (data: AgreementRecord) => {
  if (data.signStatus !== signStatus.passed) chooseSigner(data)
  else changeView('ProtocolSignConfirm', { protocolData: data, signUrl: data.signUrl })
}

const UNSIGNED: number[] = [signStatus.new, signStatus.refused, signStatus.passed]

const NOTES: Record<number, string> = {
  [signStatus.signed]: '签署文件生成中…',
  [signStatus.auditing]: '审核中',
}

/** The button for the signer's next step, or a note while he has to wait. */
function AgreementFoot({ record }: { record: AgreementRecord }) {
  if (UNSIGNED.includes(record.signStatus))
    return (
      <PageFoot>
        <BigButton label="去签署" onPress={() => sign(record)} />
      </PageFoot>
    )
  if (record.pictureUrl)
    return (
      <PageFoot>
        <BigButton label="保存到相册" onPress={() => downLoadFileSaveCameraRoll(record.pictureUrl)} />
      </PageFoot>
    )
  return <Centred>{!record.fileUrl && <Note>{NOTES[record.signStatus] ?? ''}</Note>}</Centred>
}

/** One agreement: its text and the way to sign it, or its signed document. */
export default gated(function ProtocolDetailPage({ data }: { data: AgreementRecord }) {
  const { latest } = useScreen()
  const [record, setRecord] = useState(data)
  const [isLost, setLost] = useState(false)
  const { fileName, fileUrl, previewUrl } = record
  const [isWaiting, setIsWaiting] = useState(
    data.signStatus === signStatus.signed && Boolean(data.flowId) && !data.fileUrl,
  )

  /** A failure leaves the record of the list, unless it may have changed since. */
  const load = async (mayHaveChanged = isLost) => {
    const answer = await latest(merchantPayApi.getAgreementDetail({ fileId: data.fileId }))
    if (!answer) return
    setLost(!answer.success && mayHaveChanged)
    if (answer.success) setRecord(answer.data)
    else toast(answer.message)
  }
  useMount(() => load())
  useListen('protocolSignReload', () => load(true))
  // The signing service takes a while to make the signed document.
  useEvery(isWaiting ? POLL : null, async () => {
    const { success, data: address } = await merchantPayApi.getAgreementFileUrl({ fileId: data.fileId })
    if (!success || !address) return
    setIsWaiting(false)
    setRecord(now => ({ ...now, fileUrl: address }))
    load()
  })

  const url = fileUrl || previewUrl
  return (
    <Page
      title="协议详情"
      back
      right={fileUrl && <BarButton onPress={() => shareLink(fileName, fileUrl)}>分享</BarButton>}
      status={isLost ? 'error' : 'content'}
      onRetry={() => load()}
      scroll={false}
      foot={<AgreementFoot record={record} />}
    >
      {Boolean(url) && <WebFrame key={url} url={url} noCache />}
    </Page>
  )
})
