import CircleX from 'lucide-react-native/icons/circle-x'
import Megaphone from 'lucide-react-native/icons/megaphone'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { ModalPopup } from '../component/dialogs/ModalPopup'
import { GradientGround } from '../component/layout/GradientGround'
import { SheetScroll } from '../component/layout/SheetScroll'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import type { Notice } from '../core/types/messages'

const noticeColors = { backdrop: '#00000099', sky: '#6FA0FF' }

export function NoticeCard({ notice, onClose }: { notice: Notice | null; onClose: () => void }) {
  return (
    <ModalPopup
      visible={Boolean(notice)}
      onBack={onClose}
      animationType="slide"
      backgroundColor={noticeColors.backdrop}
    >
      <View style={styles.card}>
        <View style={styles.picture}>
          <GradientGround from={noticeColors.sky} to={colors.main} />
          <View>
            <Megaphone size={w1(60)} color={colors.onMain} strokeWidth={1.4} />
          </View>
        </View>
        <SheetScroll style={styles.texts}>
          <AppText style={[type.strong, styles.line]}>{notice?.title}</AppText>
          <AppText style={[type.body, styles.line]}>{notice?.content}</AppText>
        </SheetScroll>
      </View>
      <Press accessibilityLabel="关闭公告" guard={0} hitSlop={16} onPress={onClose} style={styles.close}>
        <CircleX size={w1(36)} color={colors.onMain} strokeWidth={1.2} />
      </Press>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(280),
    height: w1(336),
    overflow: 'hidden',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  picture: { height: w1(126), alignItems: 'center', justifyContent: 'center' },
  texts: { marginTop: w1(14), marginHorizontal: w1(12), marginBottom: w1(24) },
  line: { lineHeight: 25 },
  close: { marginTop: w1(10) },
})
