import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { ModalMask } from '../../component/dialogs/ModalMask'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { posterColors } from './posterColors'

/** A dark square with a spinner, and a text that says what is going on. */
export function BusyPanel({ text }: { text: string }) {
  return (
    <View style={styles.panel}>
      <ActivityIndicator size="large" color={colors.onMain} />
      <AppText style={styles.text}>{text}</AppText>
    </View>
  )
}

/** Covers the screen while a poster is being saved. */
export function DownloadVeil({ isShow }: { isShow: boolean }) {
  return (
    <ModalMask isShow={isShow}>
      <BusyPanel text="海报下载中" />
    </ModalMask>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: w1(120),
    height: w1(120),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(12),
    borderRadius: radius.control,
    backgroundColor: posterColors.busy,
  },
  text: { fontSize: 16, color: colors.onMain },
})
