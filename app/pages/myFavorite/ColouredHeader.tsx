import type { ReactNode } from 'react'
import { View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { GradientGround } from '../../component/layout/GradientGround'
import { colors } from '../../component/theme'

/** Where the gradient of the brand colour ends. */
const lightEndColor = '#62A0FF'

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
      <GradientGround from={colors.main} to={lightEndColor} sideways />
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
