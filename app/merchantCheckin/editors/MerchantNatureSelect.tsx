import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { Note, Section, TickRow } from '../../component/form/rows'
import { useReply } from '../../core/hooks/useReply'
import { TextSection } from './TextSection'

export interface NatureParams {
  merchantData?: { nature?: number }
}

export interface NatureChoice {
  /** 1 an enterprise, 0 a person. */
  nature: 0 | 1
  reason: string
}

/** Whether a company or a person runs the enterprise. */
export default function MerchantNatureSelect({ merchantData }: NatureParams) {
  const reply = useReply<'MerchantNatureSelect'>()
  const [nature, setNature] = useState<0 | 1>(merchantData?.nature === 0 ? 0 : 1)
  const [reason, setReason] = useState('')

  const save = () => reply({ nature, reason: reason.trim() })

  return (
    <FormPage title="入驻类型" back right={<BarButton onPress={save}>保存</BarButton>}>
      <Section>
        <TickRow label="企业" checked={nature === 1} onPress={() => setNature(1)}>
          <Note>需要营业执照</Note>
        </TickRow>
        <TickRow label="个人" checked={nature === 0} onPress={() => setNature(0)}>
          <Note>需要身份证</Note>
        </TickRow>
      </Section>
      <TextSection
        title="变更原因"
        placeholder="请填写变更原因（选填）"
        multiline
        maxLength={100}
        value={reason}
        onChangeText={setReason}
      />
    </FormPage>
  )
}
