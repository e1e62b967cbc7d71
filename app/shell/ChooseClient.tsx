import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../component/theme'
import { BUSINESS, SHOPPING } from '../core/config'
import { emit } from '../core/events'
import { useUnmount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { d } from '../core/state'
import { ModePicture } from '../switch/ModePicture'

interface RoleProps {
  mode: string
  title: string
  text: string
  onPress: (mode: string) => void
}

function Role({ mode, title, text, onPress }: RoleProps) {
  return (
    <Press onPress={onPress} data={mode} style={styles.role}>
      <ModePicture isBusiness={mode === BUSINESS} size={64} />
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        <AppText style={styles.text}>{text}</AppText>
      </View>
      <ChevronRight size={w1(20)} color={colors.hint} />
    </Press>
  )
}

/** Asks a user with an enterprise, once after signing in, as whom he wants to use the client. */
export default function ChooseClient() {
  const { exitView } = useScreen()
  useUnmount(() => emit('loginChooseClientCompleteEvent'))

  const choose = (modeName: string) => {
    if (modeName === d.switchMode) exitView()
    else emit('switchModeEvent', { modeName })
  }

  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView="选择身份" />
      <View style={styles.roles}>
        <Role mode={SHOPPING} title="购物环境" text="逛企业、买商品、看直播" onPress={choose} />
        <Role mode={BUSINESS} title="经营环境" text="管理名片、商品、订单和团队" onPress={choose} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  // Stays clear of the banners, which come down over the upper part of the screen.
  roles: { flex: 1, justifyContent: 'center', padding: pageMargin, gap: w1(12) },
  role: {
    padding: w1(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  texts: { flex: 1, gap: w1(4) },
  title: { ...type.title, color: colors.title },
  text: { ...type.body, color: colors.muted },
})
