import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { BottomPopup } from '../component/dialogs/BottomPopup'
import { WechatIcon } from '../component/graphics/WechatIcon'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'

interface Props {
  about: string
  /** Labels of the two buttons. */
  no: string
  yes: string
  onNo: () => void
  onYes: () => void
  children: ReactNode
}

/** What the stand-in for the WeChat app asks: one question, two answers. */
export function WechatSheet({ about, no, yes, onNo, onYes, children }: Props) {
  return (
    <BottomPopup visible onClose={onNo}>
      {/* A tap on the sheet itself does not reach the backdrop. */}
      <Pressable accessible={false} tabIndex={-1} testID="wechat" style={styles.sheet}>
        <View style={styles.head}>
          <WechatIcon size={w1(18)} color={colors.wechat} ground={colors.surface} />
          <AppText style={styles.about}>{`模拟微信 · ${about}`}</AppText>
        </View>
        {children}
        <View style={styles.buttons}>
          <Press onPress={onNo} style={[styles.button, styles.no]}>
            <AppText style={[styles.label, { color: colors.wechat }]}>{no}</AppText>
          </Press>
          <Press onPress={onYes} style={[styles.button, styles.yes]}>
            <AppText style={[styles.label, { color: colors.onMain }]}>{yes}</AppText>
          </Press>
        </View>
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    paddingTop: w1(16),
    paddingBottom: w1(24),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(6), paddingHorizontal: w1(20) },
  about: { ...type.note, color: colors.muted },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: w1(16), marginTop: w1(24) },
  button: {
    width: w1(132),
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
  },
  no: { backgroundColor: colors.sunken },
  yes: { backgroundColor: colors.wechat },
  label: { ...type.label, fontWeight: '500' },
})
