import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

/** A field for the content of a code, where no camera can read it. */
export function TypedCode({ onText }: { onText: (text: string) => void }) {
  const [text, setText] = useState('')
  return (
    <View style={styles.card}>
      <AppText style={styles.title}>无法打开相机</AppText>
      <AppText style={styles.about}>{'从相册选择带二维码的图片，\n或在这里输入它的内容'}</AppText>
      <AppTextInput value={text} placeholder="二维码的内容" onChangeText={setText} style={styles.input} />
      <BigButton label="确定" type="large" onPress={() => text.trim() && onText(text.trim())} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(311),
    padding: w1(20),
    paddingBottom: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  title: { ...type.title, textAlign: 'center' },
  about: { ...type.body, marginTop: w1(6), textAlign: 'center', color: colors.muted },
  input: {
    height: w1(44),
    marginTop: w1(16),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
