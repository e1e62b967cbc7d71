import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { AutoHeightTextInput } from '../../../component/inputs/AutoHeightTextInput'
import { PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { formStyles } from '../../publish/form/controls'

interface InputProps {
  label: string
  placeholder: string
}

function CountedInput({ label, placeholder }: InputProps) {
  const [text, setText] = useState('')
  return (
    <View style={formStyles.block}>
      <AppText style={type.body}>{label}</AppText>
      <AutoHeightTextInput
        minHeight={w1(80)}
        maxLength={200}
        placeholder={placeholder}
        value={text}
        onChangeText={setText}
        style={styles.input}
      />
      <AppText style={[formStyles.hint, styles.counter]}>{`${text.length}/20`}</AppText>
    </View>
  )
}

/** A sample form: nothing is loaded or saved. */
export default function EnterpriseNameForm() {
  return (
    <FormPage
      title="企业名称"
      back
      foot={
        <PageFoot>
          <BigButton label="确定" onPress={() => {}} />
        </PageFoot>
      }
    >
      <Card>
        <CountedInput label="企业全称" placeholder="请填写全称（必填）" />
        <CountedInput label="企业简称" placeholder="简称方便名称过长时展示（选填）" />
      </Card>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  input: { padding: w1(10), fontSize: 14 },
  counter: { textAlign: 'right' },
})
