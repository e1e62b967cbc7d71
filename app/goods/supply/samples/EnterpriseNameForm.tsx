import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { AutoHeightTextInput } from '../../../component/inputs/AutoHeightTextInput'
import { PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { BaseScreen } from '../../../shell/BaseScreen'
import { formStyles } from '../../publish/form/controls'

type State = Record<'nickname' | 'referred', string>

/** A sample form: nothing is loaded or saved. */
export default class EnterpriseNameForm extends BaseScreen<object, State> {
  state: State = { nickname: '', referred: '' }

  private renderInput(field: keyof State, label: string, placeholder: string) {
    return (
      <View style={formStyles.block}>
        <AppText style={type.body}>{label}</AppText>
        <AutoHeightTextInput
          minHeight={w1(80)}
          maxLength={200}
          placeholder={placeholder}
          value={this.state[field]}
          onChangeText={text => this.setState({ [field]: text } as State)}
          style={styles.input}
        />
        <AppText style={[formStyles.hint, styles.counter]}>{`${this.state[field].length}/20`}</AppText>
      </View>
    )
  }

  renderContentView() {
    return (
      <FormPage
        title="企业名称"
        back={this.getBackView()}
        foot={
          <PageFoot>
            <BigButton label="确定" onPress={() => {}} />
          </PageFoot>
        }
      >
        <Card>
          {this.renderInput('nickname', '企业全称', '请填写全称（必填）')}
          {this.renderInput('referred', '企业简称', '简称方便名称过长时展示（选填）')}
        </Card>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  input: { padding: w1(10), fontSize: 14 },
  counter: { textAlign: 'right' },
})
