import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { useBackKey } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { CodeInput } from './CodeInput'

/** Asks for a referrer's number. The back key and the back button answer it too. */
export default gated(function MerchantEnterPromoter({ promoterCode = '' }: { promoterCode?: string }) {
  const reply = useReply<'MerchantEnterPromoter'>()
  const [code, setCode] = useState(promoterCode)
  const leave = () => reply(code)
  useBackKey(() => {
    leave()
    return true
  })
  return (
    <FormPage title="推荐人编号" back={leave} right={<BarButton onPress={leave}>保存编号</BarButton>}>
      <CodeInput placeholder="请输入推荐人编号" value={code} onChangeText={setCode} />
    </FormPage>
  )
})
