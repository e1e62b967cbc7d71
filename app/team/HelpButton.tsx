import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { View } from 'react-native'
import { BarButton } from '../component/bars/BarButton'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { link_groupIntroduce } from '../core/appConstants'
import { openPage } from '../core/routing/openPage'
import { look } from './look'

const explain = () => openPage(link_groupIntroduce, '团队说明')

/** Opens the explanation of the team. It stands at the right of a title bar. */
export function HelpButton() {
  return (
    <BarButton onPress={explain}>
      <View style={[look.row, { gap: 3 }]}>
        <CircleQuestionMark size={14} color={colors.text} />
        <AppText style={type.note}>团队说明</AppText>
      </View>
    </BarButton>
  )
}
