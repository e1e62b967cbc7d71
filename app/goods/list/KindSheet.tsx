import type Package from 'lucide-react-native/icons/package'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

export interface KindChoice<Kind> {
  kind: Kind
  label: string
  Icon: typeof Package
  color: string
}

interface Props<Kind> {
  visible: boolean
  title: string
  choices: KindChoice<Kind>[]
  onChoose: (kind: Kind) => void
  onClose: () => void
}

/** Asks of which kind something new is: pictures side by side. */
export function KindSheet<Kind>({ visible, title, choices, onChoose, onClose }: Props<Kind>) {
  return (
    <BottomPopup visible={visible} onClose={onClose}>
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <AppText style={styles.title}>{title}</AppText>
        <View style={styles.choices}>
          {choices.map(({ kind, label, Icon, color }) => (
            <Press key={label} onPress={() => onChoose(kind)} style={styles.choice}>
              <View style={[styles.disc, { backgroundColor: `${color}1A` }]}>
                <Icon size={w1(28)} color={color} />
              </View>
              <AppText style={type.body}>{label}</AppText>
            </Press>
          ))}
        </View>
        <Press onPress={onClose} style={styles.cancel}>
          <AppText style={[type.label, { color: colors.muted }]}>取消</AppText>
        </Press>
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: w1(330),
    alignSelf: 'center',
    marginBottom: w1(20),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  title: { ...type.title, marginTop: w1(20), textAlign: 'center' },
  choices: { flexDirection: 'row', paddingHorizontal: w1(24) },
  choice: { flex: 1, alignItems: 'center', gap: w1(8), paddingVertical: w1(22) },
  disc: {
    width: w1(60),
    height: w1(60),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  cancel: {
    height: w1(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
