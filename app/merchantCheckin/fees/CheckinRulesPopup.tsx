import X from 'lucide-react-native/icons/x'
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Centred, Link } from '../../component/form/rows'
import { SlideUpView } from '../../component/motion/SlideUpView'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { WebFrame } from '../../component/web/WebFrame'
import { upgradeCosttime } from '../../core/appConstants'

/** The link "入驻规则细则" and the sheet that it opens. */
export function CheckinRulesPopup() {
  const [isShown, setShown] = useState(false)
  const hide = () => setShown(false)
  return (
    <Centred>
      <Link label="入驻规则细则 ›" color={colors.muted} onPress={() => setShown(true)} />
      {isShown && (
        <BottomPopup visible onClose={hide}>
          <SlideUpView bottomHeight={w1(400)} timeCount={200}>
            <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
              <View style={styles.header}>
                <AppText style={type.title}>入驻规则</AppText>
                <Press onPress={hide} accessibilityLabel="关闭" style={styles.close}>
                  <X size={w1(18)} color={colors.muted} />
                </Press>
              </View>
              <WebFrame url={upgradeCosttime} />
            </Pressable>
          </SlideUpView>
        </BottomPopup>
      )}
    </Centred>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'stretch',
    height: w1(400),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  header: { height: w1(48), alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 0, padding: w1(15) },
})
