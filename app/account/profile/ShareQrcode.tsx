import { StyleSheet, View } from 'react-native'
import { QRCode } from '../../component/graphics/QRCode'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'

export interface ShareQrcodeParams {
  title?: string
  /** The text above the code. */
  subtitle?: string
  /** The record whose JSON text the code holds. */
  content: object
  /** The text below the code. */
  tips?: string
}

/** Shows a record as a QR code, for another phone to scan. */
export default function ShareQrcode({ title, subtitle, content, tips }: ShareQrcodeParams) {
  return (
    <Page back title={title} scroll={false} contentStyle={styles.middle}>
      <View style={styles.card}>
        <AppText trim={false} style={styles.subtitle}>
          {subtitle}
        </AppText>
        <QRCode value={JSON.stringify(content)} size={200} />
        <AppText trim={false} style={styles.tips}>
          {tips}
        </AppText>
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center', paddingBottom: w1(80) },
  card: {
    alignItems: 'center',
    gap: w1(24),
    paddingHorizontal: w1(40),
    paddingVertical: w1(32),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  subtitle: { ...type.heading, textAlign: 'center', color: colors.title },
  tips: { ...type.label, textAlign: 'center', color: colors.muted },
})
