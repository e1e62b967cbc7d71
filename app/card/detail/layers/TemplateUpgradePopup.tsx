import { DialogCard, DialogText } from '../../../component/dialogs/DialogCard'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { colors } from '../../../component/theme'
import { open } from '../../../core/routing/open'

interface Props {
  title?: string
  /** The tier that the template needs. */
  content?: string
  buttonValue?: string
  isShow?: boolean
  /** The user owns the enterprise. */
  isMine?: boolean
  isOfficial?: boolean
  handleUpdate?: () => void
  onClick: () => void
}

const openUpgrade = () => open('MerchantUpgrade', {})

export function TemplateUpgradePopup({
  title = '无法保存所选模版',
  content = '旗舰',
  buttonValue = '好的',
  isShow = false,
  isMine,
  isOfficial,
  handleUpdate = openUpgrade,
  onClick,
}: Props) {
  const upgrade = () => {
    onClick()
    handleUpdate()
  }
  const buttons =
    isMine && !isOfficial
      ? [
          { label: '忽略', onPress: onClick },
          { label: '去升级', onPress: upgrade },
        ]
      : [{ label: buttonValue, onPress: onClick }]
  return (
    <ModalPopup visible={isShow} backgroundColor={colors.mask}>
      <DialogCard title={title} buttons={buttons} guard={500}>
        <DialogText>
          {isOfficial ? '公共事务无法升级' : `选择的名片模版为${content}的专享名片模版，所在企业无法使用`}
        </DialogText>
        <DialogText color={colors.muted}>请让企业拥有者升级企业入驻等级</DialogText>
      </DialogCard>
    </ModalPopup>
  )
}
