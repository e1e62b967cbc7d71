import { useSelector } from 'react-redux'
import { BUSINESS } from '../../core/config'
import type { State } from '../../core/store'
import { CompleteDataPrompt } from '../../merchantCheckin/CompleteDataPrompt'

/** Asks for missing or refused data of the enterprise while the workbench is in front. */
export function WorkbenchPrompt({ isFocused }: { isFocused: boolean }) {
  const enterprise = useSelector((state: State) => state.MerchantInfoReducer)
  const isBusiness = useSelector((state: State) => state.SwitchModeReducer === BUSINESS)
  return <CompleteDataPrompt merchantData={enterprise} isActive={isFocused && isBusiness} />
}
