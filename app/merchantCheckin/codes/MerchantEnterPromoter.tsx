import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { useBackKey } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { CodeInput } from './CodeInput'

export interface EnterPromoterParams {
  onPress?: (code: string) => void
  promoterCode?: string
}

/** A referrer's number, which is handed back however the user leaves. */
export default gated(function MerchantEnterPromoter({ onPress, promoterCode = '' }: EnterPromoterParams) {
  const { exitView } = useScreen()
  const [code, setCode] = useState(promoterCode)
  const leave = () => {
    onPress?.(code)
    exitView()
  }
  useBackKey(() => {
    leave()
    return true
  })
  return (
    <FormPage
      title="推荐人编号"
      back={leave}
      right={<BarButton onPress={() => onPress && leave()}>保存编号</BarButton>}
    >
      <CodeInput placeholder="请输入推荐人编号" value={code} onChangeText={setCode} />
    </FormPage>
  )
})
