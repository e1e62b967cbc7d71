import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { QRCode } from '../../component/graphics/QRCode'
import { Page } from '../../component/layout/Page'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { friend, moments } from '../../component/shareModule/shareTargets'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { downAppBg } from '../../core/appConstants'
import { DOWNLOAD } from '../../core/config'
import { saveView } from '../../core/share/viewPictures'
import { common } from '../parts'
import { usePoster } from './usePoster'

const TARGETS = [moments, { ...friend, label: '微信好友' }]

/** The picture that recommends the app. Its code is drawn here, because the address is a setting of the build. */
export default function ShareAppPage() {
  const { view, isSheetOpen, setSheetOpen, send } = usePoster()
  const heading = (
    <View style={common.row}>
      <View style={styles.line} />
      <AppText style={type.strong}>快来分享吧</AppText>
      <View style={styles.line} />
    </View>
  )
  return (
    <Page back title="分享APP">
      <CapturedView ref={view} style={styles.picture}>
        <NetImage source={downAppBg} width={w1(375)} height={w1(724)} />
        <Press
          accessibilityLabel="下载二维码"
          activeOpacity={1}
          onPress={() => setSheetOpen(true)}
          onLongPress={() => saveView(view)}
          style={styles.codeArea}
        >
          <QRCode value={DOWNLOAD} size={w1(170)} ecl="M" />
        </Press>
      </CapturedView>
      <BottomPopup visible={isSheetOpen} onClose={() => setSheetOpen(false)}>
        <ShareSheetView
          header={heading}
          targets={TARGETS}
          onChannel={send}
          onCancel={() => setSheetOpen(false)}
        />
      </BottomPopup>
    </Page>
  )
}

const styles = StyleSheet.create({
  picture: { backgroundColor: colors.surface },
  codeArea: {
    position: 'absolute',
    right: w1(33),
    bottom: w1(10),
    width: w1(310),
    height: w1(300),
    alignItems: 'center',
    paddingTop: w1(38),
  },
  line: { width: w1(24), height: 1, backgroundColor: colors.hint },
})
