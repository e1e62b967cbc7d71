import { createRef, useState } from 'react'
import { TextButton } from '../component/buttons/TextButton'
import { Sample } from '../component/gallery/Sample'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../switch/quick/QuickFunctionPopup'
import { type QuickKey, quickFunctionKeys } from '../switch/quick/quickFunctionNav'

const keys = Object.entries(quickFunctionKeys)

/** The shortcuts that a screen of each kind offers to this user, for developers. */
export function QuickFunctions() {
  const [popup] = useState(() => createRef<QuickFunctionPopupHandle>())
  const [routerType, setRouterType] = useState<QuickKey>(quickFunctionKeys.RENEW)
  const show = (key: QuickKey) => {
    setRouterType(key)
    popup.current?.showQuick()
  }
  return (
    <Sample title="QuickFunctionPopup" row>
      {keys.map(([name, key]) => (
        <TextButton key={key} label={name} onPress={() => show(key)} />
      ))}
      <QuickFunctionPopup ref={popup} routerType={routerType} />
    </Sample>
  )
}
