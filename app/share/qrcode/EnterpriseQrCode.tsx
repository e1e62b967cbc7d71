import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { QRCode } from '../../component/graphics/QRCode'
import { NetImage } from '../../component/media/NetImage'
import { w1, w2 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { PHOTO, saveView } from '../../core/share/viewPictures'
import { wxEnable } from '../../core/share/wxEnable'
import { BaseScreen } from '../../shell/BaseScreen'
import { shopCode, shopLink, verificationCode } from './enterpriseCode'
import { ShopSign } from './ShopSign'
import { ViewShareSheet } from './ViewShareSheet'

export interface EnterpriseQrCodeParams {
  /** The title. Any but that of the shop's code asks for the code of orders to be written off. */
  routerKey?: string
  subText?: string
}

interface State {
  status: 'loading' | 'content'
  /** Address of the code's picture. */
  image: string
}

const SHOP = '企业二维码'
const WINDOW = w2(375)
const SIZE = 0.6 * WINDOW

/** A code of the user's enterprise, for customers to scan with WeChat. */
export default class EnterpriseQrCode extends BaseScreen<EnterpriseQrCodeParams, State> {
  state: State = { status: 'loading', image: '' }
  private card = createRef<View>()
  private code = createRef<View>()
  private sheet = createRef<ViewShareSheet>()

  private get title() {
    return this.params.routerKey ?? SHOP
  }

  async componentDidMount() {
    const image = await (this.title === SHOP ? shopCode() : verificationCode())
    this.setState({ status: 'content', image })
  }

  private save = () =>
    saveView(this.title === SHOP ? this.card : this.code, PHOTO, '二维码图片成功保存至相册')

  private share = () => this.sheet.current?.share(this.card)

  private content = () => {
    const { image } = this.state
    return (
      <View style={styles.content}>
        <View style={styles.card}>
          <View ref={this.card} collapsable={false} style={styles.picture}>
            <ShopSign />
            <View ref={this.code} collapsable={false} style={styles.code}>
              {image ? (
                <NetImage source={image} width={SIZE} height={SIZE} />
              ) : (
                <QRCode value={shopLink()} size={SIZE} ecl="M" />
              )}
            </View>
            <AppText style={styles.caption}>{this.params.subText ?? '微信扫一扫进入企业店铺'}</AppText>
          </View>
        </View>
        <View style={styles.buttons}>
          <Press guard={2000} onPress={this.save} style={styles.button}>
            <AppText style={type.label}>保存至相册</AppText>
          </Press>
          {wxEnable() && (
            <Press guard={2000} onPress={this.share} style={[styles.button, styles.main]}>
              <AppText style={[type.label, { color: colors.onMain }]}>分享</AppText>
            </Press>
          )}
        </View>
      </View>
    )
  }

  renderContentView() {
    return (
      <View style={styles.page}>
        <NavBar leftView={this.getBackView()} titleView={this.title} />
        <MultiStateView status={this.state.status} renderContentView={this.content} />
        <ViewShareSheet ref={this.sheet} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { flex: 1, alignItems: 'center', paddingTop: w1(30) },
  card: { width: 0.85 * WINDOW, borderRadius: radius.control, overflow: 'hidden', ...shadow.card },
  picture: { alignItems: 'center', backgroundColor: colors.surface },
  code: { marginVertical: w1(30), backgroundColor: colors.surface },
  caption: { ...type.title, marginBottom: w1(30) },
  buttons: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    gap: w1(6),
    marginTop: w1(24),
    marginHorizontal: w1(16),
  },
  button: {
    flex: 1,
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  main: { backgroundColor: colors.main },
})
