import type { ScreenProps } from '../../shell/BaseScreen'
import IMSingleChatPage from './IMSingleChatPage'
import type { SingleChatParams } from './params'

/** The single chat that takes no history from its opener and always loads the newest messages itself. */
export default function IMSingleChatLargePage({ route, navigation }: ScreenProps<SingleChatParams>) {
  const own = route && { ...route, params: { ...route.params, messageHistory: undefined } }
  return <IMSingleChatPage route={own} navigation={navigation} />
}
