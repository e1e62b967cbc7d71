import { useState } from 'react'
import { View } from 'react-native'
import { DialogCard } from '../../component/dialogs/DialogCard'
import { ModalPopup } from '../../component/dialogs/ModalPopup'
import { Note, TickRow } from '../../component/form/rows'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { MerchantFeeInfo, MerchantServiceItem } from '../../core/types/fees'
import { toggledIn } from '../../core/utils/lists'
import { giftGroups } from './feeRules'

interface Props {
  feeInfoData: MerchantFeeInfo
  /** The services that start ticked. */
  defSelectList: { code: string }[]
  selectFunc: (chosen: MerchantServiceItem[]) => void
  onClose: () => void
}

/** The dialog in which the user ticks the gifts of a fee. Their number is checked later, before the payment. */
export function ServiceSelectPopup({ feeInfoData, defSelectList, selectFunc, onClose }: Props) {
  const optionalServices = giftGroups(feeInfoData)
  const [codes, setCodes] = useState(() =>
    optionalServices
      .flatMap(group => group.optional!.list.map(({ code }) => code))
      .filter(code => defSelectList.some(one => one.code === code)),
  )
  const toggle = (code: string) => setCodes(toggledIn(codes, code))
  const confirm = () => {
    selectFunc(feeInfoData.services?.filter(({ code }) => codes.includes(code)) ?? [])
    onClose()
  }
  return (
    <ModalPopup visible onClose={onClose} backgroundColor={colors.mask}>
      <DialogCard title={feeInfoData.payDetail?.roleName} buttons={[{ label: '确定', onPress: confirm }]}>
        {optionalServices.map(({ code: group, optional }) => (
          <View key={group}>
            <AppText style={type.body}>{optional!.description}</AppText>
            <Note color={colors.main}>{`立即勾选【${optional!.list.length}选${optional!.size}】`}</Note>
            {optional!.list.map(({ code, name }) => (
              <TickRow key={code} label={name} checked={codes.includes(code)} onPress={() => toggle(code)} />
            ))}
          </View>
        ))}
      </DialogCard>
    </ModalPopup>
  )
}
