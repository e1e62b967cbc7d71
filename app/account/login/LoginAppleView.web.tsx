import Apple from 'lucide-react-native/icons/apple'
import { EntryButton } from '../../component/form/EntryButton'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { appleStandInCalls } from '../../core/calls/apple'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { AppleButtonProps } from './appleButton'

const { authorise } = service(appleStandInCalls)

export const isAppleOffered = true

/** Stands in for Apple's button. Every browser has an Apple account of its own. */
export default function LoginAppleView({ onClick }: AppleButtonProps) {
  const signIn = async () => {
    const { success, data, message } = await authorise(d.uniqueId)
    onClick?.({ nativeEvent: success ? { success: data } : { error: message } })
  }
  return (
    <EntryButton
      label="通过 Apple 登录"
      color={colors.black}
      icon={<Apple size={w1(20)} color={colors.onMain} fill={colors.onMain} />}
      onPress={signIn}
    />
  )
}
