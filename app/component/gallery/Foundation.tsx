import { StyleSheet, View } from 'react-native'
import { AppTextInput } from '../inputs/AppTextInput'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { baseStyles } from '../unused/baseStyles'
import { Sample } from './Sample'

const scale: [keyof typeof type, string][] = [
  ['display', '¥1,280.00'],
  ['heading', '页面标题 18'],
  ['title', '卡片标题 16'],
  ['label', '列表与按钮 16'],
  ['strong', '强调正文 14'],
  ['body', '正文 14，用于说明和内容'],
  ['note', '辅助说明 12'],
  ['tiny', '角标 10'],
]

export function Foundation() {
  return (
    <>
      <Sample title="颜色" row>
        {Object.entries(colors).map(([name, color]) => (
          <View key={name} style={styles.swatch}>
            <View style={[styles.color, { backgroundColor: color }]} />
            <AppText numberOfLines={1} style={styles.name}>
              {name}
            </AppText>
          </View>
        ))}
      </Sample>
      <Sample title="字号">
        {scale.map(([name, text]) => (
          <AppText key={name} style={type[name]}>
            {text}
          </AppText>
        ))}
      </Sample>
      <Sample title="baseStyles">
        <View style={[baseStyles.line, baseStyles.middle, baseStyles.between]}>
          <AppText style={baseStyles.fontTitle16}>fontTitle16</AppText>
          <AppText style={baseStyles.fontBlue14}>fontBlue14</AppText>
          <AppText style={baseStyles.fontRed12}>fontRed12</AppText>
          <AppText style={baseStyles.fontLight10}>fontLight10</AppText>
        </View>
      </Sample>
      <Sample title="AppTextInput">
        <AppTextInput
          placeholder="请输入"
          style={styles.input}
          underlineColor={colors.line}
          underlineBottom={1}
        />
      </Sample>
    </>
  )
}

const styles = StyleSheet.create({
  swatch: { width: w1(52), alignItems: 'center', gap: w1(4) },
  color: {
    width: w1(36),
    height: w1(36),
    borderRadius: radius.control,
    borderWidth: 1,
    borderColor: colors.line,
  },
  name: { ...type.tiny, color: colors.muted },
  input: { height: w1(44), fontSize: 16 },
})
