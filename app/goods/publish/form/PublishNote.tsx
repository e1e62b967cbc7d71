import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { Enterprise } from '../../../core/types/enterprise'
import { getMerchantStatusString } from '../../../core/utils/enterpriseLabels'

interface Props {
  merchantData?: Partial<Enterprise> | null
  /** The form can also save a draft, which needs no enterprise in force. */
  savesDrafts?: boolean
}

/** Says at the top of a form that its enterprise may not publish now, before anybody fills it in. */
export function PublishNote({ merchantData, savesDrafts = true }: Props) {
  const state = merchantData?.hidden === 1 ? '企业已被下架' : getMerchantStatusString(merchantData)
  return state ? (
    <AppText style={[type.body, { color: colors.danger }]}>
      {`${state}，暂时不能发布${savesDrafts ? '，可以先保存到草稿箱' : ''}`}
    </AppText>
  ) : null
}
