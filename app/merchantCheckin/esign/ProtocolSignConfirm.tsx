import { useState } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { AgreementRecord } from '../../core/types/agreement'
import { reloadAgreementList, submittingText } from './agreementList'

export interface SignConfirmParams {
  signUrl?: string
  protocolData?: AgreementRecord
  go_back_key?: string
}

/** Says that the contract is ready, and leads to the page of the signing service. */
export default function ProtocolSignConfirm({ signUrl, protocolData }: SignConfirmParams) {
  const [refreshing, setRefreshing] = useState(false)

  const reload = async (mayHaveSigned = false) => {
    // The signing page may have been opened while an earlier load still ran.
    if (refreshing && !mayHaveSigned) return
    setRefreshing(true)
    await reloadAgreementList(mayHaveSigned)
    setRefreshing(false)
  }
  const sign = () => {
    if (signUrl) openView('EsignHtmlContent', { source: signUrl, onClosed: () => reload(true) })
  }

  const fileName = protocolData?.fileName ?? ''
  return (
    <FormPage title="身份认证" back onRefresh={() => reload()} refreshing={refreshing}>
      <AppText style={[type.body, { textAlign: 'center' }]}>{submittingText(fileName)}</AppText>
      <Section title="温馨提示">
        <AppText
          style={[type.body, { marginBottom: w1(12) }]}
        >{`您已顺利完成提交和《${fileName}》相关协议所需资料，现只需轻触确认即可进行签约。`}</AppText>
      </Section>
      <BigButton label="确认签约" onPress={sign} />
    </FormPage>
  )
}
