import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { QRCode } from '../../component/graphics/QRCode'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1, w2 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import type { Capturable } from '../../core/native/types'
import { PHOTO, saveView } from '../../core/share/viewPictures'
import { wxEnable } from '../../core/share/wxEnable'
import { shopCode, shopLink, verificationCode } from './enterpriseCode'
import { ShopSign } from './ShopSign'
import { ViewShareSheet, type ViewShareSheetHandle } from './ViewShareSheet'

export interface EnterpriseQrCodeParams {
  /** The title. Any but that of the shop's code asks for the code of orders to be written off. */
  routerKey?: string
  subText?: string
}

const SHOP = '企业二维码'
const WINDOW = w2(375)
const SIZE = 0.6 * WINDOW

/** A code of the user's enterprise, for customers to scan with WeChat. */
export default function EnterpriseQrCode({
  routerKey: title = SHOP,
  subText = '微信扫一扫进入企业店铺',
}: EnterpriseQrCodeParams) {
  const isShop = title === SHOP
  const { latest } = useScreen()
  const [status, setStatus] = useState<PageState>('init')
  /** Address of the code's picture. */
  const [image, setImage] = useState('')
  const card = useRef<Capturable>(null)
  const code = useRef<Capturable>(null)
  const sheet = useRef<ViewShareSheetHandle>(null)

  const load = async () => {
    // A link of the client's own can stand for the shop's code, but for no other.
    setStatus(isShop ? 'loading' : 'init')
    const found = await latest(isShop ? shopCode() : verificationCode())
    if (found === null) return
    setImage(found)
    setStatus(found || isShop ? 'content' : 'error')
  }
  useMount(load)

  const save = () => saveView(isShop ? card : code, PHOTO, '二维码图片成功保存至相册')

  const renderContent = () => (
    <View style={styles.content}>
      <View style={styles.card}>
        <CapturedView ref={card} style={styles.picture}>
          <ShopSign />
          <CapturedView ref={code} style={styles.code}>
            {image ? (
              <NetImage source={image} width={SIZE} height={SIZE} />
            ) : (
              <QRCode value={shopLink()} size={SIZE} ecl="M" />
            )}
          </CapturedView>
          <AppText style={styles.caption}>{subText}</AppText>
        </CapturedView>
      </View>
      <View style={styles.buttons}>
        <Press guard={2000} onPress={save} style={styles.button}>
          <AppText style={type.label}>保存至相册</AppText>
        </Press>
        {wxEnable() && (
          <Press guard={2000} onPress={() => sheet.current?.share(card)} style={[styles.button, styles.main]}>
            <AppText style={[type.label, { color: colors.onMain }]}>分享</AppText>
          </Press>
        )}
      </View>
    </View>
  )

  return (
    <View style={styles.page}>
      <NavBar leftView={<BackButton />} titleView={title} />
      <MultiStateView
        status={status}
        errorText="二维码未加载"
        onErrorPress={load}
        renderContentView={renderContent}
      />
      <ViewShareSheet ref={sheet} />
    </View>
  )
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
    marginHorizontal: pageMargin,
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
