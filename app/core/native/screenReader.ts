import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'

/** Whether a screen reader speaks what lies under the finger. */
export const useReadAloud = (): boolean => {
  const [isOn, setOn] = useState(false)
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setOn)
    const changes = AccessibilityInfo.addEventListener('screenReaderChanged', setOn)
    return () => changes.remove()
  }, [])
  return isOn
}
