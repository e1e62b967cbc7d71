import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { colors } from '../../component/theme'
import { BaseScreen } from '../../shell/BaseScreen'
import { QualificationForm } from './QualificationForm'

/** Certifies the business for which the user collects money. */
export default class AuthcPromoterIdentity extends BaseScreen {
  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView="资质认证" />
        <QualificationForm />
      </View>
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.page } })
