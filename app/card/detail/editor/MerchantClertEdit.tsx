import { useRef } from 'react'
import { FormPage } from '../../../component/form/FormPage'
import type { AddressLocationInputHandle } from '../../../component/places/AddressLocationInput'
import { useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../../core/hooks/useScreen'
import { ButtonPair } from '../layers/PreviewBar'
import type { EditorParams } from '../params'
import { CardEditor } from './CardEditor'
import { CardFormView } from './CardFormView'
import { MerchantNameAddressInput } from './MerchantNameAddressInput'

const TITLES = {
  business: '商务名片编辑',
  festival: '贺卡名片编辑',
  placard: '海报名片编辑',
  video: '视频名片编辑',
}

/** The owner edits his card, and previews or saves it. */
export default function MerchantClertEdit(params: EditorParams) {
  const screen = useScreen()
  const address = useRef<AddressLocationInputHandle>(null)
  const [{ status, form, merchantInfo }, editor] = useModel(() => new CardEditor(screen, params, address))
  const leave = useAskBeforeLeaving({
    isEdited: () => editor.isEdited || Boolean(address.current?.isEdited),
  })
  useMount(editor.load)

  const style = form?.currentStyleTemplate ?? params.currentStyleTemplate ?? 'business'
  return (
    <FormPage
      title={TITLES[style]}
      back={leave}
      status={status}
      onRetry={editor.load}
      foot={
        form && (
          <ButtonPair
            labels={['预览', '保存']}
            onFirst={() => editor.submit('pro')}
            onSecond={() => editor.submit('save')}
          />
        )
      }
    >
      {form && merchantInfo && (
        <CardFormView
          form={form}
          onChange={editor.change}
          enterprise={
            <MerchantNameAddressInput
              data={merchantInfo}
              addressRef={address}
              getChangeMerchantText={editor.rename}
            />
          }
        />
      )}
    </FormPage>
  )
}
