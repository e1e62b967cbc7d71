import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { link_publicIntroduce } from '../../../core/appConstants'
import { openPage } from '../../../core/routing/openPage'
import type { Flag } from '../../../core/types/basics'
import { CButton } from './controls'

/** The buttons at the foot of a form that publishes. `onPress` gets 1 for "save as a draft", else 0. */
export function PublishButtonsSection({ onPress }: { onPress: (draft: Flag) => void }) {
  return (
    <PageFoot>
      <View style={styles.buttons}>
        <CButton name="发布新建" onPress={() => onPress(0)} />
        <CButton name="保存草稿箱" isPlain onPress={() => onPress(1)} />
      </View>
      <Press onPress={() => openPage(link_publicIntroduce, '说明')} style={styles.link}>
        <CircleHelp size={w1(13)} color={colors.main} />
        <AppText style={[type.note, { color: colors.main }]}>商品发布规范</AppText>
      </Press>
    </PageFoot>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: w1(12), paddingHorizontal: w1(16), paddingTop: w1(10) },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: w1(3), padding: w1(8) },
})
