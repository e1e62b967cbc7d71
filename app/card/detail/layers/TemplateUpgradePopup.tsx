import { DialogCard, DialogText } from '../../../component/dialogs/DialogCard'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { colors } from '../../../component/theme'
import { open } from '../../../core/routing/open'

interface Props {
  /** The tier that the template needs. */
  content?: string
  isShow?: boolean
  /** The user owns the enterprise. */
  isMine?: boolean
  isOfficial?: boolean
  onClose: () => void
}

export function TemplateUpgradePopup({
  content = '旗舰',
  isShow = false,
  isMine,
  isOfficial,
  onClose,
}: Props) {
  const upgrade = () => {
    onClose()
    open('MerchantUpgrade', {})
  }
  const buttons =
    isMine && !isOfficial
      ? [
          { label: '忽略', onPress: onClose },
          { label: '去升级', onPress: upgrade },
        ]
      : [{ label: '好的', onPress: onClose }]
  return (
    <ModalPopup visible={isShow} backgroundColor={colors.mask}>
      <DialogCard title="无法保存所选模版" buttons={buttons} guard={500}>
        <DialogText>
          {isOfficial ? '公共事务无法升级' : `选择的名片模版为${content}的专享名片模版，所在企业无法使用`}
        </DialogText>
        <DialogText color={colors.muted}>请让企业拥有者升级企业入驻等级</DialogText>
      </DialogCard>
    </ModalPopup>
  )
}
