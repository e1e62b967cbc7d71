import type { ReactNode } from 'react'
import { View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { GradientGround } from '../../component/layout/GradientGround'
import { colors } from '../../component/theme'

interface Props {
  back: ReactNode
  title: ReactNode
  right?: ReactNode
  /** Stands under the title bar, on the same ground. */
  children?: ReactNode
}

/** A title bar with white texts on the brand's gradient. */
export function ColouredHeader({ back, title, right, children }: Props) {
  return (
    <View>
      <GradientGround from={colors.main} to="#62A0FF" sideways />
      <NavBar
        leftView={back}
        titleView={title}
        rightView={right}
        backgroundColor="transparent"
        titleColor={colors.onMain}
        statusBarIsWhite
      />
      {children}
    </View>
  )
}
