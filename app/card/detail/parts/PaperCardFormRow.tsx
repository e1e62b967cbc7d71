import CircleUserRound from 'lucide-react-native/icons/circle-user-round'
import type { ReactNode } from 'react'
import type { KeyboardTypeOptions } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { AppTextInput } from '../../../component/inputs/AppTextInput'
import { MediaPickerGrid } from '../../../component/media/MediaPickerGrid'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { toSource } from '../../../core/utils/mediaAddress'
import type { MenuEntry } from '../layers/OwnerMenu'

interface Props {
  title?: string
  icon?: MenuEntry['Icon']
  /** Marks the row as required. */
  isRequest?: boolean
  isShowRight?: boolean
  /** Renders the right side in place of the input. */
  rightView?: () => ReactNode
  placeholder?: string
  maxLength?: number
  value?: string
  onChangeText?: (text: string) => void
  keyboardType?: KeyboardTypeOptions
  isPhone?: boolean
}

/** A row of the editors of cards and paper cards. */
export function PaperCardFormRow({
  title = '名称',
  icon: Icon,
  isRequest = true,
  isShowRight = true,
  rightView,
  placeholder = '请输入',
  maxLength = 50,
  value = '',
  ...input
}: Props) {
  return (
    <View style={styles.row}>
      <View style={{ width: w1(18) }}>{Icon && <Icon size={w1(18)} color={colors.hint} />}</View>
      <AppText style={type.body}>
        {title}
        {isRequest && <AppText style={{ color: colors.danger }}>*</AppText>}
      </AppText>
      <View style={styles.right}>
        {isShowRight &&
          (rightView?.() ?? (
            <AppTextInput
              {...input}
              accessibilityLabel={title}
              value={value}
              maxLength={maxLength}
              placeholder={placeholder}
              placeholderTextColor={colors.hint}
              style={styles.input}
            />
          ))}
      </View>
    </View>
  )
}

/** The portrait of either editor: it is picked and uploaded at once. */
export function PortraitRow({ headimg, onChange }: { headimg: string; onChange: (address: string) => void }) {
  return (
    <PaperCardFormRow
      title="头像"
      icon={CircleUserRound}
      rightView={() => (
        <View testID="portrait" style={styles.portrait}>
          <MediaPickerGrid
            width={w1(56)}
            height={w1(56)}
            borderRadius={radius.control}
            source={headimg ? toSource(headimg) : null}
            onSave={(_, address) => onChange(address ?? '')}
          />
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(14),
  },
  right: { flex: 1 },
  input: { ...type.body, height: w1(48), textAlign: 'right' },
  portrait: { alignSelf: 'flex-end', paddingVertical: w1(10) },
})
