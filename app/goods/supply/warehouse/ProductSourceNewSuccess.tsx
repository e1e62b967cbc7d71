import CircleCheck from 'lucide-react-native/icons/circle-check'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { isChannelStatus } from '../../../core/merchantTypes'
import { BaseScreen } from '../../../shell/BaseScreen'
import { CButton } from '../../publish/form/controls'

export interface NewSuccessParams {
  productCode?: string
  /** The screen that closes together with this one. */
  go_back_key?: string
}

/** Confirms a new warehouse record, which a brand maker can offer to agents at once. */
export default class ProductSourceNewSuccess extends BaseScreen<NewSuccessParams> {
  private isReplaced = false

  componentWillUnmount() {
    if (this.goBackKey && !this.isReplaced) this.exitFrom(this.goBackKey)
  }

  private offer = () => {
    const { productCode } = this.params
    if (!productCode) return
    this.isReplaced = true
    this.changeView('ProductUpdateSellToAgent', { productCode })
  }

  renderContentView() {
    const canOffer = isChannelStatus()
    return (
      <Page
        title="新增仓储成功"
        back={this.getBackView()}
        backgroundColor={colors.surface}
        contentStyle={styles.content}
      >
        <CircleCheck size={w1(72)} color={colors.main} strokeWidth={1.4} />
        <AppText style={type.heading}>完成新增</AppText>
        {canOffer && <AppText style={styles.hint}>作为品牌厂家，仓储可以发到企业货源广场代卖</AppText>}
        <View style={styles.buttons}>
          <CButton name="回到仓储管理" isPlain onPress={this.exitView} />
          {canOffer && <CButton name="发布到企业货源广场" onPress={this.offer} />}
        </View>
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: w1(12), padding: w1(16), paddingTop: w1(64) },
  hint: { ...type.body, color: colors.main },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: w1(12), marginTop: w1(32) },
})
